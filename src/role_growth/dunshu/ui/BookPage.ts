import { GG } from '../../../core/registry/GG';
import { BaseAdvancePanel } from '../../../ui/widgets/advance/BaseAdvancePanel';
import type { NewDunShuInfo } from '../NewDunShuInfo';
import type { BookRow } from '../tables';

/** A page about the chosen book. The panel around it calls `UpdateContent` at every change. */
export abstract class BookPage extends BaseAdvancePanel {
  /** The books in their order, and the place of the chosen one: the same on all pages. */
  static mIconList: BookRow[] = [];
  static selectIndex = 0;

  static get chosen(): BookRow | undefined {
    return BookPage.mIconList[BookPage.selectIndex];
  }

  override OnOpen(): void {
    super.OnOpen();
    this.UpdateContent();
  }

  /** Why the page cannot show a book; nothing if it can. */
  refusalOf(_id: number): string | undefined {
    return undefined;
  }

  override UpdateContent(): void {
    super.UpdateContent();
    const { chosen } = BookPage;
    if (chosen) this.showBook(chosen, GG.NewDunShuModel.GetNewDSInfo(chosen.id));
  }

  /** Without a state the player does not own it. */
  protected abstract showBook(row: BookRow, book: NewDunShuInfo | undefined): void;
}
