import type { Component } from './Component';
import type { Layout } from './layouts';

export type Align = 'start' | 'center' | 'end' | 'stretch';

export interface Padding {
  paddingLeft: number;
  paddingRight: number;
  paddingTop: number;
  paddingBottom: number;
}

export interface LineOptions extends Partial<Padding> {
  gap?: number;
  /** The same room on all four sides. */
  padding?: number;
  /** Across the line. */
  align?: Align;
  /** Along the line, when there is room left. */
  justify?: 'start' | 'center' | 'end' | 'between';
}

export function paddingOf(options: Partial<Padding> & { padding?: number }): Padding {
  const all = options.padding ?? 0;
  return {
    paddingLeft: options.paddingLeft ?? all,
    paddingRight: options.paddingRight ?? all,
    paddingTop: options.paddingTop ?? all,
    paddingBottom: options.paddingBottom ?? all,
  };
}

/** Children side by side (or one below the other). Children with a percentage share the room that is left. */
export class LineLayout implements Layout {
  gap: number;
  align: Align;
  justify: 'start' | 'center' | 'end' | 'between';
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;

  constructor(
    readonly isVertical: boolean,
    options: LineOptions = {},
  ) {
    this.gap = options.gap ?? 0;
    this.align = options.align ?? 'start';
    this.justify = options.justify ?? 'start';
    Object.assign(this, paddingOf(options));
  }

  measure(target: Component): void {
    let along = 0;
    let across = 0;
    const children = target.layoutChildren();
    for (const child of children) {
      along += this.isVertical ? child.preferredHeight * child.scaleY : child.preferredWidth * child.scaleX;
      const other = this.isVertical ? child.preferredWidth * child.scaleX : child.preferredHeight * child.scaleY;
      across = Math.max(across, other);
    }
    along += this.gap * Math.max(0, children.length - 1);
    const width = (this.isVertical ? across : along) + this.paddingLeft + this.paddingRight;
    const height = (this.isVertical ? along : across) + this.paddingTop + this.paddingBottom;
    target.setMeasuredSize(width, height);
  }

  arrange(target: Component, width: number, height: number): void {
    const children = target.layoutChildren();
    const innerWidth = width - this.paddingLeft - this.paddingRight;
    const innerHeight = height - this.paddingTop - this.paddingBottom;
    const room = this.isVertical ? innerHeight : innerWidth;
    const across = this.isVertical ? innerWidth : innerHeight;
    const gaps = this.gap * Math.max(0, children.length - 1);
    const rest = this._sizeChildren(children, room - gaps, across);
    let at = this._firstPosition(rest);
    const extra = this.justify === 'between' && children.length > 1 ? Math.max(0, rest) / (children.length - 1) : 0;
    for (const child of children) {
      const size = this.isVertical ? child.height * child.scaleY : child.width * child.scaleX;
      const other = this.isVertical ? child.width * child.scaleX : child.height * child.scaleY;
      const side = this.align === 'center' ? (across - other) / 2 : this.align === 'end' ? across - other : 0;
      child.x = Math.round(this.isVertical ? side : at) + this.paddingLeft + child.anchorOffsetX;
      child.y = Math.round(this.isVertical ? at : side) + this.paddingTop + child.anchorOffsetY;
      at += size + this.gap + extra;
    }
  }

  private _firstPosition(rest: number): number {
    if (rest <= 0) return 0;
    return this.justify === 'center' ? rest / 2 : this.justify === 'end' ? rest : 0;
  }

  /** Answers the room that stays free. */
  private _sizeChildren(children: Component[], room: number, across: number): number {
    const percentOf = (child: Component) => (this.isVertical ? child.percentHeight : child.percentWidth);
    const crossOf = (child: Component) => {
      const percent = this.isVertical ? child.percentWidth : child.percentHeight;
      if (percent !== undefined) return (across * percent) / 100;
      return this.align === 'stretch' ? across : undefined;
    };
    let rest = room;
    let percents = 0;
    for (const child of children) {
      const percent = percentOf(child);
      if (percent) percents += percent;
      else {
        const side = crossOf(child);
        child.setLayoutSize(this.isVertical ? side : undefined, this.isVertical ? undefined : side);
        rest -= this.isVertical ? child.height * child.scaleY : child.width * child.scaleX;
      }
    }
    if (!percents) return rest;
    const shared = Math.max(0, rest);
    for (const child of children) {
      const percent = percentOf(child);
      if (!percent) continue;
      const size = Math.round((shared * percent) / Math.max(100, percents));
      const side = crossOf(child);
      child.setLayoutSize(this.isVertical ? side : size, this.isVertical ? size : side);
      rest -= size;
    }
    return rest;
  }
}

export interface GridOptions extends Partial<Padding> {
  columns?: number;
  gap?: number;
  horizontalGap?: number;
  verticalGap?: number;
  padding?: number;
}

/** Cells of equal size, as large as the largest child, filled row by row. */
export class GridLayout implements Layout {
  /** 0 takes as many columns as fit. */
  columns: number;
  horizontalGap: number;
  verticalGap: number;
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;

  constructor(options: GridOptions = {}) {
    this.columns = options.columns ?? 0;
    this.horizontalGap = options.horizontalGap ?? options.gap ?? 0;
    this.verticalGap = options.verticalGap ?? options.gap ?? 0;
    Object.assign(this, paddingOf(options));
  }

  /** Number of columns for a width, and the size of a cell. */
  cellsIn(target: Component, width: number | undefined): { columns: number; width: number; height: number } {
    let cellWidth = 0;
    let cellHeight = 0;
    for (const child of target.layoutChildren()) {
      cellWidth = Math.max(cellWidth, child.preferredWidth * child.scaleX);
      cellHeight = Math.max(cellHeight, child.preferredHeight * child.scaleY);
    }
    const room = (width ?? Number.POSITIVE_INFINITY) - this.paddingLeft - this.paddingRight + this.horizontalGap;
    const fitting = Math.max(1, Math.floor(room / Math.max(1, cellWidth + this.horizontalGap)));
    const count = target.layoutChildren().length;
    return { columns: this.columns || Math.min(fitting, Math.max(1, count)), width: cellWidth, height: cellHeight };
  }

  measure(target: Component): void {
    const count = target.layoutChildren().length;
    const cell = this.cellsIn(target, target.explicitWidth);
    const columns = Math.min(cell.columns, count);
    const rows = Math.ceil(count / cell.columns);
    target.setMeasuredSize(
      this.paddingLeft + this.paddingRight + columns * cell.width + Math.max(0, columns - 1) * this.horizontalGap,
      this.paddingTop + this.paddingBottom + rows * cell.height + Math.max(0, rows - 1) * this.verticalGap,
    );
  }

  arrange(target: Component, width: number): void {
    const cell = this.cellsIn(target, width);
    target.layoutChildren().forEach((child, index) => {
      const column = index % cell.columns;
      const row = Math.floor(index / cell.columns);
      child.place(
        this.paddingLeft + column * (cell.width + this.horizontalGap),
        this.paddingTop + row * (cell.height + this.verticalGap),
      );
    });
  }
}
