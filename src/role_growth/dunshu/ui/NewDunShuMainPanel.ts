import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { HeadPanel } from '../../../ui/widgets/lists/HeadPanel';
import { headPageSkin } from '../../../ui/widgets/lists/headPageSkin';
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
export class NewDunShuMainPanel extends skinned(HeadPanel<BookRow>, NewDunShuMainSkin) {
  static override TITLE = '遁书';
  static override NAME = '遁书';
  static override ICON = 'ui_tyzy_dunshu';
  static override TAG = TagType.NewDunShu;
  static GET_TAB_DATAS = () =>
    tabsOf(NewDunShuStrenPanel, NewDunShunRefinePanel, NewDunShuXiLianPanel, NewDunShuZhuLingPanel);

  protected readonly choice = BookPage;
  protected readonly allThings = () => rowsOf(GG.Config.newdunshuListConfig);
  protected readonly sort = sortBooks;
  protected readonly isWaiting = isBookWaiting;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.SetTabView(NewDunShuMainPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._showInfusing);
  }

  /** Only books that are refined to the end can be infused. */
  private _showInfusing(): void {
    const isAnyRefined = [...GG.NewDunShuModel.mNewDunShuList.values()].some((book) => book.isRefined);
    this.updateTabShowStateByName(NewDunShuZhuLingPanel, !isAnyRefined);
  }
}
