import { GG } from '../../../core/registry/GG';
import { grid } from '../../../engine/ui/Group';
import { HeadPage } from '../../../ui/widgets/lists/HeadPanel';
import { panel } from '../../../ui/widgets/small/panel';
import type { NewDunShuInfo } from '../NewDunShuInfo';
import type { BookRow } from '../tables';

/** Where things stand on such a page, from top to bottom. */
const side = { x: 12, width: 696 } as const;
export const place = {
  figure: { y: 236 },
  content: { ...side, y: 638, height: 142 },
  step: { ...side, y: 926 },
} as const;

/** All that the book gives. */
export const bookAttributes = panel(
  { ...side, y: 786, height: 132 },
  grid('attributes', { columns: 2, horizontalGap: 40, verticalGap: 4, horizontalCenter: 0, verticalCenter: 0 }),
);

/** A page about the chosen book. */
export abstract class BookPage extends HeadPage<BookRow> {
  /** The books in their order, and the place of the chosen one: the same on all pages. */
  static mIconList: BookRow[] = [];
  static selectIndex = 0;

  static get chosen(): BookRow | undefined {
    return BookPage.mIconList[BookPage.selectIndex];
  }

  override UpdateContent(): void {
    super.UpdateContent();
    const { chosen } = BookPage;
    if (chosen) this.showBook(chosen, this.book);
  }

  /** The chosen book, if the player owns it. */
  protected get book(): NewDunShuInfo | undefined {
    return GG.NewDunShuModel.GetNewDSInfo(BookPage.chosen?.id ?? 0);
  }

  /** `book` is undefined if the player does not own it. */
  protected abstract showBook(row: BookRow, book: NewDunShuInfo | undefined): void;
}

type Refusal = (id: number) => string | undefined;

/** Whether a page cannot show the chosen book; the player is told why. */
export function isRefused(refusalOf: Refusal): boolean {
  const { id } = BookPage.chosen ?? {};
  const refusal = id && refusalOf(id);
  if (refusal) GG.UserTips.InfoTip(refusal);
  return !id || refusal !== undefined;
}

const refusalOf: Refusal = (id) => (GG.NewDunShuModel.GetNewDSInfo(id) ? undefined : '遁书未激活');

/** A page for books that the player owns. */
export abstract class OwnBookPage extends BookPage {
  static override CHECK_IS_CLOSE(): boolean {
    return isRefused(refusalOf);
  }

  override refusalOf({ id }: BookRow): string | undefined {
    return refusalOf(id);
  }

  protected override showBook(row: BookRow, book: NewDunShuInfo | undefined): void {
    if (book) this.showOwnBook(row, book);
  }

  protected abstract showOwnBook(row: BookRow, book: NewDunShuInfo): void;
}
