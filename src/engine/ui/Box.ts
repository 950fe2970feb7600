import { Container } from '../display/Container';
import { DisplayEvent } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import { BoxState, Stale } from './BoxState';
import type { Layout, LayoutItem } from './layouts';
import { validator } from './validator';

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(most, value));

/** Number of validation passes that are running. */
let runningPasses = 0;

/**
 * A display object that takes part in layout. Changes are only noted; the validation pass before the next frame (or
 * `validateNow`) first commits properties, then measures from the leaves up, then lays out from the top down.
 */
export class Box extends Container {
  protected readonly _box = new BoxState();

  /** Lets touches on the component's own empty area reach what lies beneath. */
  get touchThrough(): boolean {
    return this._box.touchThrough;
  }
  set touchThrough(value: boolean) {
    this._box.touchThrough = value;
  }

  // Size. `width` is what the component takes up; setting it fixes it, NaN or undefined frees it again.

  override get width(): number {
    return this._box.layoutWidth ?? this.preferredWidth;
  }
  override set width(value: number | undefined) {
    const next = value === undefined || Number.isNaN(value) ? undefined : value;
    if (this._box.explicitWidth === next && this._box.layoutWidth === undefined) return;
    this._box.explicitWidth = next;
    this._box.layoutWidth = undefined;
    this._sizeWasSet();
  }

  override get height(): number {
    return this._box.layoutHeight ?? this.preferredHeight;
  }
  override set height(value: number | undefined) {
    const next = value === undefined || Number.isNaN(value) ? undefined : value;
    if (this._box.explicitHeight === next && this._box.layoutHeight === undefined) return;
    this._box.explicitHeight = next;
    this._box.layoutHeight = undefined;
    this._sizeWasSet();
  }

  get explicitWidth(): number | undefined {
    return this._box.explicitWidth;
  }
  get explicitHeight(): number | undefined {
    return this._box.explicitHeight;
  }

  /** The width that the parent's layout or the skin has fixed; undefined follows the content. */
  get givenWidth(): number | undefined {
    return this._box.layoutWidth ?? this._box.explicitWidth;
  }

  /** The size that the component wants for itself. */
  get preferredWidth(): number {
    this._measureIfStale();
    return clamp(this._box.explicitWidth ?? this._box.measuredWidth, this._box.minWidth, this._box.maxWidth);
  }
  get preferredHeight(): number {
    this._measureIfStale();
    return clamp(this._box.explicitHeight ?? this._box.measuredHeight, this._box.minHeight, this._box.maxHeight);
  }

  get measuredWidth(): number {
    this._measureIfStale();
    return this._box.measuredWidth;
  }
  get measuredHeight(): number {
    this._measureIfStale();
    return this._box.measuredHeight;
  }

  /** Share of the parent's size, 0 to 100. */
  get percentWidth(): number | undefined {
    return this._box.percentWidth;
  }
  set percentWidth(value: number | undefined) {
    this._box.percentWidth = value;
    this._placementChanged();
  }
  get percentHeight(): number | undefined {
    return this._box.percentHeight;
  }
  set percentHeight(value: number | undefined) {
    this._box.percentHeight = value;
    this._placementChanged();
  }

  get minWidth(): number {
    return this._box.minWidth;
  }
  set minWidth(value: number) {
    this._box.minWidth = value;
    this._sizeWasSet();
  }
  get minHeight(): number {
    return this._box.minHeight;
  }
  set minHeight(value: number) {
    this._box.minHeight = value;
    this._sizeWasSet();
  }
  get maxWidth(): number {
    return this._box.maxWidth;
  }
  set maxWidth(value: number) {
    this._box.maxWidth = value;
    this._sizeWasSet();
  }
  get maxHeight(): number {
    return this._box.maxHeight;
  }
  set maxHeight(value: number) {
    this._box.maxHeight = value;
    this._sizeWasSet();
  }

  // Distances from the parent's edges and centre.

  get left(): number | undefined {
    return this._box.left;
  }
  set left(value: number | undefined) {
    this._box.left = value;
    this._placementChanged();
  }
  get right(): number | undefined {
    return this._box.right;
  }
  set right(value: number | undefined) {
    this._box.right = value;
    this._placementChanged();
  }
  get top(): number | undefined {
    return this._box.top;
  }
  set top(value: number | undefined) {
    this._box.top = value;
    this._placementChanged();
  }
  get bottom(): number | undefined {
    return this._box.bottom;
  }
  set bottom(value: number | undefined) {
    this._box.bottom = value;
    this._placementChanged();
  }
  get horizontalCenter(): number | undefined {
    return this._box.horizontalCenter;
  }
  set horizontalCenter(value: number | undefined) {
    this._box.horizontalCenter = value;
    this._placementChanged();
  }
  get verticalCenter(): number | undefined {
    return this._box.verticalCenter;
  }
  set verticalCenter(value: number | undefined) {
    this._box.verticalCenter = value;
    this._placementChanged();
  }

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(value: boolean) {
    if (value === this.node.visible) return;
    super.visible = value;
    if (value && (this._box.stale || this._box.staleBelow)) this._flagParents();
  }

  /** Whether the parent's layout leaves room for the component. */
  get includeInLayout(): boolean {
    return this._box.includeInLayout;
  }
  set includeInLayout(value: boolean) {
    if (this._box.includeInLayout === value) return;
    this._box.includeInLayout = value;
    if (this.parent instanceof Box) this.parent._box.items = undefined;
    this._invalidateParent();
  }

  /** How the children are placed. */
  get layout(): Layout {
    return this._box.layout;
  }
  set layout(value: Layout) {
    this._box.layout = value;
    this.invalidateSize();
    this.invalidateLayout();
  }

  /** The children that a layout places. */
  layoutChildren(): readonly LayoutItem[] {
    this._box.items ??= this.children.filter(
      (child): child is Box => child instanceof Box && child._box.includeInLayout,
    );
    return this._box.items;
  }

  // Validation

  /** `commitProperties` runs in the next pass. */
  invalidateProperties(): void {
    this._markStale(Stale.Properties);
  }

  /** The content asks for another size. The parents of a component of fixed size need not care. */
  invalidateSize(): void {
    const { stale, explicitWidth, explicitHeight, includeInLayout } = this._box;
    if (stale & Stale.Size) return;
    this._markStale(Stale.Size);
    const isFixed = explicitWidth !== undefined && explicitHeight !== undefined;
    if (!isFixed && includeInLayout && this.parent instanceof Box) this._invalidateParent();
    else this.invalidateLayout();
  }

  invalidateLayout(): void {
    this._markStale(Stale.Layout);
  }

  /** Runs the pass for this component and all below, now. */
  validateNow(): void {
    runningPasses++;
    try {
      for (let turn = 0; turn < 8 && (this._box.stale || this._box.staleBelow); turn++) {
        this._commit();
        this._measureIfStale();
        this._arrange();
      }
    } finally {
      runningPasses--;
    }
  }

  /** Hook: apply properties that were set since the last pass. */
  protected commitProperties(): void {}

  /** Hook: answer the natural size through `setMeasuredSize`. */
  protected measure(): void {
    this._box.layout.measure(this);
  }

  /** Hook: place the children in the given size. */
  protected updateLayout(width: number, height: number): void {
    this._box.layout.arrange(this, width, height);
  }

  setMeasuredSize(width: number, height: number): void {
    this._box.measuredWidth = Math.ceil(width);
    this._box.measuredHeight = Math.ceil(height);
  }

  /** For layouts: gives the component its place. An undefined size leaves it at its preferred one. */
  place(x: number, y: number, width?: number, height?: number): void {
    this.x = x + this.anchorOffsetX * this.scaleX;
    this.y = y + this.anchorOffsetY * this.scaleY;
    this.setLayoutSize(width, height);
  }

  setLayoutSize(width?: number, height?: number): void {
    this._box.layoutWidth = width === undefined ? undefined : clamp(width, this._box.minWidth, this._box.maxWidth);
    this._box.layoutHeight = height === undefined ? undefined : clamp(height, this._box.minHeight, this._box.maxHeight);
    this._noticeSize();
  }

  /** Hook: the pass is over for the component and all below it. */
  protected onLaidOut(): void {}

  /** Hook: the component takes up another size now. */
  protected onResized(_width: number, _height: number): void {}

  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    if (!(this.parent instanceof Box)) this._queue();
  }

  protected override onParentChanged(from: Container | null, to: Container | null): void {
    super.onParentChanged(from, to);
    if (!to) return;
    if (this._box.stale || this._box.staleBelow) this._flagParents();
  }

  protected override onChildrenChanged(): void {
    this._box.items = undefined;
    this.invalidateSize();
    this.invalidateLayout();
  }

  protected override hitsSelf(x: number, y: number): boolean {
    return !this.touchThrough && x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  private _sizeWasSet(): void {
    this.invalidateSize();
    this.invalidateLayout();
    this._placementChanged();
  }

  private _placementChanged(): void {
    if (this._box.includeInLayout) this._invalidateParent();
  }

  private _invalidateParent(): void {
    const parent = this.parent;
    if (!(parent instanceof Box)) return;
    parent.invalidateSize();
    parent.invalidateLayout();
  }

  private _noticeSize(): void {
    const { width, height } = this;
    if (width === this._box.knownWidth && height === this._box.knownHeight) return;
    this._box.knownWidth = width;
    this._box.knownHeight = height;
    // Within a pass the parent comes to this component next.
    if (runningPasses) this._box.stale |= Stale.Layout;
    else this.invalidateLayout();
    if (this._box.layout.wraps) this.invalidateSize();
    this.onResized(width, height);
    this.dispatchEventWith(DisplayEvent.RESIZE);
  }

  private _markStale(what: number): void {
    if (this._box.stale & what) return;
    const wasQuiet = !this._box.stale && !this._box.staleBelow;
    this._box.stale |= what;
    if (wasQuiet) this._flagParents();
  }

  private _flagParents(): void {
    let top: Box = this;
    for (let up = this.parent; up instanceof Box; up = up.parent) {
      if (up._box.staleBelow) return;
      up._box.staleBelow = true;
      top = up;
    }
    top._queue();
  }

  private _queue(): void {
    if (this.stage) validator.add(this);
  }

  private _commit(): void {
    if (this._box.stale & Stale.Properties) {
      this._box.stale &= ~Stale.Properties;
      this.commitProperties();
    }
    if (!this._box.staleBelow) return;
    // Children that are added or removed meanwhile are handled in the next round.
    const { children } = this;
    for (let index = 0; index < children.length; index++) {
      const child = children[index];
      if (child instanceof Box) child._commit();
    }
  }

  private _measureIfStale(): void {
    if (!(this._box.stale & Stale.Size)) return;
    this._box.stale &= ~Stale.Size;
    this.measure();
  }

  private _arrange(): void {
    if (!this._box.stale && !this._box.staleBelow) return;
    this._box.staleBelow = false;
    this._measureIfStale();
    this._noticeSize();
    if (this._box.stale & Stale.Layout) {
      this._box.stale &= ~Stale.Layout;
      this.updateLayout(this.width, this.height);
    }
    for (const child of this.children) {
      // A hidden child outside of the layout is laid out only when it is shown, since its size is not known yet.
      if (!(child instanceof Box) || !(child.visible || child._box.includeInLayout)) continue;
      child._arrange();
      if (child._box.stale || child._box.staleBelow) this._box.staleBelow = true;
    }
    if (!this._box.stale && !this._box.staleBelow) this.onLaidOut();
  }
}
