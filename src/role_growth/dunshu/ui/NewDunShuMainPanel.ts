import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import type { ListItemEvent } from '../../../engine/ui/events';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { headCell, headPageSkin, markArrows } from '../../../ui/widgets/lists/headPageSkin';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { sortBooks } from '../sortBooks';
import type { BookRow } from '../tables';
import { BookPage } from './BookPage';
import { isBookWaiting, NewDunShuHeadItem } from './NewDunShuHeadItem';
import { NewDunShunRefinePanel } from './NewDunShunRefinePanel';
import { NewDunShuStrenPanel } from './NewDunShuStrenPanel';
import { NewDunShuXiLianPanel } from './NewDunShuXiLianPanel';
import { NewDunShuZhuLingPanel } from './NewDunShuZhuLingPanel';

const NewDunShuMainSkin = headPageSkin('NewDunShuMainSkin', NewDunShuHeadItem);

/** The books in a strip, and the ways in which the chosen one grows. */
export class NewDunShuMainPanel extends skinned(BaseListView, NewDunShuMainSkin) {
  static override TITLE = '遁书';
  static override NAME = '遁书';
  static override ICON = 'ui_tyzy_dunshu';
  static override TAG = TagType.NewDunShu;
  static GET_TAB_DATAS = () =>
    tabsOf(NewDunShuStrenPanel, NewDunShunRefinePanel, NewDunShuXiLianPanel, NewDunShuZhuLingPanel);

  private readonly _books = new ArrayCollection<BookRow>();
  private _arrows: ListLRBtnCtrl | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.iconList.dataProvider = this._books;
    this._arrows = new ListLRBtnCtrl(this.iconList, this.gpLeft, this.gpRight, headCell.width);
    this.SetTabView(NewDunShuMainPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    BookPage.mIconList = rowsOf(GG.Config.newdunshuListConfig);
    BookPage.selectIndex = 0;
    this._sort();
    this._showInfusing();
    super.OnOpen();
    this.observe(MessageDef.NEWDUNSHU_INFO, this._refresh);
    this.observe(MessageDef.NEWDUNSHU_ITEM, this._refresh);
    this.observe(MessageDef.NEWDUNSHU_ZHULING, this._showInfusing);
    this.AddItemClick(this.iconList, ({ itemIndex }: ListItemEvent) => this._choose(itemIndex));
  }

  override SetTabIndex(index: number): void {
    super.SetTabIndex(index);
    this._markArrows();
  }

  private get _page(): BookPage | undefined {
    const page = this.GetCurViewStackElement();
    return page instanceof BookPage ? page : undefined;
  }

  /** The place stays chosen, whichever book stands there now. */
  private _refresh(): void {
    this._sort();
    this._page?.UpdateContent();
  }

  private _sort(): void {
    this._books.replaceAll(sortBooks(BookPage.mIconList));
    this.iconList.selectedIndex = BookPage.selectIndex;
    this._markArrows();
  }

  /** Only where books are strengthened the arrows tell of those that wait. */
  private _markArrows(): void {
    this._arrows?.OnRefresh();
    const waiting = this._page instanceof NewDunShuStrenPanel ? BookPage.mIconList.map(isBookWaiting) : [];
    markArrows(this, waiting);
  }

  /** Only books that are refined to the end can be infused. */
  private _showInfusing(): void {
    const isAnyRefined = [...GG.NewDunShuModel.mNewDunShuList.values()].some((book) => book.isRefined);
    this.updateTabShowStateByName(NewDunShuZhuLingPanel, !isAnyRefined);
  }

  /** Most pages have nothing to show of a book that the player does not own. */
  private _choose(index: number): void {
    const refusal = this._page?.refusalOf(BookPage.mIconList[index]?.id ?? 0);
    if (refusal) GG.UserTips.InfoTip(refusal);
    else {
      BookPage.selectIndex = index;
      this._page?.UpdateContent();
    }
    this.iconList.selectedIndex = BookPage.selectIndex;
  }
}
