/*
 * Lets the player lock some attributes of his own book and draw the others again. The locks are
 * positions in a static set, not part of the book; showOwnBook joins them with the book's
 * attributes into rows, and _toggle changes the set and then has the content updated. The button
 * goes through _reroll, which may ask first, to _send, which checks again and sends the request.
 * Since a position means nothing for another book, the set is emptied on opening, on closing and
 * when another book is chosen.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import { Checker } from '../../../core/checks/Checker';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { ask } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import { colorOfValue, lockPrice, redValue, rerollCost } from '../bookRules';
import type { NewDunShuInfo } from '../NewDunShuInfo';
import type { BookRow } from '../tables';
import { bookFigure } from './BookFigure';
import { OwnBookPage, place } from './BookPage';
import { NewDunShuXiLianItem, type RerolledRow } from './NewDunShuXiLianItem';

const NewDunShuXiLianSkin = pageSkin(
  'NewDunShuXiLianSkin',
  ...inMiddle(
    200,
    630,
    bookFigure('figure', place.figure),
    panel(
      { ...place.content, height: 282 },
      list('list', { itemRenderer: NewDunShuXiLianItem, gap: 2, horizontalCenter: 0, verticalCenter: 0 }),
      label('labHint', {
        look: 'note',
        text: '首次洗练后，遁书将获得附加属性',
        horizontalCenter: 0,
        verticalCenter: 0,
        wordWrap: false,
      }),
    ),
    stepBox('step', { ...place.step, text: '洗练' }),
  ),
);

/** Draws further attributes for a book by lot. Those that the player locks stay. */
export class NewDunShuXiLianPanel extends skinned(OwnBookPage, NewDunShuXiLianSkin) {
  static override NAME = '洗练';

  /** Positions of the locked attributes. */
  static readonly recordLocks = new Set<number>();

  /**
   * The list gets this collection once and its contents are replaced later. It also gives _toggle
   * the number of attributes and _reroll the rows to search.
   */
  private readonly _rows = new ArrayCollection<RerolledRow>();

  override OnOpen(): void {
    // Comes before the base class opens, so whatever is drawn during opening finds no locks.
    this._unlock();
    super.OnOpen();
    this.list.dataProvider = this._rows;
    this.observe(MessageDef.NEWDUNSHU_XILIANCLK, this._toggle);
    this.AddClick(this.step.btnUp, this._reroll);
  }

  override OnClose(): void {
    super.OnClose();
    // The set is static and outlives the panel, so it has to be emptied by hand.
    this._unlock();
  }

  override otherChosen(): void {
    // As on opening, the locks go first, so that the base class cannot show the next book with the
    // positions of the last one.
    this._unlock();
    super.otherChosen();
  }

  protected override showOwnBook(row: BookRow, book: NewDunShuInfo): void {
    const { recordLocks: locks } = NewDunShuXiLianPanel;
    const { xilianAttrs: attributes } = book;
    const { quality } = row;
    this.figure.show(row, book, ItemConfig.CalcAttrScoreValue(attributes));
    // The index in the book's attributes is the position kept in the set, and the same index comes
    // back from the row's tap. The order must therefore stay that of the book.
    this._rows.replaceAll(attributes.map((attribute, at) => ({ quality, attribute, isLocked: locks.has(at) })));
    this.labHint.visible = !attributes.length;
    // The price for locking depends on how many locks there are, so it is worked out anew whenever
    // the content is shown. It stands beside the first entry of the cost without locks.
    const price = { type: 0, id: MoneyConst.yuanbao, count: lockPrice(GG.Config.newdunshuBaseConfig, locks.size) };
    this.step.show([...this._costOf(0).slice(0, 1), price]);
  }

  /**
   * The bag is passed as a function, so rerollCost can look up how many of an item the player has
   * when it needs to.
   */
  private _costOf(locks: number) {
    return rerollCost(GG.Config.newdunshuBaseConfig, locks, (item) => GG.UserBag.GetCount(item));
  }

  private _unlock(): void {
    NewDunShuXiLianPanel.recordLocks.clear();
  }

  private _toggle(at: number): void {
    const { recordLocks: locks } = NewDunShuXiLianPanel;
    // delete returns true if the position was locked, so this one call both unlocks and tells the
    // two cases apart. Unlocking is not limited.
    if (!locks.delete(at)) {
      // One attribute has to stay free. Of 4 rows a third can be locked, as 2 + 1 is below 4, but
      // a fourth cannot, as 3 + 1 reaches 4. A single row can never be locked.
      if (locks.size + 1 >= this._rows.length) GG.UserTips.InfoTip('不可将全部属性锁定');
      else locks.add(at);
    }
    this.follow(this.UpdateContent);
  }

  /** Asks first if something precious would go. */
  private _reroll(): void {
    // Precious means red and not locked; a locked red attribute stays, so it needs no question.
    const isPrecious = ({ quality, attribute, isLocked }: RerolledRow) =>
      !isLocked && attribute && colorOfValue(GG.Config, quality, attribute) === redValue;
    // The id is taken before the question, so that _send can compare it with the book shown when
    // the player answers. Without a book it is 0, which differs from undefined, and _send stops.
    const id = this.book?.id ?? 0;
    if (!this._rows.source.some(isPrecious)) this._send(id);
    else {
      ask({ text: '有|C:0xdb0000&T:红色属性|未上锁，是否继续洗炼？', onConfirm: () => this._send(id) });
    }
  }

  /** Does nothing if the player has gone on to another book, since the locks are reset then. */
  private _send(id: number): void {
    // A set keeps the order of insertion, so the positions are sorted as numbers. Locking 2 and
    // then 0 gives 0, 2, which is sent as 1, 3 because the request counts from 1.
    const locks = [...NewDunShuXiLianPanel.recordLocks].sort((one, other) => one - other);
    // The answer may come after the page was closed or the book changed. The cost is checked last,
    // so Checker is not asked for a request that is dropped anyway.
    if (!this.m_IsOpen || id !== this.book?.id || !Checker.Datas(this._costOf(locks.length), true, true)) return;
    GG.NewDunShuModel.SendXilian(
      id,
      locks.map((at) => at + 1),
    );
  }
}
