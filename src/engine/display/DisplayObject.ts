import { EventDispatcher, type GameEvent } from '../base/events';
import type { Container } from './Container';
import type { Filter } from './filters';
import { Matrix, type PointLike, type Rectangle } from './geometry';
import type { Stage } from './Stage';
import type { Visual } from './visuals';

/** What changed since the renderer last looked. */
export const Dirty = { Transform: 1, Style: 2, Content: 4, Children: 8, All: 15 } as const;

export type BlendMode = 'normal' | 'add' | 'erase';

export const DisplayEvent = {
  /** To the object, bubbling: it got a parent. Re-ordering within one parent raises nothing. */
  ADDED: 'added',
  REMOVED: 'removed',
  ADDED_TO_STAGE: 'addedToStage',
  REMOVED_FROM_STAGE: 'removedFromStage',
  /** The stage or a component got another size. */
  RESIZE: 'resize',
} as const;

const DEGREE = Math.PI / 180;
const scratch: PointLike = { x: 0, y: 0 };

/**
 * One thing on the display tree. It knows nothing of a browser: the renderer mirrors what stands on the stage and
 * learns through `invalidate` what changed.
 */
export class DisplayObject extends EventDispatcher {
  name = '';
  /** Whether touches can hit this object itself; its children have their own say. */
  touchEnabled = false;
  /** What is drawn for the object itself. Whoever changes it calls `invalidate(Dirty.Content)`. */
  visual: Visual | null = null;
  /** Free for the renderer: its own object for this one. */
  mirror: unknown = null;
  /** Read and cleared by the renderer. */
  dirty: number = Dirty.All;

  private _parent: Container | null = null;
  private _stage: Stage | null = null;
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _rotation = 0;
  private _anchorOffsetX = 0;
  private _anchorOffsetY = 0;
  private _alpha = 1;
  private _visible = true;
  private _blendMode: BlendMode = 'normal';
  private _filters: readonly Filter[] | null = null;
  private _mask: DisplayObject | Rectangle | null = null;
  private _matrix = new Matrix();
  private _matrixStale = false;

  get parent(): Container | null {
    return this._parent;
  }

  /** Absent while the object is not on screen. */
  get stage(): Stage | null {
    return this._stage;
  }

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    if (this._x === value) return;
    this._x = value;
    this._moved();
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    if (this._y === value) return;
    this._y = value;
    this._moved();
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    if (this._scaleX === value) return;
    this._scaleX = value;
    this._moved();
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    if (this._scaleY === value) return;
    this._scaleY = value;
    this._moved();
  }

  /** Degrees, clockwise, read back between -180 and 180. */
  get rotation(): number {
    return this._rotation;
  }
  set rotation(value: number) {
    const turned = ((((value + 180) % 360) + 360) % 360) - 180;
    if (this._rotation === turned) return;
    this._rotation = turned;
    this._moved();
  }

  /** The point of the object that lies at (x, y) and about which it turns and scales. */
  get anchorOffsetX(): number {
    return this._anchorOffsetX;
  }
  set anchorOffsetX(value: number) {
    if (this._anchorOffsetX === value) return;
    this._anchorOffsetX = value;
    this._moved();
  }

  get anchorOffsetY(): number {
    return this._anchorOffsetY;
  }
  set anchorOffsetY(value: number) {
    if (this._anchorOffsetY === value) return;
    this._anchorOffsetY = value;
    this._moved();
  }

  get alpha(): number {
    return this._alpha;
  }
  set alpha(value: number) {
    if (this._alpha === value) return;
    this._alpha = value;
    this.invalidate(Dirty.Style);
  }

  get visible(): boolean {
    return this._visible;
  }
  set visible(value: boolean) {
    if (this._visible === value) return;
    this._visible = value;
    this.invalidate(Dirty.Style);
  }

  get blendMode(): BlendMode {
    return this._blendMode;
  }
  set blendMode(value: BlendMode) {
    this._blendMode = value;
    this.invalidate(Dirty.Style);
  }

  get filters(): readonly Filter[] | null {
    return this._filters;
  }
  set filters(value: readonly Filter[] | null) {
    if (this._filters === value) return;
    this._filters = value;
    this.invalidate(Dirty.Style);
  }

  /** A rectangle of the object's own coordinates, or another object of the tree whose drawn area is left over. */
  get mask(): DisplayObject | Rectangle | null {
    return this._mask;
  }
  set mask(value: DisplayObject | Rectangle | null) {
    if (this._mask === value) return;
    this._mask = value;
    this.invalidate(Dirty.Style);
  }

  /** Size before scaling; what it means is up to the kind of object. */
  get width(): number {
    return 0;
  }
  set width(_value: number) {}

  get height(): number {
    return 0;
  }
  set height(_value: number) {}

  /** Position, turn and scale as one matrix towards the parent. Read it, do not change it. */
  get matrix(): Matrix {
    if (this._matrixStale) this._updateMatrix();
    return this._matrix;
  }

  /** Places the object by a matrix, as bones do. Position stays readable, scale and rotation then do not. */
  placeByMatrix(a: number, b: number, c: number, d: number, tx: number, ty: number): void {
    this._matrix.set(a, b, c, d, tx, ty);
    this._matrixStale = false;
    this._x = tx;
    this._y = ty;
    this.invalidate(Dirty.Transform);
  }

  localToGlobal(x = 0, y = 0, out: PointLike = { x: 0, y: 0 }): PointLike {
    out.x = x;
    out.y = y;
    for (let at: DisplayObject | null = this; at; at = at._parent) at.matrix.apply(out.x, out.y, out);
    return out;
  }

  globalToLocal(x: number, y: number, out: PointLike = { x: 0, y: 0 }): PointLike {
    if (this._parent) this._parent.globalToLocal(x, y, out);
    else {
      out.x = x;
      out.y = y;
    }
    return this.matrix.applyInverse(out.x, out.y, out);
  }

  /** Tells the renderer that something changed. */
  invalidate(what: number): void {
    if (!this.dirty && this._stage) this._stage.changed.push(this);
    this.dirty |= what;
  }

  removeFromParent(): void {
    this._parent?.removeChild(this);
  }

  override willTrigger(type: string): boolean {
    for (let at: DisplayObject | null = this; at; at = at._parent) if (at.hasEventListener(type)) return true;
    return false;
  }

  /** A bubbling event goes to the parents as they were when it began. */
  override dispatchEvent(event: GameEvent): boolean {
    if (!event.bubbles) return super.dispatchEvent(event);
    event.target = this;
    const road: DisplayObject[] = [];
    for (let at: DisplayObject | null = this; at; at = at._parent) road.push(at);
    for (const at of road) {
      at.notifyListeners(event);
      if (event.isStopped) break;
    }
    return !event.isDefaultPrevented;
  }

  /** The object at a point of the parent's coordinates: itself, one of its children, or none. */
  hitTest(x: number, y: number): DisplayObject | null {
    if (!this._visible) return null;
    this.matrix.applyInverse(x, y, scratch);
    const { x: localX, y: localY } = scratch;
    if (!this._isInsideMask(localX, localY)) return null;
    return this.hitTestLocal(localX, localY);
  }

  /** The same in own coordinates. Override to give an object another shape for touches. */
  protected hitTestLocal(x: number, y: number): DisplayObject | null {
    return x >= 0 && y >= 0 && x < this.width && y < this.height ? this : null;
  }

  /** Hook: the object got another parent. */
  protected onParentChanged(_from: Container | null, _to: Container | null): void {}

  /** Hook: the object came on screen. Its parents are there already, its children are told after it. */
  protected onAddedToStage(): void {}

  protected onRemovedFromStage(): void {}

  /** Only for `Container`. */
  attachTo(parent: Container | null): void {
    const from = this._parent;
    this._parent = parent;
    this.onParentChanged(from, parent);
  }

  /** Only for `Container` and `Stage`. */
  enterStage(stage: Stage): void {
    this._stage = stage;
    if (this.dirty) stage.changed.push(this);
    else this.invalidate(Dirty.All);
    this.onAddedToStage();
    this.dispatchEventWith(DisplayEvent.ADDED_TO_STAGE);
  }

  leaveStage(): void {
    this._stage?.removed.push(this);
    this._stage = null;
    this.dirty = Dirty.All;
    this.onRemovedFromStage();
    this.dispatchEventWith(DisplayEvent.REMOVED_FROM_STAGE);
  }

  private _isInsideMask(x: number, y: number): boolean {
    const mask = this._mask;
    if (!mask) return true;
    if (!(mask instanceof DisplayObject)) return mask.contains(x, y);
    const global = this.localToGlobal(x, y);
    const local = mask.globalToLocal(global.x, global.y);
    return mask.hitTestLocal(local.x, local.y) !== null;
  }

  private _moved(): void {
    this._matrixStale = true;
    this.invalidate(Dirty.Transform);
  }

  private _updateMatrix(): void {
    this._matrixStale = false;
    const turn = this._rotation * DEGREE;
    const cos = turn ? Math.cos(turn) : 1;
    const sin = turn ? Math.sin(turn) : 0;
    const a = cos * this._scaleX;
    const b = sin * this._scaleX;
    const c = -sin * this._scaleY;
    const d = cos * this._scaleY;
    const tx = this._x - a * this._anchorOffsetX - c * this._anchorOffsetY;
    const ty = this._y - b * this._anchorOffsetX - d * this._anchorOffsetY;
    this._matrix.set(a, b, c, d, tx, ty);
  }
}
