/*
 * Holds the guild's pages as tabs and requests the guild data when its children are created. The
 * pages are views of their own; this window only lists them and selects one when it is opened with
 * a page number.
 */
import { GG } from '../../../core/registry/GG';
import { rowList } from '../../../engine/ui/List';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { GangPantaoYuanPanel } from '../feast/GangPantaoYuanPanel';
import { GangListWin } from '../joining/GangListWin';
import { GangApplyListWin } from '../people/GangApplyListWin';
import { GangMemberListWin } from '../people/GangMemberListWin';
import { GangInfoPanel } from './GangInfoPanel';

const GangInfoMainSkin = pageSkin('GangInfoMainSkin', rowList('tabList', { gap: 4, horizontalCenter: 0, y: 10 }));

/** The guild itself: its hall, its feast, its people, and the guilds around it. `GangType` numbers the pages. */
export class GangInfoMainPanel extends skinned(BaseListView, GangInfoMainSkin) {
  static override TITLE = '联盟';
  static override NAME = '联盟';
  static override ICON = 'lm_lmdt';
  static override BG = WindowBgType.GANGINFO;
  static override TAG = TagType.GangHome;
  /**
   * The order matters: a page number given to OnOpen is a position in this list, with
   * GangInfoPanel at 0 and GangListWin at 4. Moving an entry changes where existing numbers lead.
   */
  static GET_TAB_DATAS = () =>
    tabsOf(GangInfoPanel, GangPantaoYuanPanel, GangMemberListWin, GangApplyListWin, GangListWin);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.SetTabView(GangInfoMainPanel.GET_TAB_DATAS());
    // These requests belong to the creation of the window, not to its opening. GangInfoPanel sends
    // the first three again in its own OnOpen; the member list is not among those.
    GG.GangModel.SendGetGangBaseInfo();
    GG.GangModel.SendGetPlayerInfo();
    GG.GangModel.SendGetApplicantList();
    GG.GangModel.SendGetMemberList();
  }

  override OnOpen(page?: number): void {
    super.OnOpen();
    // Page 0 and a missing page are treated alike: no tab is selected here, and the choice stays
    // with what super.OnOpen has done.
    if (page) this.SetTabIndex(page);
  }
}
