import { rowList } from '../../../engine/ui/List';
import { skinned } from '../../../engine/ui/skin';
import { miniChatPanel } from '../../../social/chat/ui/MiniChatPanel';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { inMiddle } from '../../../ui/framework/growing';
import { HelpType } from '../../../ui/framework/HelpType';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { vlwsInfoPanel } from './vlwsInfoPanel';
import { vlwsMyPanel } from './vlwsMyPanel';
import { vlwsRankPanel } from './vlwsRankPanel';
import { vlwsYaPanel } from './vlwsYaPanel';

const worldChat = 1;

const vlwsMainSkin = pageSkin(
  'vlwsMainSkin',
  rowList('tabList', { gap: 4, horizontalCenter: 0, y: 10 }),
  ...inMiddle(0, 0, miniChatPanel('miniChat', { left: 8, right: 8, y: 968 })),
);

/** The tournament: the player's matches, bets, the knockout, and points. */
export class vlwsMainPanel extends skinned(BaseListView, vlwsMainSkin) {
  static override NAME = '巅峰联赛';
  static override ICON = 'vlws_vlws';
  static override TITLE = '本服联赛';
  static override HELP = HelpType.vlws;
  /** Only one page has a picture, which says nothing beside the others' words. */
  static GET_TAB_DATAS = () =>
    tabsOf(vlwsMyPanel, vlwsYaPanel, vlwsInfoPanel, vlwsRankPanel).map((tab) => ({ ...tab, icon: '' }));

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.SetTabView(vlwsMainPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    super.OnOpen();
    this.miniChat.openPanel(worldChat);
  }

  /** May be told where to begin. */
  override OnResume(page?: number): void {
    super.OnResume();
    if (page) this.SetTabIndex(page);
  }

  override OnClose(): void {
    this.miniChat.closePanel();
  }
}
