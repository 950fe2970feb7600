import type { List } from '../../../engine/ui/List';
import type { Scroller } from '../../../engine/ui/Scroller';
import type { PageButton } from './PageButton';

/**
 * Turns the pages of a `pagedList`, by a finger or by a `pageButton`. Its page hands on what happens: `turnTo` for
 * `PAGE_BUTTON_UPDATE`, and `settle` when the scroller comes to rest.
 */
export class PageTurner {
  private _page = 1;

  constructor(
    private readonly _scroller: Scroller,
    private readonly _list: List,
    private readonly _button: PageButton,
    /** Rows of a page. */
    private readonly _rows: number,
  ) {}

  /** Back to the first page, at once. */
  reset(): void {
    this._page = 1;
    this._scroller.stopAnimation();
    this._list.scrollH = 0;
  }

  /** The list has so many entries now. Whoever is beyond its end comes to the last page. */
  setCount(entries: number): void {
    const pages = Math.max(1, Math.ceil(entries / this._rows));
    this._button.setMax(pages);
    if (this._page > pages) this.turnTo(pages);
    this._button.setPage(this._page);
  }

  turnTo(page: number): void {
    this._page = page;
    this._scroller.touchScrollH.throwTo((page - 1) * this._scroller.width);
  }

  /** A finger may leave the list between two pages. */
  settle(): void {
    const { width } = this._scroller;
    const page = 1 + Math.round(this._list.scrollH / width);
    this._button.setPage(page);
    if (Math.abs(this._list.scrollH - (page - 1) * width) > 1) this.turnTo(page);
    else this._page = page;
  }
}
