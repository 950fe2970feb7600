import { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import { TeamBaseModel } from './TeamBaseModel';

/** Teams for battles across servers. Players join them from links in the chat. */
export class CrossBattleTeamModel extends TeamBaseModel {
  constructor() {
    super(FightType.King);
  }

  /** Whoever has come into a team sees it. */
  override _DoTeamInfo(team?: Sproto['sc_team_info_request']): void {
    const hadTeam = this.mTeamInfo.HasTeam();
    super._DoTeamInfo(team);
    if (!hadTeam && this.mTeamInfo.HasTeam()) GG.ViewManager.open('CrossBattleTeamPanel');
  }

  override SendQuickJoin(level: number): void {
    this.Rpc(C2sProtocol.cs_team_quick, { raidtype: this.mRaidType, level }, this.answerQuickJoin);
  }

  /** A link may lead into a team of any kind. */
  override SendJoin(level: number, leaderid: number, raidtype: number = this.mRaidType): void {
    if (!GG.UserFb.IsFighting()) this.Rpc(C2sProtocol.cs_team_join, { raidtype, level, leaderid });
  }
}
