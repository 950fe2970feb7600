import { DisplayEvent, DisplayObject } from './DisplayObject';
import type { DisplayState } from './DisplayState';
import type { Stage } from './Stage';

/** A display object with children, drawn from the first to the last. */
export class Container extends DisplayObject {
  private readonly _children: DisplayObject[] = [];
  /** The states of the children, in the same order, which the renderer reads. */
  private readonly _nodes: DisplayState[] = (this.node.children = []);

  /** Whether touches can hit the children. */
  get touchChildren(): boolean {
    return this.node.touchChildren;
  }
  set touchChildren(value: boolean) {
    this.node.touchChildren = value;
  }

  get children(): readonly DisplayObject[] {
    return this._children;
  }

  get numChildren(): number {
    return this._children.length;
  }

  getChildAt(index: number): DisplayObject | undefined {
    return this._children[index];
  }

  getChildByName(name: string): DisplayObject | undefined {
    return this._children.find((child) => child.name === name);
  }

  getChildIndex(child: DisplayObject): number {
    return this._children.indexOf(child);
  }

  contains(object: DisplayObject | null): boolean {
    for (let at = object; at; at = at.parent) if (at === this) return true;
    return false;
  }

  addChild<T extends DisplayObject>(child: T): T {
    return this.addChildAt(child, this._children.length);
  }

  /** Adding a child that is here already only moves it. */
  addChildAt<T extends DisplayObject>(child: T, index: number): T {
    if (child.parent === this) {
      this.setChildIndex(child, index);
      return child;
    }
    if (child instanceof Container && child.numChildren && child.contains(this))
      throw new Error('A container cannot hold itself.');
    child.parent?.removeChild(child);
    this._putChild(child, Math.max(0, Math.min(index, this._children.length)));
    child.attachTo(this);
    this.markStale();
    this.onChildrenChanged();
    if (this.stage) child.enterStage(this.stage);
    child.dispatchEventWith(DisplayEvent.ADDED, true);
    return child;
  }

  setChildIndex(child: DisplayObject, index: number): void {
    const from = this._children.indexOf(child);
    if (from < 0) return;
    const to = Math.max(0, Math.min(index, this._children.length - 1));
    if (from === to) return;
    this._takeChild(from);
    this._putChild(child, to);
    this.markStale();
    this.onChildrenChanged();
  }

  /** Puts the children into another order; the list must hold the same ones. */
  sortChildren(compare: (a: DisplayObject, b: DisplayObject) => number): void {
    const before = [...this._children];
    this._children.sort(compare);
    if (before.every((child, index) => child === this._children[index])) return;
    this._children.forEach((child, index) => {
      this._nodes[index] = child.node;
    });
    this.markStale();
  }

  removeChild<T extends DisplayObject>(child: T): T {
    const index = this._children.indexOf(child);
    if (index < 0) return child;
    child.dispatchEventWith(DisplayEvent.REMOVED, true);
    const at = this._children.indexOf(child);
    if (at < 0) return child;
    this._takeChild(at);
    if (child.stage) child.leaveStage();
    child.attachTo(null);
    this.markStale();
    this.onChildrenChanged();
    return child;
  }

  removeChildAt(index: number): DisplayObject | undefined {
    const child = this._children[index];
    return child && this.removeChild(child);
  }

  removeChildren(): void {
    while (this._children.length) this.removeChild(this._children[this._children.length - 1]);
  }

  override get width(): number {
    return this._extent((child) => child.x - child.anchorOffsetX * child.scaleX + child.width * child.scaleX);
  }
  override set width(value: number) {
    super.width = value;
  }

  override get height(): number {
    return this._extent((child) => child.y - child.anchorOffsetY * child.scaleY + child.height * child.scaleY);
  }
  override set height(value: number) {
    super.height = value;
  }

  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    for (const child of [...this._children]) if (child.parent === this && !child.stage) child.enterStage(stage);
  }

  override leaveStage(): void {
    super.leaveStage();
    for (const child of [...this._children]) if (child.stage) child.leaveStage();
  }

  /**
   * The topmost child that is hit and takes touches. A hit on children that take none counts as a hit on the
   * container, so that a picture inside a button presses the button.
   */
  protected override hitTestLocal(x: number, y: number): DisplayObject | null {
    let isHit = false;
    for (let index = this._children.length - 1; index >= 0; index--) {
      const child = this._children[index];
      const target = child.hitTest(x, y);
      if (!target) continue;
      if (target.touchEnabled && this.touchChildren) return target;
      isHit = true;
    }
    return isHit || this.hitsSelf(x, y) ? this : null;
  }

  /** Whether the container's own area, beside its children, is hit. */
  protected hitsSelf(_x: number, _y: number): boolean {
    return false;
  }

  /** Hook: a child came, went or moved to another place in the order. */
  protected onChildrenChanged(): void {}

  private _putChild(child: DisplayObject, index: number): void {
    this._children.splice(index, 0, child);
    this._nodes.splice(index, 0, child.node);
  }

  private _takeChild(index: number): void {
    this._children.splice(index, 1);
    this._nodes.splice(index, 1);
  }

  private _extent(end: (child: DisplayObject) => number): number {
    let most = 0;
    for (const child of this._children) most = Math.max(most, end(child));
    return most;
  }
}
