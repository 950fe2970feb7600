/*
 * Lays out children in a grid whose cells all take the size of the largest child. Measuring and
 * arranging both derive columns and cell size anew from the children and a width, so no result is
 * kept between them.
 */
import type { Box } from './Box';
import { PaddedLayout, type PaddingOptions } from './lines';

export interface GridOptions extends PaddingOptions {
  /** As many as fit when absent. */
  columns?: number;
  /**
   * Stands in for whichever of the two gaps below is absent.
   */
  gap?: number;
  horizontalGap?: number;
  verticalGap?: number;
  /** Where rows stand that do not fill the width. */
  justify?: 'start' | 'end';
}

/** Cells of equal size, as large as the largest child, filled row by row. */
export class GridLayout extends PaddedLayout {
  readonly scrollAxis = 'vertical';
  /** 0 takes as many columns as fit. */
  columns: number;
  horizontalGap: number;
  verticalGap: number;
  justify: 'start' | 'end';

  constructor(options: GridOptions = {}) {
    super(options);
    this.columns = options.columns ?? 0;
    this.horizontalGap = options.horizontalGap ?? options.gap ?? 0;
    this.verticalGap = options.verticalGap ?? options.gap ?? 0;
    this.justify = options.justify ?? 'start';
  }

  /**
   * Only without a fixed number of columns does the width decide how many rows there are.
   */
  get wraps(): boolean {
    return !this.columns;
  }

  measure(target: Box): void {
    const count = target.layoutChildren().length;
    const cell = this._cellsIn(target, target.givenWidth);
    // A fixed number of columns may exceed the children; the empty ones add no width.
    const columns = Math.min(cell.columns, count);
    const rows = Math.ceil(count / cell.columns);
    this.setContentSize(
      target,
      columns * cell.width + Math.max(0, columns - 1) * this.horizontalGap,
      rows * cell.height + Math.max(0, rows - 1) * this.verticalGap,
    );
  }

  arrange(target: Box, width: number): void {
    const cell = this._cellsIn(target, width);
    const items = target.layoutChildren();
    const step = cell.width + this.horizontalGap;
    // One gap is added because each step includes one, also after the last cell. With width 320,
    // cells of 100 and gaps of 10, room is 330; a last row of two shifts by 330 - 220 = 110 and
    // ends at 320.
    const room = width - this.paddingLeft - this.paddingRight + this.horizontalGap;
    items.forEach((item, index) => {
      const column = index % cell.columns;
      const row = Math.floor(index / cell.columns);
      const inRow = Math.min(cell.columns, items.length - row * cell.columns);
      item.place(
        this.paddingLeft + column * step + (this.justify === 'end' ? room - inRow * step : 0),
        this.paddingTop + row * (cell.height + this.verticalGap),
      );
    });
  }

  /** Number of columns for a width, and the size of a cell. */
  private _cellsIn(target: Box, width: number | undefined): { columns: number; width: number; height: number } {
    let cellWidth = 0;
    let cellHeight = 0;
    const items = target.layoutChildren();
    for (const item of items) {
      cellWidth = Math.max(cellWidth, item.preferredWidth * item.scaleX);
      cellHeight = Math.max(cellHeight, item.preferredHeight * item.scaleY);
    }
    const room = (width ?? Number.POSITIVE_INFINITY) - this.paddingLeft - this.paddingRight + this.horizontalGap;
    // At least one column, even if a cell is wider than the room; the inner 1 prevents division by
    // zero. Without a width the room is infinite, and all children share one row.
    const fitting = Math.max(1, Math.floor(room / Math.max(1, cellWidth + this.horizontalGap)));
    return {
      columns: this.columns || Math.min(fitting, Math.max(1, items.length)),
      width: cellWidth,
      height: cellHeight,
    };
  }
}
