import type { Box } from '../../../engine/ui/Box';
import { List } from '../../../engine/ui/List';
import { PaddedLayout } from '../../../engine/ui/lines';
import { type Props, part } from '../../../engine/ui/skin';

interface PageOptions {
  /** Rows of a page. */
  rows: number;
  gap?: number;
}

/** So many rows one below the other, the next ones on a page beside them. All have the size of the first. */
export class PagesLayout extends PaddedLayout {
  readonly scrollAxis = 'horizontal';
  readonly rows: number;
  gap: number;

  constructor({ rows, gap = 0 }: PageOptions) {
    super({});
    this.rows = rows;
    this.gap = gap;
  }

  measure(target: Box): void {
    const [first, ...others] = target.layoutChildren();
    const rows = Math.min(this.rows, others.length + 1);
    const pages = Math.ceil((others.length + 1) / this.rows);
    if (first)
      target.setMeasuredSize(pages * first.preferredWidth, rows * this._step(first.preferredHeight) - this.gap);
    else target.setMeasuredSize(0, 0);
  }

  arrange(target: Box): void {
    target.layoutChildren().forEach((item, index) => {
      const page = Math.floor(index / this.rows);
      item.place(page * item.preferredWidth, (index % this.rows) * this._step(item.preferredHeight));
    });
  }

  private _step(height: number): number {
    return height + this.gap;
  }
}

/** A list in pages, for a scroller as wide as its rows. */
export const pagedList = part<List, Props<List> & PageOptions>(List, ({ rows, gap = 0, ...props }) =>
  // Each part gets a layout of its own.
  Object.defineProperty({ ...props }, 'layout', { get: () => new PagesLayout({ rows, gap }), enumerable: true }),
);
