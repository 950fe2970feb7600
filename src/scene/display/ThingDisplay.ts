import { ResDataPath } from '../../assets/ResDataPath';
import { ResLoadManager } from '../../assets/ResLoadManager';
import type { ThingViewBase } from '../../battle/things/ThingViewBase';
import { DisplayObjectUtil } from '../../core/display/DisplayObjectUtil';
import { PoolUtil } from '../../core/pool/PoolUtil';
import { Bitmap } from '../../engine/display/Bitmap';
import { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { PointLike } from '../../engine/display/geometry';
import { Ease } from '../../engine/time/ease';
import { layerOf, putOnLayer } from '../animation/layers';
import { Layer } from './Layer';

/** How a follower drops in: from how high, how small, and how long it takes. */
const DROP = { height: 180, size: 0.2, time: 650 };

/** Part of the remaining distance to its place beside the thing that it moves in a frame. */
const SHIFT_PACE = 0.08;

const glide = (from: number, to: number): number => (Math.abs(to - from) < 0.5 ? to : from + (to - from) * SHIFT_PACE);

/**
 * Draws one thing of a map. The thing knows nothing of it: once a frame the display looks at the thing and writes what
 * changed. Displays go back to a pool, each kind to its own.
 */
export class ThingDisplay<Thing extends ThingViewBase = ThingViewBase> extends Container {
  /** Only between `show` and `dispose`. */
  thing!: Thing;
  private _version = -1;
  /** Current and wanted offset from the thing. */
  private _shiftX = 0;
  private _shiftY = 0;
  private _toShiftX = 0;
  private _toShiftY = 0;
  /** No offset was set yet: the first one is applied without a glide. */
  private _isNew = true;
  private _shadow: Bitmap | undefined;
  /** The height of the ground at which the shadow was placed. It is reset when the picture has loaded. */
  private _shadowY: number | undefined;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
  }

  show(thing: Thing): this {
    this.thing = thing;
    this._version = -1;
    this._isNew = true;
    this._shiftX = this._shiftY = this._toShiftX = this._toShiftY = 0;
    if (thing.hasShadow()) this._shadow ??= this._createShadow();
    if (this._shadow) this._shadow.visible = thing.hasShadow();
    return this;
  }

  /** Once a frame. */
  update(isHidden: boolean): void {
    const { thing } = this;
    this.visible = thing.visible && !isHidden;
    if (!this.visible || thing.isClean) return;
    this._place();
    if (thing.avatarVersion !== this._version) {
      this._version = thing.avatarVersion;
      this.refresh();
    }
    this.onFrame();
  }

  /** Glides to a place beside the thing; the first time it is there at once. */
  shift(x: number, y: number): void {
    this._toShiftX = x;
    this._toShiftY = y;
    if (!this._isNew) return;
    this._isNew = false;
    this._shiftX = x;
    this._shiftY = y;
  }

  /** The thing jumps so far, and the display glides after it. */
  stayBehind(dx: number, dy: number): void {
    this._shiftX -= dx;
    this._shiftY -= dy;
  }

  /** How far from the thing it is drawn now. */
  get beside(): PointLike {
    return { x: Math.round(this._shiftX), y: Math.round(this._shiftY) };
  }

  /** Its place from back to front. */
  get depth(): number {
    return this.thing.curDepth + this._toShiftY;
  }

  /** Something that hangs on this one. */
  addFollower(follower: ThingDisplay): void {
    this.put(follower, follower.thing.curActionInfo?.isBehind ? Layer.Behind : Layer.Followers);
  }

  /** Leaves by an animation of its own. */
  playExit(onEnd: () => void): void {
    onEnd();
  }

  /** Only the figure, almost white. */
  setCloseUp(isOn: boolean): void {
    if (isOn) DisplayObjectUtil.fightCloseUp(this);
    else this.filters = null;
    for (const child of this.children) if (layerOf(child) >= Layer.Bar) child.alpha = isOn ? 0 : 1;
  }

  dispose(): void {
    this.removeFromParent();
    this.setCloseUp(false);
    this.clean();
    DisplayObjectUtil.reset(this);
    PoolUtil.release(this);
  }

  /** Hook: it looks different from now on, or is seen for the first time. */
  protected refresh(): void {}

  /** Hook: once a frame, while it is seen. */
  protected onFrame(): void {}

  /** Hook: gives back what belongs to this one thing. */
  protected clean(): void {
    for (const child of [...this.children]) if (child instanceof ThingDisplay) child.removeFromParent();
  }

  protected put<T extends DisplayObject>(child: T, layer: Layer): T {
    return putOnLayer(this, child, layer);
  }

  /** How far below the thing the ground is. */
  protected get groundY(): number {
    return this.thing.getTargetY() - this.thing.y;
  }

  private _place(): void {
    const { thing } = this;
    const { ctl, enterType, enterTime } = thing;
    const part = enterType ? Math.min(1, (ctl.now - enterTime) / DROP.time) : 1;
    const rest = part < 1 ? 1 - Ease.sineOut(part) : 0;
    const size = 1 - rest * (1 - DROP.size);
    if (this._shiftX !== this._toShiftX) this._shiftX = glide(this._shiftX, this._toShiftX);
    if (this._shiftY !== this._toShiftY) this._shiftY = glide(this._shiftY, this._toShiftY);
    this.x = thing.x + Math.round(this._shiftX);
    this.y = thing.y + Math.round(this._shiftY) - rest * DROP.height;
    this.scaleX = thing.scaleX * size;
    this.scaleY = thing.scaleY * size;
    this.alpha = thing.alpha;
    if (this._shadow) this._placeShadow(this._shadow, this.groundY);
  }

  private _placeShadow(shadow: Bitmap, y: number): void {
    if (y === this._shadowY) return;
    this._shadowY = y;
    shadow.y = y - (shadow.height >> 1);
  }

  private _createShadow(): Bitmap {
    const shadow = this.put(new Bitmap(), Layer.Shadow);
    ResLoadManager.instance.loadByPath(
      ResDataPath.GetShadow(),
      ({ data }) => {
        shadow.texture = data;
        shadow.x = -(shadow.width >> 1);
        this._shadowY = undefined;
      },
      [],
      this,
      'image',
    );
    return shadow;
  }
}
