/*
 * Adapts the general team window to the guild's dungeons. The base class is given the team model,
 * the dungeon to begin with and the request for the player's counts; this class adds the line with
 * the rewarded runs left. The window closes when the player leaves his guild.
 */
import { rowsOf } from '../../../config/tables';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { TeamBasePanel } from '../../../pvp/ui/team/TeamBasePanel';
import { HelpType } from '../../../ui/framework/HelpType';

/** The dungeon for teams of guild members. Some runs a day are rewarded. */
export class GangFuBenPanel extends TeamBasePanel {
  static override NAME = '联盟副本';
  static override ICON = 'ui_fuben_lmfb';
  static override OPENID = DeblockingType.TYPE_52;
  static override HELP = HelpType.GangFuBen;

  protected get m_Model() {
    return GG.GuildTeamModel;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    const { aotuteam = 10, fubenaotu = 50 } = GG.Config.GuildFubenBaseConfig;
    this.commonDialog.title = '联盟副本';
    this.teamBaseMemberView.SetTime(aotuteam, fubenaotu);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
    this.AddClick(this.ProBtn, () => GG.ViewManager.open('ComProbabilityPanel', this.level?.drops));
    this.follow(this._showCounts);
  }

  protected override InitInfo(): void {
    // Without a guild the player only gets a hint: the window stays open and the request is sent
    // all the same.
    if (!GG.GangModel.myGangInfo?.mGangName) GG.UserTips.InfoTip('请先加入联盟');
    GG.GuildTeamModel.SendGetInfos();
  }

  /** The last one that the guild has opened. */
  protected override GetFirstShowKey(): number | undefined {
    const { mLevel = 0 } = GG.GangModel.myGangInfo ?? {};
    const levels = rowsOf(GG.Config.GuildFubenConfig);
    // Finds the first locked row and takes the one before it, so the rows must be sorted by needed
    // level. With needs of 1, 3 and 5 and a guild of level 3, index 2 is locked and index 1 is
    // shown. If none is locked it is the last row, if even the first is locked there is no key.
    const locked = levels.findIndex(({ needlv }) => needlv > mLevel);
    return levels[(locked < 0 ? levels.length : locked) - 1]?.id;
  }

  private _showCounts(): void {
    const { txt, profitCount } = GG.Config.GuildFubenBaseConfig;
    this.infoLabel.text = txt;
    this.remainTime.text = `剩余收益次数:${GG.GuildTeamModel.GetProfitCount()}/${profitCount}`;
    this.teamBaseMemberView.SetDoubleShow(false);
  }
}
