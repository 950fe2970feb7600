import { Container } from '../display/Container';
import { DisplayEvent, type DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import { anchors } from './anchors';
import type { Layout, LayoutItem } from './layouts';
import type { AnySkin } from './skin';
import { findSkin } from './skins';
import { validator } from './validator';

/** Which step of the validation pass a component waits for. */
const Stale = { Properties: 1, Size: 2, Layout: 4 } as const;

const at = (value: number | undefined, least: number, most: number) => Math.max(least, Math.min(most, value ?? 0));

/**
 * Base of everything that takes part in layout. Changes are only noted; the validation pass before the next frame
 * (or `validateNow`) first commits properties, then measures from the leaves up, then lays out from the top down.
 */
export class Component extends Container {
  /** Lets touches on the component's own empty area reach what lies beneath. */
  touchThrough = false;
  /** Takes no part in touches and shows its "disabled" state. */
  private _enabled = true;

  private _explicitWidth: number | undefined;
  private _explicitHeight: number | undefined;
  private _percentWidth: number | undefined;
  private _percentHeight: number | undefined;
  private _minWidth = 0;
  private _minHeight = 0;
  private _maxWidth = Number.POSITIVE_INFINITY;
  private _maxHeight = Number.POSITIVE_INFINITY;
  private _left: number | undefined;
  private _right: number | undefined;
  private _top: number | undefined;
  private _bottom: number | undefined;
  private _horizontalCenter: number | undefined;
  private _verticalCenter: number | undefined;
  private _includeInLayout = true;
  private _layout: Layout = anchors;

  private _measuredWidth = 0;
  private _measuredHeight = 0;
  /** What the parent's layout made of the size; undefined leaves it to the component. */
  private _layoutWidth: number | undefined;
  private _layoutHeight: number | undefined;
  private _knownWidth = 0;
  private _knownHeight = 0;
  private _stale: number = Stale.Properties | Stale.Size | Stale.Layout;
  /** Some component below waits for the pass. */
  private _staleBelow = false;

  private _skin: AnySkin | undefined;
  private _skinName = '';
  private _skinChildren: DisplayObject[] = [];
  private _currentState = '';
  private _wasCreated = false;

  constructor() {
    super();
    this.touchEnabled = true;
  }

  // Size. `width` is what the component takes up; setting it fixes it, NaN or undefined frees it again.

  override get width(): number {
    return this._layoutWidth ?? this.preferredWidth;
  }
  override set width(value: number | undefined) {
    const next = value === undefined || Number.isNaN(value) ? undefined : value;
    if (this._explicitWidth === next && this._layoutWidth === undefined) return;
    this._explicitWidth = next;
    this._layoutWidth = undefined;
    this.invalidateSize();
    this.invalidateLayout();
  }

  override get height(): number {
    return this._layoutHeight ?? this.preferredHeight;
  }
  override set height(value: number | undefined) {
    const next = value === undefined || Number.isNaN(value) ? undefined : value;
    if (this._explicitHeight === next && this._layoutHeight === undefined) return;
    this._explicitHeight = next;
    this._layoutHeight = undefined;
    this.invalidateSize();
    this.invalidateLayout();
  }

  get explicitWidth(): number | undefined {
    return this._explicitWidth;
  }
  get explicitHeight(): number | undefined {
    return this._explicitHeight;
  }

  /** The width that the parent's layout or the skin has fixed; undefined follows the content. */
  get givenWidth(): number | undefined {
    return this._layoutWidth ?? this._explicitWidth;
  }

  /** The size that the component wants for itself. */
  get preferredWidth(): number {
    this._measureIfStale();
    return at(this._explicitWidth ?? this._measuredWidth, this._minWidth, this._maxWidth);
  }
  get preferredHeight(): number {
    this._measureIfStale();
    return at(this._explicitHeight ?? this._measuredHeight, this._minHeight, this._maxHeight);
  }

  get measuredWidth(): number {
    this._measureIfStale();
    return this._measuredWidth;
  }
  get measuredHeight(): number {
    this._measureIfStale();
    return this._measuredHeight;
  }

  /** Share of the parent's size, 0 to 100. */
  get percentWidth(): number | undefined {
    return this._percentWidth;
  }
  set percentWidth(value: number | undefined) {
    this._percentWidth = value;
    this._placementChanged();
  }
  get percentHeight(): number | undefined {
    return this._percentHeight;
  }
  set percentHeight(value: number | undefined) {
    this._percentHeight = value;
    this._placementChanged();
  }

  get minWidth(): number {
    return this._minWidth;
  }
  set minWidth(value: number) {
    this._minWidth = value;
    this._placementChanged();
  }
  get minHeight(): number {
    return this._minHeight;
  }
  set minHeight(value: number) {
    this._minHeight = value;
    this._placementChanged();
  }
  get maxWidth(): number {
    return this._maxWidth;
  }
  set maxWidth(value: number) {
    this._maxWidth = value;
    this._placementChanged();
  }
  get maxHeight(): number {
    return this._maxHeight;
  }
  set maxHeight(value: number) {
    this._maxHeight = value;
    this._placementChanged();
  }

  // Distances from the parent's edges and centre.

  get left(): number | undefined {
    return this._left;
  }
  set left(value: number | undefined) {
    this._left = value;
    this._placementChanged();
  }
  get right(): number | undefined {
    return this._right;
  }
  set right(value: number | undefined) {
    this._right = value;
    this._placementChanged();
  }
  get top(): number | undefined {
    return this._top;
  }
  set top(value: number | undefined) {
    this._top = value;
    this._placementChanged();
  }
  get bottom(): number | undefined {
    return this._bottom;
  }
  set bottom(value: number | undefined) {
    this._bottom = value;
    this._placementChanged();
  }
  get horizontalCenter(): number | undefined {
    return this._horizontalCenter;
  }
  set horizontalCenter(value: number | undefined) {
    this._horizontalCenter = value;
    this._placementChanged();
  }
  get verticalCenter(): number | undefined {
    return this._verticalCenter;
  }
  set verticalCenter(value: number | undefined) {
    this._verticalCenter = value;
    this._placementChanged();
  }

  /** Whether the parent's layout leaves room for the component. */
  get includeInLayout(): boolean {
    return this._includeInLayout;
  }
  set includeInLayout(value: boolean) {
    if (this._includeInLayout === value) return;
    this._includeInLayout = value;
    this._invalidateParent();
  }

  /** How the children are placed. */
  get layout(): Layout {
    return this._layout;
  }
  set layout(value: Layout) {
    this._layout = value;
    this.invalidateSize();
    this.invalidateLayout();
  }

  get enabled(): boolean {
    return this._enabled;
  }
  set enabled(value: boolean) {
    if (this._enabled === value) return;
    this._enabled = value;
    this.touchEnabled = value;
    this.touchChildren = value;
    this.invalidateState();
  }

  /** The children that a layout places. */
  layoutChildren(): readonly LayoutItem[] {
    return this.children.filter((child): child is Component => child instanceof Component && child._includeInLayout);
  }

  // Skin

  /** A skin or the name of a registered one. Its parts become members at once. */
  get skinName(): string {
    return this._skinName;
  }
  set skinName(value: string | AnySkin) {
    const skin = typeof value === 'string' ? findSkin(value) : value;
    this._skinName = typeof value === 'string' ? value : value.name;
    if (skin === this._skin) return;
    for (const child of this._skinChildren) child.removeFromParent();
    this._skinChildren = [];
    this._skin = skin;
    this._currentState = '';
    if (!skin) return;
    this._skinChildren = skin.applyTo(this);
    this.onSkinApplied(this._skinName);
    this.invalidateState();
  }

  get skin(): AnySkin | undefined {
    return this._skin;
  }

  /** Names one of the skin's states; the parts get the properties that the state gives them. */
  get currentState(): string {
    return this._currentState;
  }
  set currentState(value: string) {
    if (this._currentState === value) return;
    const from = this._currentState;
    this._currentState = value;
    this._skin?.switchState(this, from, value);
  }

  /** Shows the state that `getSkinState` answers. */
  invalidateState(): void {
    const state = this.getSkinState();
    if (state !== undefined) this.currentState = state;
  }

  /** Hook: the state that follows from the component's own condition; undefined leaves the choice to others. */
  protected getSkinState(): string | undefined {
    return undefined;
  }

  /** Hook: the skin's parts exist now. Runs inside the constructor when the class has a skin. */
  protected onSkinApplied(_skinName: string): void {}

  /** Hook: runs once, when the component first comes on screen. */
  protected childrenCreated(): void {}

  // Validation

  /** `commitProperties` runs in the next pass. */
  invalidateProperties(): void {
    this._markStale(Stale.Properties);
  }

  invalidateSize(): void {
    if (this._stale & Stale.Size) return;
    this._markStale(Stale.Size);
    const parent = this.parent;
    if (parent instanceof Component && this._includeInLayout) this._invalidateParent();
    else this.invalidateLayout();
  }

  invalidateLayout(): void {
    this._markStale(Stale.Layout);
  }

  /** Runs the pass for this component and all below, now. */
  validateNow(): void {
    for (let turn = 0; turn < 8 && (this._stale || this._staleBelow); turn++) {
      this._commit();
      this._measureIfStale();
      this._arrange();
    }
  }

  /** Hook: apply properties that were set since the last pass. */
  protected commitProperties(): void {}

  /** Hook: answer the natural size through `setMeasuredSize`. */
  protected measure(): void {
    this._layout.measure(this);
  }

  /** Hook: place the children in the given size. */
  protected updateLayout(width: number, height: number): void {
    this._layout.arrange(this, width, height);
  }

  setMeasuredSize(width: number, height: number): void {
    this._measuredWidth = Math.ceil(width);
    this._measuredHeight = Math.ceil(height);
  }

  /** For layouts: gives the component its place. An undefined size leaves it at its preferred one. */
  place(x: number, y: number, width?: number, height?: number): void {
    this.x = x + this.anchorOffsetX * this.scaleX;
    this.y = y + this.anchorOffsetY * this.scaleY;
    this.setLayoutSize(width, height);
  }

  setLayoutSize(width?: number, height?: number): void {
    this._layoutWidth = width === undefined ? undefined : at(width, this._minWidth, this._maxWidth);
    this._layoutHeight = height === undefined ? undefined : at(height, this._minHeight, this._maxHeight);
    this._noticeSize();
  }

  /** Hook: the pass is over for the component and all below it. */
  protected onLaidOut(): void {}

  /** Hook: the component takes up another size now. */
  protected onResized(_width: number, _height: number): void {}

  override enterStage(stage: Stage): void {
    super.enterStage(stage);
    if (!this._wasCreated) {
      this._wasCreated = true;
      this.childrenCreated();
    }
    if (!(this.parent instanceof Component)) this._queue();
  }

  protected override onParentChanged(from: Container | null, to: Container | null): void {
    super.onParentChanged(from, to);
    if (!to) return;
    if (this._stale || this._staleBelow) this._flagParents();
  }

  protected override onChildrenChanged(): void {
    this.invalidateSize();
    this.invalidateLayout();
  }

  protected override hitsSelf(x: number, y: number): boolean {
    return !this.touchThrough && x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  private _placementChanged(): void {
    if (this._includeInLayout) this._invalidateParent();
  }

  private _invalidateParent(): void {
    const parent = this.parent;
    if (!(parent instanceof Component)) return;
    parent.invalidateSize();
    parent.invalidateLayout();
  }

  private _noticeSize(): void {
    const { width, height } = this;
    if (width === this._knownWidth && height === this._knownHeight) return;
    this._knownWidth = width;
    this._knownHeight = height;
    this._stale |= Stale.Layout;
    if (this._layout.wraps) this.invalidateSize();
    this.onResized(width, height);
    this.dispatchEventWith(DisplayEvent.RESIZE);
  }

  private _markStale(what: number): void {
    if (this._stale & what) return;
    const wasQuiet = !this._stale && !this._staleBelow;
    this._stale |= what;
    if (wasQuiet) this._flagParents();
  }

  private _flagParents(): void {
    let top: Component = this;
    for (let up = this.parent; up instanceof Component; up = up.parent) {
      if (up._staleBelow) return;
      up._staleBelow = true;
      top = up;
    }
    top._queue();
  }

  private _queue(): void {
    if (this.stage) validator.add(this);
  }

  private _commit(): void {
    if (this._stale & Stale.Properties) {
      this._stale &= ~Stale.Properties;
      this.commitProperties();
    }
    if (!this._staleBelow) return;
    for (const child of [...this.children]) if (child instanceof Component) child._commit();
  }

  private _measureIfStale(): void {
    if (!(this._stale & Stale.Size)) return;
    this._stale &= ~Stale.Size;
    this.measure();
  }

  private _arrange(): void {
    if (!this._stale && !this._staleBelow) return;
    this._staleBelow = false;
    this._noticeSize();
    if (this._stale & Stale.Layout) {
      this._stale &= ~Stale.Layout;
      this.updateLayout(this.width, this.height);
    }
    for (const child of this.children) {
      if (!(child instanceof Component)) continue;
      child._arrange();
      if (child._stale || child._staleBelow) this._staleBelow = true;
    }
    if (!this._stale && !this._staleBelow) this.onLaidOut();
  }
}
