import { rowsOf } from '../../../config/tables';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { group } from '../../../engine/ui/Group';
import { rowList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { ListLRBtnCtrl } from '../../../ui/widgets/lists/ListLRBtnCtrl';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { sortBooks } from '../sortBooks';
import type { BookRow } from '../tables';
import { BookPage } from './BookPage';
import { isBookWaiting, NewDunShuHeadItem } from './NewDunShuHeadItem';
import { NewDunShunRefinePanel } from './NewDunShunRefinePanel';
import { NewDunShuStrenPanel } from './NewDunShuStrenPanel';
import { NewDunShuXiLianPanel } from './NewDunShuXiLianPanel';
import { NewDunShuZhuLingPanel } from './NewDunShuZhuLingPanel';

const cell = { width: 100, gap: 4 } as const;
const arrow = { width: 44, height: 96, y: 20 } as const;

const NewDunShuMainSkin = pageSkin(
  'NewDunShuMainSkin',
  panel(
    { x: 12, y: 8, width: 696, height: 146 },
    scroller(
      { x: 38, y: 10, width: 620, height: 132 },
      rowList('iconList', { itemRenderer: NewDunShuHeadItem, gap: cell.gap }),
    ),
    group(
      'gpLeft',
      { left: -2, ...arrow },
      button({ skinName: 'LeftButtonSkin', ...whole }),
      redPoint({ x: 24, y: 4 }),
    ),
    group(
      'gpRight',
      { right: -2, ...arrow },
      button({ skinName: 'RightButtonSkin', ...whole }),
      redPoint({ x: 4, y: 4 }),
    ),
  ),
  rowList('tabList', { gap: 4, horizontalCenter: 0, y: 162 }),
);

/** So many books stand before the arrow that leads back. */
const firstBooks = 5;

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
    this._arrows = new ListLRBtnCtrl(this.iconList, this.gpLeft, this.gpRight, cell.width);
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
    UIHelper.ShowRedPoint(this.gpLeft, waiting.slice(0, firstBooks).includes(true));
    UIHelper.ShowRedPoint(this.gpRight, waiting.slice(firstBooks).includes(true));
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
