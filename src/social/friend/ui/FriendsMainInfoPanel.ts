/*
 * Holds the friends, fans, blacklist and suggestions panels as tabs, with the tab row above and
 * the chosen panel below. Once the skin's parts exist, it hands its tab view to the base class and
 * then sets the tabs. A caller can resume it on a given tab, and the guide can ask it for the
 * button to point at.
 */
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { rowList } from '../../../engine/ui/List';
import { skinned } from '../../../engine/ui/skin';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { tabEuiView } from '../../../ui/framework/TabEuiView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { BlacklistPanel } from './BlacklistPanel';
import { FansPanel } from './FansPanel';
import { FriendsPanel } from './FriendsPanel';
import { friendItem } from './listTab';
import { ReferrerPanel } from './ReferrerPanel';

const FriendsMainInfoSkin = pageSkin(
  'FriendsMainInfoSkin',
  rowList('tabList', { itemRenderer: friendItem, gap: 8, horizontalCenter: 0, y: 16 }),
  tabEuiView('tabEuiView', { x: 0, top: 96, width: 720, bottom: 12 }),
);

/** The four lists of players. */
export class FriendsMainInfoPanel extends skinned(BaseListView, FriendsMainInfoSkin) {
  static override NAME = '好友';
  static override TITLE = '好友';
  static override ICON = 'hy_hy';
  static GET_TAB_DATAS = () => tabsOf(FriendsPanel, FansPanel, BlacklistPanel, ReferrerPanel);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.mTabView = this.tabEuiView;
    this.SetTabView(FriendsMainInfoPanel.GET_TAB_DATAS());
  }

  /** May be told which of the lists to show. */
  override OnResume(index?: number): void {
    // An index of 0 counts as none and takes the plain resume.
    if (index) this.SetTabIndex(index);
    else super.OnResume();
  }

  /** The hand shows the way to new friends: their list opens for it. */
  GetGuideTarget(position: number): Record<number, DisplayObject | undefined> {
    // The tab is switched first because the button belongs to the ReferrerPanel; while no such
    // view exists the target is undefined.
    if (position === 1) this.SetTabIndexByCls(ReferrerPanel);
    return { 1: this.GetViewByClassType(ReferrerPanel)?.btn };
  }
}
