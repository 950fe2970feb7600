import { Shape } from '../../engine/display/Shape';
import { getStage } from '../../engine/display/Stage';
import { clock } from '../../engine/time/clock';
import { Tween } from '../../engine/time/tween';

/** Whoever has a slow connection sees after that time what there is. */
const LONGEST = 900;
const RISE = 250;
const COLOR = 0x1c1713;

/** Hangs before a map that is not loaded yet, so that it is not seen in pieces. */
export class MapCurtain extends Shape {
  private _end = 0;
  private _isReady: () => boolean = () => true;

  fall(isReady: () => boolean): void {
    if (isReady()) return;
    const { stageWidth, stageHeight } = getStage();
    this.clear().fill(COLOR).rect(0, 0, stageWidth, stageHeight);
    Tween.removeTweens(this);
    this.alpha = 1;
    this.visible = true;
    this._isReady = isReady;
    this._end = clock.now + LONGEST;
    clock.addFrame(this._look, this);
  }

  /** Another map is shown, or none. */
  rise(): void {
    clock.removeFrame(this._look, this);
    Tween.removeTweens(this);
    this.visible = false;
  }

  private _look(now: number): void {
    if (now < this._end && !this._isReady()) return;
    clock.removeFrame(this._look, this);
    Tween.get(this)
      .to({ alpha: 0 }, RISE)
      .call(() => this.rise());
  }
}
