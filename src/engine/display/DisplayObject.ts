import { EventDispatcher, type GameEvent } from '../base/events';
import type { Container } from './Container';
import { type BlendMode, DisplayState } from './DisplayState';
import type { Filter } from './filters';
import type { Matrix, PointLike, Rectangle } from './geometry';
import type { Stage } from './Stage';
import type { Visual } from './visuals';

/** What changed since the renderer last looked. */
export const Dirty = { Transform: 1, Style: 2, Content: 4, Children: 8, All: 15 } as const;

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
  /** What is drawn for the object itself. Whoever changes it calls `invalidate(Dirty.Content)`. */
  visual: Visual | null = null;
  protected readonly _node = new DisplayState();

  get name(): string {
    return this._node.name;
  }
  set name(value: string) {
    this._node.name = value;
  }

  /** Whether touches can hit this object itself; its children have their own say. */
  get touchEnabled(): boolean {
    return this._node.touchEnabled;
  }
  set touchEnabled(value: boolean) {
    this._node.touchEnabled = value;
  }

  /** Free for the renderer: its own object for this one. */
  get mirror(): unknown {
    return this._node.mirror;
  }
  set mirror(value: unknown) {
    this._node.mirror = value;
  }

  /** Read and cleared by the renderer. */
  get dirty(): number {
    return this._node.dirty;
  }
  set dirty(value: number) {
    this._node.dirty = value;
  }

  get parent(): Container | null {
    return this._node.parent;
  }

  /** Absent while the object is not on screen. */
  get stage(): Stage | null {
    return this._node.stage;
  }

  get x(): number {
    return this._node.x;
  }
  set x(value: number) {
    if (this._node.x === value) return;
    this._node.x = value;
    this._moved();
  }

  get y(): number {
    return this._node.y;
  }
  set y(value: number) {
    if (this._node.y === value) return;
    this._node.y = value;
    this._moved();
  }

  get scaleX(): number {
    return this._node.scaleX;
  }
  set scaleX(value: number) {
    if (this._node.scaleX === value) return;
    this._node.scaleX = value;
    this._moved();
  }

  get scaleY(): number {
    return this._node.scaleY;
  }
  set scaleY(value: number) {
    if (this._node.scaleY === value) return;
    this._node.scaleY = value;
    this._moved();
  }

  /** Degrees, clockwise, read back between -180 and 180. */
  get rotation(): number {
    return this._node.rotation;
  }
  set rotation(value: number) {
    const turned = ((((value + 180) % 360) + 360) % 360) - 180;
    if (this._node.rotation === turned) return;
    this._node.rotation = turned;
    this._moved();
  }

  /** The point of the object that lies at (x, y) and about which it turns and scales. */
  get anchorOffsetX(): number {
    return this._node.anchorOffsetX;
  }
  set anchorOffsetX(value: number) {
    if (this._node.anchorOffsetX === value) return;
    this._node.anchorOffsetX = value;
    this._moved();
  }

  get anchorOffsetY(): number {
    return this._node.anchorOffsetY;
  }
  set anchorOffsetY(value: number) {
    if (this._node.anchorOffsetY === value) return;
    this._node.anchorOffsetY = value;
    this._moved();
  }

  get alpha(): number {
    return this._node.alpha;
  }
  set alpha(value: number) {
    if (this._node.alpha === value) return;
    this._node.alpha = value;
    this.invalidate(Dirty.Style);
  }

  get visible(): boolean {
    return this._node.visible;
  }
  set visible(value: boolean) {
    if (this._node.visible === value) return;
    this._node.visible = value;
    this.invalidate(Dirty.Style);
  }

  get blendMode(): BlendMode {
    return this._node.blendMode;
  }
  set blendMode(value: BlendMode) {
    this._node.blendMode = value;
    this.invalidate(Dirty.Style);
  }

  get filters(): readonly Filter[] | null {
    return this._node.filters;
  }
  set filters(value: readonly Filter[] | null) {
    if (this._node.filters === value) return;
    this._node.filters = value;
    this.invalidate(Dirty.Style);
  }

  /** A rectangle of the object's own coordinates, or another object of the tree whose drawn area is left over. */
  get mask(): DisplayObject | Rectangle | null {
    return this._node.mask;
  }
  set mask(value: DisplayObject | Rectangle | null) {
    if (this._node.mask === value) return;
    this._node.mask = value;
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
    if (this._node.matrixStale) this._updateMatrix();
    return this._node.matrix;
  }

  /** Places the object by a matrix, as bones do. Position stays readable, scale and rotation then do not. */
  placeByMatrix(a: number, b: number, c: number, d: number, tx: number, ty: number): void {
    this._node.matrix.set(a, b, c, d, tx, ty);
    this._node.matrixStale = false;
    this._node.x = tx;
    this._node.y = ty;
    this.invalidate(Dirty.Transform);
  }

  localToGlobal(x = 0, y = 0, out: PointLike = { x: 0, y: 0 }): PointLike {
    out.x = x;
    out.y = y;
    for (let at: DisplayObject | null = this; at; at = at.parent) at.matrix.apply(out.x, out.y, out);
    return out;
  }

  globalToLocal(x: number, y: number, out: PointLike = { x: 0, y: 0 }): PointLike {
    if (this._node.parent) this._node.parent.globalToLocal(x, y, out);
    else {
      out.x = x;
      out.y = y;
    }
    return this.matrix.applyInverse(out.x, out.y, out);
  }

  /** Tells the renderer that something changed. */
  invalidate(what: number): void {
    if (!this.dirty && this._node.stage) this._node.stage.changed.push(this);
    this.dirty |= what;
  }

  removeFromParent(): void {
    this._node.parent?.removeChild(this);
  }

  override willTrigger(type: string): boolean {
    for (let at: DisplayObject | null = this; at; at = at.parent) if (at.hasEventListener(type)) return true;
    return false;
  }

  /** A bubbling event goes to the parents as they were when it began. */
  override dispatchEvent(event: GameEvent): boolean {
    if (!event.bubbles) return super.dispatchEvent(event);
    event.target = this;
    const road: DisplayObject[] = [];
    for (let at: DisplayObject | null = this; at; at = at.parent) road.push(at);
    for (const at of road) {
      at.notifyListeners(event);
      if (event.isStopped) break;
    }
    return !event.isDefaultPrevented;
  }

  /** The object at a point of the parent's coordinates: itself, one of its children, or none. */
  hitTest(x: number, y: number): DisplayObject | null {
    if (!this._node.visible) return null;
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
    const from = this._node.parent;
    this._node.parent = parent;
    this.onParentChanged(from, parent);
  }

  /** Only for `Container` and `Stage`. */
  enterStage(stage: Stage): void {
    this._node.stage = stage;
    if (this.dirty) stage.changed.push(this);
    else this.invalidate(Dirty.All);
    this.onAddedToStage();
    this.dispatchEventWith(DisplayEvent.ADDED_TO_STAGE);
  }

  leaveStage(): void {
    this._node.stage?.removed.push(this);
    this._node.stage = null;
    this.dirty = Dirty.All;
    this.onRemovedFromStage();
    this.dispatchEventWith(DisplayEvent.REMOVED_FROM_STAGE);
  }

  private _isInsideMask(x: number, y: number): boolean {
    const mask = this._node.mask;
    if (!mask) return true;
    if (!(mask instanceof DisplayObject)) return mask.contains(x, y);
    const global = this.localToGlobal(x, y);
    const local = mask.globalToLocal(global.x, global.y);
    return mask.hitTestLocal(local.x, local.y) !== null;
  }

  private _moved(): void {
    this._node.matrixStale = true;
    this.invalidate(Dirty.Transform);
  }

  private _updateMatrix(): void {
    this._node.matrixStale = false;
    const turn = this._node.rotation * DEGREE;
    const cos = turn ? Math.cos(turn) : 1;
    const sin = turn ? Math.sin(turn) : 0;
    const a = cos * this._node.scaleX;
    const b = sin * this._node.scaleX;
    const c = -sin * this._node.scaleY;
    const d = cos * this._node.scaleY;
    const tx = this._node.x - a * this._node.anchorOffsetX - c * this._node.anchorOffsetY;
    const ty = this._node.y - b * this._node.anchorOffsetX - d * this._node.anchorOffsetY;
    this._node.matrix.set(a, b, c, d, tx, ty);
  }
}
