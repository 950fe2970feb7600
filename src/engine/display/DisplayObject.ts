import { EventDispatcher, type GameEvent } from '../base/events';
import type { Container } from './Container';
import { type BlendMode, DisplayState } from './DisplayState';
import type { Filter } from './filters';
import type { Matrix, PointLike, Rectangle } from './geometry';
import type { Stage } from './Stage';
import type { Visual } from './visuals';

export const DisplayEvent = {
  /** To the object, bubbling: it got a parent. Re-ordering within one parent raises nothing. */
  ADDED: 'added',
  REMOVED: 'removed',
  ADDED_TO_STAGE: 'addedToStage',
  REMOVED_FROM_STAGE: 'removedFromStage',
  /** The stage or a component got another size. */
  RESIZE: 'resize',
} as const;

const scratch: PointLike = { x: 0, y: 0 };

/**
 * One thing on the display tree. It knows nothing of a browser: the renderer walks the tree whenever something on the
 * stage has changed.
 */
export class DisplayObject extends EventDispatcher {
  /** For the display tree and the renderer. */
  readonly node = new DisplayState();

  get name(): string {
    return this.node.name;
  }
  set name(value: string) {
    this.node.name = value;
  }

  /** Whether the object itself takes touches; children have a setting of their own. */
  get touchEnabled(): boolean {
    return this.node.touchEnabled;
  }
  set touchEnabled(value: boolean) {
    this.node.touchEnabled = value;
  }

  get parent(): Container | null {
    return this.node.parent;
  }

  /** Null while the object is not on the stage. */
  get stage(): Stage | null {
    return this.node.stage;
  }

  get x(): number {
    return this.node.x;
  }
  set x(value: number) {
    if (this.node.x === value) return;
    this.node.x = value;
    this._moved();
  }

  get y(): number {
    return this.node.y;
  }
  set y(value: number) {
    if (this.node.y === value) return;
    this.node.y = value;
    this._moved();
  }

  get scaleX(): number {
    return this.node.scaleX;
  }
  set scaleX(value: number) {
    if (this.node.scaleX === value) return;
    this.node.scaleX = value;
    this._moved();
  }

  get scaleY(): number {
    return this.node.scaleY;
  }
  set scaleY(value: number) {
    if (this.node.scaleY === value) return;
    this.node.scaleY = value;
    this._moved();
  }

  /** Degrees, clockwise, read back between -180 and 180. */
  get rotation(): number {
    return this.node.rotation;
  }
  set rotation(value: number) {
    const turned = ((((value + 180) % 360) + 360) % 360) - 180;
    if (this.node.rotation === turned) return;
    this.node.rotation = turned;
    this._moved();
  }

  /** The point of the object that lies at (x, y) and about which it turns and scales. */
  get anchorOffsetX(): number {
    return this.node.anchorOffsetX;
  }
  set anchorOffsetX(value: number) {
    if (this.node.anchorOffsetX === value) return;
    this.node.anchorOffsetX = value;
    this._moved();
  }

  get anchorOffsetY(): number {
    return this.node.anchorOffsetY;
  }
  set anchorOffsetY(value: number) {
    if (this.node.anchorOffsetY === value) return;
    this.node.anchorOffsetY = value;
    this._moved();
  }

  get alpha(): number {
    return this.node.alpha;
  }
  set alpha(value: number) {
    if (this.node.alpha === value) return;
    this.node.alpha = value;
    this.markStale();
  }

  get visible(): boolean {
    return this.node.visible;
  }
  set visible(value: boolean) {
    if (this.node.visible === value) return;
    this.node.visible = value;
    this.markStale();
  }

  get blendMode(): BlendMode {
    return this.node.blendMode;
  }
  set blendMode(value: BlendMode) {
    this.node.blendMode = value;
    this.markStale();
  }

  get filters(): readonly Filter[] | null {
    return this.node.filters;
  }
  set filters(value: readonly Filter[] | null) {
    if (this.node.filters === value) return;
    this.node.filters = value;
    this.markStale();
  }

  /** Shows only what lies in a rectangle of the object's own coordinates, or in the drawn area of another object. */
  get mask(): DisplayObject | Rectangle | null {
    return this.node.mask;
  }
  set mask(value: DisplayObject | Rectangle | null) {
    const before = this.node.mask;
    if (before === value) return;
    if (before instanceof DisplayObject) before.node.wearers--;
    if (value instanceof DisplayObject) value.node.wearers++;
    this.node.mask = value;
    this.markStale();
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
    return this.node.matrix;
  }

  /** Places the object by a matrix, as bones do. Position stays readable, scale and rotation then do not. */
  placeByMatrix(a: number, b: number, c: number, d: number, tx: number, ty: number): void {
    this.node.placeByMatrix(a, b, c, d, tx, ty);
    this.markStale();
  }

  localToGlobal(x = 0, y = 0, out: PointLike = { x: 0, y: 0 }): PointLike {
    out.x = x;
    out.y = y;
    for (let at: DisplayObject | null = this; at; at = at.parent) at.matrix.apply(out.x, out.y, out);
    return out;
  }

  globalToLocal(x: number, y: number, out: PointLike = { x: 0, y: 0 }): PointLike {
    if (this.node.parent) this.node.parent.globalToLocal(x, y, out);
    else {
      out.x = x;
      out.y = y;
    }
    return this.matrix.applyInverse(out.x, out.y, out);
  }

  /** Lets the renderer draw something for the object itself. Whoever changes it calls `redraw`. */
  protected draws<T extends Visual>(visual: T): T {
    this.node.visual = visual;
    return visual;
  }

  /** Tells the renderer that the object's own picture is another one. */
  redraw(): void {
    this.node.drawn = null;
    this.markStale();
  }

  /** Tells the renderer that the stage looks different now. */
  protected markStale(): void {
    const { stage } = this.node;
    if (stage) stage.isStale = true;
  }

  removeFromParent(): void {
    this.node.parent?.removeChild(this);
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
    if (!this.node.visible) return null;
    this.matrix.applyInverse(x, y, scratch);
    const { x: localX, y: localY } = scratch;
    if (!this._isInsideMask(localX, localY)) return null;
    return this.hitTestLocal(localX, localY);
  }

  /** Hook: whether a tap on it, or on a child, may still be meant for what was at that point of the stage a moment ago. */
  isTooNew(stageX: number, stageY: number, _child?: DisplayObject): boolean {
    return this.parent?.isTooNew(stageX, stageY, this) ?? false;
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
    const from = this.node.parent;
    this.node.parent = parent;
    this.onParentChanged(from, parent);
  }

  /** Only for `Container` and `Stage`. */
  enterStage(stage: Stage): void {
    this.node.stage = stage;
    this.onAddedToStage();
    this.dispatchEventWith(DisplayEvent.ADDED_TO_STAGE);
  }

  leaveStage(): void {
    this.node.stage = null;
    this.onRemovedFromStage();
    this.dispatchEventWith(DisplayEvent.REMOVED_FROM_STAGE);
  }

  private _isInsideMask(x: number, y: number): boolean {
    const mask = this.node.mask;
    if (!mask) return true;
    if (!(mask instanceof DisplayObject)) return mask.contains(x, y);
    const global = this.localToGlobal(x, y);
    const local = mask.globalToLocal(global.x, global.y);
    return mask.hitTestLocal(local.x, local.y) !== null;
  }

  private _moved(): void {
    this.node.matrixStale = true;
    this.markStale();
  }
}
