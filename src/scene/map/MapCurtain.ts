import { Bitmap } from '../../engine/display/Bitmap';
import { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { snapshot } from '../../engine/display/pixels';
import { Shape } from '../../engine/display/Shape';
import { getStage } from '../../engine/display/Stage';
import type { Texture } from '../../engine/display/texture';
import { clock } from '../../engine/time/clock';
import { Tween } from '../../engine/time/tween';
import { LayerManager } from '../../ui/framework/LayerManager';

/** Milliseconds after which the map is shown even if pictures are missing. */
const LONGEST = 2500;
const RISE = 250;
const COLOR = 0x1c1713;

/** Hangs before a map that is not loaded yet, painted with the last scene, so that it is not seen in pieces. */
export class MapCurtain extends Container {
  private readonly _ground = this.addChild(new Shape());
  private readonly _scene = this.addChild(new Bitmap());
  private _picture: Texture | undefined;
  private _end = 0;
  private _isReady: () => boolean = () => true;
  private _isClosed = false;
  /** Callbacks that wait until the map can be seen. */
  private _awaiting: (() => void)[] = [];

  /** Whether the map behind it cannot be seen yet. */
  get isClosed(): boolean {
    return this._isClosed;
  }

  /** Calls back as soon as the map can be seen. */
  whenOpen(tell: () => void): void {
    if (this._isClosed) this._awaiting.push(tell);
    else tell();
  }

  /** Takes a picture of the last scene before it changes. */
  paint(scene: DisplayObject): void {
    const { stageWidth, stageHeight } = getStage();
    const picture = snapshot(scene, stageWidth, stageHeight);
    this._wash();
    this._picture = this._scene.texture = picture;
    // On tall screens the window layers begin lower than the stage.
    Object.assign(this._scene, scene.localToGlobal(0, 0));
  }

  fall(isReady: () => boolean): void {
    if (isReady()) {
      this.rise();
      return;
    }
    const { stageWidth, stageHeight } = getStage();
    this._ground.clear().fill(COLOR).rect(0, 0, stageWidth, stageHeight);
    Tween.removeTweens(this);
    this.alpha = 1;
    this.visible = true;
    this._close(true);
    this._isReady = isReady;
    this._end = clock.now + LONGEST;
    clock.addFrame(this._look, this);
  }

  /** Another map is shown, or none. */
  rise(): void {
    clock.removeFrame(this._look, this);
    Tween.removeTweens(this);
    this.visible = false;
    this._close(false);
    this._wash();
  }

  /** Hides the windows that belong to the scene while the curtain is closed. */
  private _close(isClosed: boolean): void {
    this._isClosed = isClosed;
    LayerManager.UI_BATTLE.visible = !isClosed;
    if (!isClosed) for (const tell of this._awaiting.splice(0)) tell();
  }

  private _wash(): void {
    this._scene.texture = null;
    this._picture?.dispose();
    this._picture = undefined;
  }

  private _look(now: number): void {
    if (now < this._end && !this._isReady()) return;
    clock.removeFrame(this._look, this);
    this._close(false);
    Tween.get<MapCurtain>(this).to({ alpha: 0 }, RISE).call(this.rise, this);
  }
}
