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
  tabEuiView('tabEuiView', { x: 0, y: 96, width: 720, height: 962 }),
);

/** The four lists of players. */
export class FriendsMainInfoPanel extends skinned(BaseListView, FriendsMainInfoSkin) {
  static override NAME = '好友';
  static override TITLE = '好友';
  static override ICON = 'hy_hy';

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.mTabView = this.tabEuiView;
    this.SetTabView(tabsOf(FriendsPanel, FansPanel, BlacklistPanel, ReferrerPanel));
  }

  override OnOpen(index = 0): void {
    super.OnOpen();
    if (index) this.SetTabIndex(index);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    return { 1: this.GetViewByClassType(ReferrerPanel)?.btn };
  }
}
