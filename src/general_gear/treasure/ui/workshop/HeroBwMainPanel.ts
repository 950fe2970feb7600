/*
 * Holds the pages for identifying, raising and recasting treasures behind a row of tabs. OnOpen
 * picks the page class to begin with; once the panel is open, aimAt switches the tab and selects a
 * treasure on the page it lands on.
 */
import { rowList } from '../../../../engine/ui/List';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseListView } from '../../../../ui/framework/BaseListView';
import { pageSkin } from '../../../../ui/framework/pageSkin';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { HeroBwIdentifyPanel } from './HeroBwIdentifyPanel';
import { HeroBwRecoinPanel } from './HeroBwRecoinPanel';
import { HeroBwUpQualityPanel } from './HeroBwUpQualityPanel';
import { TreasurePage } from './TreasurePage';

/** Where the workshop begins: a page, and the handle of a treasure. */
export interface TreasureAim {
  tab: number;
  handle: number;
}

/**
 * The order defines the tab numbers used from outside: HeroTreasureWin counts on index 2 being the
 * page for recasting.
 */
const pages = [HeroBwIdentifyPanel, HeroBwUpQualityPanel, HeroBwRecoinPanel];

const HeroBwMainSkin = pageSkin('HeroBwMainSkin', rowList('tabList', { gap: 4, horizontalCenter: 0, y: 10 }));

/** The three things that can be done with treasures. */
export class HeroBwMainPanel extends skinned(BaseListView, HeroBwMainSkin) {
  static override ICON = 'ui_fy1_baowu';
  static override NAME = '宝物';
  static override TITLE = '宝物';
  static override TAG = TagType.HeroBw;
  static GET_TAB_DATAS = () => tabsOf(...pages);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.SetTabView(HeroBwMainPanel.GET_TAB_DATAS());
  }

  override OnOpen(aim?: TreasureAim): void {
    // Set before super.OnOpen, so that the base class already finds the page class when it opens.
    // Without an aim it is the first page.
    this.__tar_cls_cache__ = pages[aim?.tab ?? 0];
    super.OnOpen();
  }

  aimAt({ tab, handle }: TreasureAim): void {
    // The tab has to change first, as the treasure is chosen on whatever page is current
    // afterwards.
    this.SetTabIndex(tab);
    const page = this.GetCurViewStackElement();
    // Handle 0 means that no treasure is asked for, and the choice of the page is left alone.
    if (page instanceof TreasurePage && handle) page.choose(handle);
  }
}
