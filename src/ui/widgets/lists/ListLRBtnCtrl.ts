import type { EventDispatcher } from '../../../engine/base/events';
import { DisplayEvent } from '../../../engine/display/DisplayObject';
import { Touch } from '../../../engine/input/touch';
import type { Component } from '../../../engine/ui/Component';
import type { DataGroup } from '../../../engine/ui/DataGroup';
import { UIEvent } from '../../../engine/ui/events';
import { LineLayout, PaddedLayout } from '../../../engine/ui/lines';
import { Scroller } from '../../../engine/ui/Scroller';
import type { TouchScroll } from '../../../engine/ui/TouchScroll';
import { GridLayout } from '../../../engine/ui/tiles';
import './arrowButtons';

/** Turns two buttons beside a list into page buttons. Each shows only while there is more to see on its side. */
export class ListLRBtnCtrl {
  /** Whether the list glides to the next page. */
  animation = true;
  private readonly _scroller: Scroller | undefined;
  private readonly _start: number;
  private readonly _end: number;
  private readonly _gap: number;
  private _isAlwaysShown = false;

  /** `itemSize` is the width of an entry, or its height in a vertical list. The list must stand in a scroller. */
  constructor(
    private readonly _list: DataGroup,
    private readonly _back: (Component & EventDispatcher) | undefined,
    private readonly _next: (Component & EventDispatcher) | undefined,
    private readonly _itemSize: number,
    private readonly _isHorizontal = true,
  ) {
    const { layout, parent } = _list;
    const isPadded = layout instanceof PaddedLayout;
    this._start = !isPadded ? 0 : _isHorizontal ? layout.paddingLeft : layout.paddingTop;
    this._end = !isPadded ? 0 : _isHorizontal ? layout.paddingRight : layout.paddingBottom;
    this._gap = gapOf(_list, _isHorizontal);
    if (!(parent instanceof Scroller)) return;
    this._scroller = parent;
    parent.addEventListener(UIEvent.CHANGE, this.OnRefresh, this);
    parent.addEventListener(DisplayEvent.RESIZE, this.OnRefresh, this);
    _back?.addEventListener(Touch.TAP, () => this._turn(-1), this);
    _next?.addEventListener(Touch.TAP, () => this._turn(1), this);
  }

  set btnAlwayShow(value: boolean) {
    this._isAlwaysShown = value;
    this.OnRefresh();
  }

  /** Call it when the list has other entries. */
  OnRefresh(): void {
    if (!this._scroller || !this._back || !this._next) return;
    const length = this.GetListItemWidth();
    const passed = this._position - this._start;
    const isLong = length >= this._view;
    const little = this._itemSize / 3;
    this._back.visible = this._isAlwaysShown || (isLong && passed > little);
    this._next.visible = this._isAlwaysShown || (isLong && length - little - passed > this._view);
  }

  /** Length of all entries. */
  GetListItemWidth(): number {
    const { layout, numElements } = this._list;
    const columns = layout instanceof GridLayout ? layout.columns || 1 : 1;
    const count = Math.ceil(numElements / columns);
    return count * this._itemSize + (count - 1) * this._gap;
  }

  SetPos(position: number): void {
    if (this.animation) this._driver?.throwTo(position);
    else if (this._isHorizontal) this._list.scrollH = position;
    else this._list.scrollV = position;
  }

  /** Pages are as wide as the view; the first is 0. */
  SetPage(page: number): void {
    if (!this._scroller) return;
    this._scroller.validateNow();
    this._list.scrollH = this._scroller.width * page;
    this.OnRefresh();
  }

  /** Counts from the start again. The owner moves the list itself. */
  Reset(): void {
    if (!this.animation || !this._driver) return;
    this._driver.stop();
    this._driver.position = 0;
  }

  private get _driver(): TouchScroll | undefined {
    return this._isHorizontal ? this._scroller?.touchScrollH : this._scroller?.touchScrollV;
  }

  private get _position(): number {
    return this._isHorizontal ? this._list.scrollH : this._list.scrollV;
  }

  private get _view(): number {
    return (this._isHorizontal ? this._scroller?.width : this._scroller?.height) ?? 0;
  }

  private _turn(direction: number): void {
    this._scroller?.stopAnimation();
    const inner = this._view - this._start - this._end;
    const end = Math.max(0, this.GetListItemWidth() - inner);
    this.SetPos(Math.max(0, Math.min(end, this._position + direction * this._view)));
    this.OnRefresh();
  }
}

function gapOf({ layout }: DataGroup, isHorizontal: boolean): number {
  if (layout instanceof LineLayout) return layout.gap;
  if (!(layout instanceof GridLayout)) return 0;
  return isHorizontal ? layout.horizontalGap : layout.verticalGap;
}
