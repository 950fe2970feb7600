import type { Box } from './Box';
import type { Layout, LayoutItem } from './layouts';

/** Across a line; "stretch" gives all the room to children without a size of their own. */
export type Align = 'start' | 'center' | 'end' | 'stretch';
export type Justify = 'start' | 'center' | 'end' | 'between';

export interface PaddingOptions {
  /** The same room on all four sides, where they say nothing else. */
  padding?: number;
  paddingLeft?: number;
  paddingRight?: number;
  paddingTop?: number;
  paddingBottom?: number;
}

/** Base of layouts that keep room around the content. */
export abstract class PaddedLayout implements Layout {
  paddingLeft: number;
  paddingRight: number;
  paddingTop: number;
  paddingBottom: number;

  constructor(options: PaddingOptions) {
    const all = options.padding ?? 0;
    this.paddingLeft = options.paddingLeft ?? all;
    this.paddingRight = options.paddingRight ?? all;
    this.paddingTop = options.paddingTop ?? all;
    this.paddingBottom = options.paddingBottom ?? all;
  }

  abstract measure(target: Box): void;
  abstract arrange(target: Box, width: number, height: number): void;

  protected setContentSize(target: Box, width: number, height: number): void {
    target.setMeasuredSize(width + this.paddingLeft + this.paddingRight, height + this.paddingTop + this.paddingBottom);
  }
}

export interface LineOptions extends PaddingOptions {
  gap?: number;
  /** Across the line. */
  align?: Align;
  /** Along the line, when there is room left. */
  justify?: Justify;
}

/** Children side by side (or one below the other). Children with a percentage share the room that is left. */
export class LineLayout extends PaddedLayout {
  gap: number;
  align: Align;
  justify: Justify;

  constructor(
    readonly isVertical: boolean,
    options: LineOptions = {},
  ) {
    super(options);
    this.gap = options.gap ?? 0;
    this.align = options.align ?? 'start';
    this.justify = options.justify ?? 'start';
  }

  get scrollAxis(): 'horizontal' | 'vertical' {
    return this.isVertical ? 'vertical' : 'horizontal';
  }

  measure(target: Box): void {
    let along = 0;
    let across = 0;
    const items = target.layoutChildren();
    for (const item of items) {
      const width = item.preferredWidth * item.scaleX;
      const height = item.preferredHeight * item.scaleY;
      along += this.isVertical ? height : width;
      across = Math.max(across, this.isVertical ? width : height);
    }
    along += this.gap * Math.max(0, items.length - 1);
    if (this.isVertical) this.setContentSize(target, across, along);
    else this.setContentSize(target, along, across);
  }

  arrange(target: Box, width: number, height: number): void {
    const items = target.layoutChildren();
    const innerWidth = width - this.paddingLeft - this.paddingRight;
    const innerHeight = height - this.paddingTop - this.paddingBottom;
    const room = this.isVertical ? innerHeight : innerWidth;
    const across = this.isVertical ? innerWidth : innerHeight;
    const rest = this._sizeItems(items, room - this.gap * Math.max(0, items.length - 1), across);
    let at = this._firstPosition(rest);
    const extra = this.justify === 'between' && items.length > 1 ? Math.max(0, rest) / (items.length - 1) : 0;
    for (const item of items) {
      const itemWidth = item.width * item.scaleX;
      const itemHeight = item.height * item.scaleY;
      const free = across - (this.isVertical ? itemWidth : itemHeight);
      const side = this.align === 'center' ? free / 2 : this.align === 'end' ? free : 0;
      item.x = Math.round(this.isVertical ? side : at) + this.paddingLeft + item.anchorOffsetX * item.scaleX;
      item.y = Math.round(this.isVertical ? at : side) + this.paddingTop + item.anchorOffsetY * item.scaleY;
      at += (this.isVertical ? itemHeight : itemWidth) + this.gap + extra;
    }
  }

  private _firstPosition(rest: number): number {
    if (rest <= 0) return 0;
    return this.justify === 'center' ? rest / 2 : this.justify === 'end' ? rest : 0;
  }

  /** Answers the room that stays free. */
  private _sizeItems(items: readonly LayoutItem[], room: number, across: number): number {
    let rest = room;
    let percents = 0;
    for (const item of items) {
      const percent = this.isVertical ? item.percentHeight : item.percentWidth;
      if (percent) percents += percent;
      else rest -= this._sizeItem(item, undefined, across);
    }
    if (!percents) return rest;
    const shared = Math.max(0, rest) / Math.max(100, percents);
    for (const item of items) {
      const percent = this.isVertical ? item.percentHeight : item.percentWidth;
      if (percent) rest -= this._sizeItem(item, Math.round(shared * percent), across);
    }
    return rest;
  }

  /** Answers the room that the item takes along the line. */
  private _sizeItem(item: LayoutItem, along: number | undefined, across: number): number {
    const percent = this.isVertical ? item.percentWidth : item.percentHeight;
    const own = this.isVertical ? item.explicitWidth : item.explicitHeight;
    const isStretched = this.align === 'stretch' && own === undefined;
    const side = percent !== undefined ? (across * percent) / 100 : isStretched ? across : undefined;
    if (this.isVertical) item.setLayoutSize(side, along);
    else item.setLayoutSize(along, side);
    return this.isVertical ? item.height * item.scaleY : item.width * item.scaleX;
  }
}
