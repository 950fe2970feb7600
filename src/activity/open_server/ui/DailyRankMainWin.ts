import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { PagedPopup, pagedPopupSkin } from '../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { ActivityTabItem } from '../../../ui/framework/tabItems';
import { openDay } from '../today';
import { DailyCompliancePanel } from './DailyCompliancePanel';
import { DailyLeiChongPanel } from './DailyLeiChongPanel';
import { DailyLimitBuyPanel } from './DailyLimitBuyPanel';
import { KaiFuJiJieRankPanel } from './KaiFuJiJieRankPanel';

const DailyRankMainSkin = pagedPopupSkin('DailyRankMainSkin');

const pages = [DailyLeiChongPanel, DailyCompliancePanel, DailyLimitBuyPanel, KaiFuJiJieRankPanel];
/** From this day on, all days have the same names of tabs. */
const lastNames = 5;

/** The race of a server's first days: what it is about today, and who leads. */
export class DailyRankMainWin extends skinned(PagedPopup, DailyRankMainSkin) {
  static override TITLE = '开服冲榜';
  static override OPENID = DeblockingType.TYPE_1096;
  static override TAG = TagType.OpenSerRank;

  /** Those of the day that do not say it themselves have their names from a table. */
  static GET_TAB_DATAS = () => {
    const names = GG.Config.ProgressCrazyBaseConfig?.tabIcon?.[Math.min(openDay(), lastNames) - 1] ?? [];
    for (const [at, page] of pages.slice(1).entries()) page.NAME = names[at] ?? '';
    return tabsOf(...pages);
  };

  protected override initUI(): void {
    super.initUI();
    this.commonDialog.setTabItemSkin(ActivityTabItem);
    if (LocationProperty.SmallSys()) this.commonDialog.showCloseBtn(true);
  }

  /** Tabs come and go only while the window is closed. */
  override OnOpen(page = 0): void {
    for (const [at, cls] of pages.entries()) this.commonDialog.updateTabShowState(at, !cls.IsShowTar());
    super.OnOpen(page);
  }
}
