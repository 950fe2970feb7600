import { Rectangle } from '../display/geometry';
import { Touch, type TouchEvent, type TouchFollower, type WheelEvent } from '../input/touch';
import { Component } from './Component';
import { UIEvent } from './events';
import { Group } from './Group';
import { part } from './skin';
import { TouchScroll } from './TouchScroll';

/** A finger that moves less than this is still tapping. */
const DRAG_DISTANCE = 12;

/**
 * Shows a part of its viewport, the first group put into it, and moves it under the finger. Raises `CHANGE` whenever
 * the content moves and `CHANGE_END` when it comes to rest after the player moved it.
 */
export class Scroller extends Component implements TouchFollower {
  readonly touchScrollH: TouchScroll;
  readonly touchScrollV: TouchScroll;
  private _viewport: Group | undefined;
  private _touchId: number | undefined;
  private _startX = 0;
  private _startY = 0;
  private _isDragging = false;

  constructor() {
    super();
    const end = () => this._comeToRest();
    this.touchScrollH = this.createTouchScroll(
      (position) => this._viewport && (this._viewport.scrollH = position),
      end,
    );
    this.touchScrollV = this.createTouchScroll(
      (position) => this._viewport && (this._viewport.scrollV = position),
      end,
    );
    this.addEventListener(Touch.BEGIN, this._touchBegan, this);
    this.addEventListener(Touch.WHEEL, this._turnWheel, this);
  }

  get viewport(): Group | undefined {
    return this._viewport;
  }
  set viewport(value: Group | undefined) {
    if (this._viewport === value) return;
    this._viewport?.removeFromParent();
    if (value) this.addChildAt(value, 0);
  }

  /** Whether the content can be pulled beyond its ends and springs back. */
  get bounces(): boolean {
    return this.touchScrollV.bounces;
  }
  set bounces(value: boolean) {
    this.touchScrollH.bounces = this.touchScrollV.bounces = value;
  }

  /** Whether the content flies on when the finger lifts. */
  get throws(): boolean {
    return this.touchScrollV.throws;
  }
  set throws(value: boolean) {
    this.touchScrollH.throws = this.touchScrollV.throws = value;
  }

  /** Stops a throw where it is. */
  stopAnimation(): void {
    this.touchScrollH.stop();
    this.touchScrollV.stop();
  }

  touchMoved(event: TouchEvent): void {
    if (event.touchId !== this._touchId) return;
    const { x, y } = this.globalToLocal(event.stageX, event.stageY);
    if (!this._isDragging && !this._beginDrag(event, x, y)) return;
    if (this._scrollsH) this.touchScrollH.move(x);
    if (this._scrollsV) this.touchScrollV.move(y);
  }

  touchEnded(event: TouchEvent): void {
    if (event.touchId !== this._touchId) return;
    this._touchId = undefined;
    if (!this._isDragging) return;
    // Releases both axes: content that was thrown may have become too short to scroll.
    this.touchScrollH.release();
    this.touchScrollV.release();
    this._isDragging = false;
    this._comeToRest();
  }

  /** Hook: makes the driver of an axis; runs inside the constructor. */
  protected createTouchScroll(update: (position: number) => void, end: () => void): TouchScroll {
    return new TouchScroll(update, end);
  }

  protected override onChildrenChanged(): void {
    super.onChildrenChanged();
    const viewport = this.children.find((child) => child instanceof Group);
    if (viewport === this._viewport) return;
    if (this._viewport) this._viewport.scrolled = undefined;
    this._viewport = viewport;
    if (viewport) viewport.scrolled = () => this._viewportMoved();
  }

  protected override measure(): void {
    this.setMeasuredSize(this._viewport?.preferredWidth ?? 0, this._viewport?.preferredHeight ?? 0);
  }

  protected override updateLayout(width: number, height: number): void {
    this._viewport?.place(-this._viewport.scrollH, -this._viewport.scrollV, width, height);
  }

  /** Content that became shorter moves back into view. */
  protected override onLaidOut(): void {
    const viewport = this._viewport;
    if (!viewport) return;
    const restH = viewport.contentWidth - this.width;
    const restV = viewport.contentHeight - this.height;
    this.touchScrollH.maxPosition = restH;
    this.touchScrollV.maxPosition = restV;
    this._setMask(restH > 0 || restV > 0);
    if (this._isDragging) return;
    if (!this.touchScrollH.isFlying) viewport.scrollH = this.touchScrollH.clamp(viewport.scrollH);
    if (!this.touchScrollV.isFlying) viewport.scrollV = this.touchScrollV.clamp(viewport.scrollV);
  }

  /** Content that fits needs no mask, which spares the renderer work. */
  private _setMask(isNeeded: boolean): void {
    const { width, height, mask } = this;
    if (!isNeeded) this.mask = null;
    else if (!(mask instanceof Rectangle) || mask.width !== width || mask.height !== height) {
      this.mask = new Rectangle(0, 0, width, height);
    }
  }

  private get _scrollsH(): boolean {
    if (this._viewport?.layout.scrollAxis === 'vertical') return false;
    return (this._viewport?.contentWidth ?? 0) > this.width;
  }

  private get _scrollsV(): boolean {
    if (this._viewport?.layout.scrollAxis === 'horizontal') return false;
    return (this._viewport?.contentHeight ?? 0) > this.height;
  }

  private _viewportMoved(): void {
    const { scrollH, scrollV } = this._viewport!;
    this._viewport!.x = -scrollH;
    this._viewport!.y = -scrollV;
    this.touchScrollH.position = scrollH;
    this.touchScrollV.position = scrollV;
    this.invalidateLayout();
    this.dispatchEventWith(UIEvent.CHANGE);
  }

  private _touchBegan(event: TouchEvent): void {
    if (this._isDragging) return;
    const { x, y } = this.globalToLocal(event.stageX, event.stageY);
    this._touchId = event.touchId;
    this._startX = x;
    this._startY = y;
    event.follow(this);
    // A touch that stops flying content is not a tap on a row.
    if (this.touchScrollH.isFlying || this.touchScrollV.isFlying) this._hold(event, x, y);
  }

  /** The finger drags once it moved far enough along an axis that scrolls, unless another drag has it. */
  private _beginDrag(event: TouchEvent, x: number, y: number): boolean {
    const across = Math.abs(x - this._startX);
    const down = Math.abs(y - this._startY);
    const isOurs =
      (this._scrollsH && across > DRAG_DISTANCE && across >= down) ||
      (this._scrollsV && down > DRAG_DISTANCE && down >= across);
    const within = (way: number) => Math.max(-DRAG_DISTANCE, Math.min(DRAG_DISTANCE, way));
    return (
      isOurs && this._hold(event, this._startX + within(x - this._startX), this._startY + within(y - this._startY))
    );
  }

  private _hold(event: TouchEvent, x: number, y: number): boolean {
    if (!event.claim()) return false;
    this.touchScrollH.hold(x);
    this.touchScrollV.hold(y);
    this._isDragging = true;
    return true;
  }

  private _comeToRest(): void {
    if (this._isDragging || this.touchScrollH.isFlying || this.touchScrollV.isFlying) return;
    this.dispatchEventWith(UIEvent.CHANGE_END);
  }

  /** Where only one axis scrolls, the wheel moves it whichever way it turns. */
  private _turnWheel(event: WheelEvent): void {
    const { _scrollsH, _scrollsV } = this;
    if (!_scrollsH && !_scrollsV) return;
    event.stopPropagation();
    this.stopAnimation();
    const viewport = this._viewport!;
    const { deltaX, deltaY } = event;
    if (_scrollsH)
      viewport.scrollH = this.touchScrollH.clamp(viewport.scrollH + (_scrollsV ? deltaX : deltaX + deltaY));
    if (_scrollsV) viewport.scrollV = this.touchScrollV.clamp(viewport.scrollV + deltaY);
    this._comeToRest();
  }
}

export const scroller = part(Scroller);
