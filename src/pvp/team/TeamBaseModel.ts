import type { FightType } from '../../battle/constants/FightType';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import { UserWarn } from '../../ui/tips/UserWarn';
import { leaderFirst, MyTeamInfo } from './MyTeamInfo';
import { TeamBaseModelMsg } from './TeamBaseModelMsg';

export type Team = Sproto['team_data'];

/**
 * Teams for one kind of battle: the player's own, and open ones by level. The heirs say what a level is, and who may
 * enter it.
 */
export abstract class TeamBaseModel extends BaseSystem {
  readonly mTeamInfo: MyTeamInfo;
  /** By level, as far as they were asked for. */
  readonly mTeamList = new Map<number, readonly Team[]>();
  /** The level that the player last began to fight in, 0 for none. */
  mSelectKey = 0;
  /** Rooms mark who fights first, second and last. */
  isShowIcon = false;

  constructor(readonly mRaidType: FightType) {
    super();
    this.mTeamInfo = new MyTeamInfo(mRaidType);
    TeamBaseModelMsg.Add(this);
  }

  /** Whether the player may enter; otherwise it says why not. */
  CheckEnter(_level: number): boolean {
    return false;
  }

  /** Whether another level may be shown: a room stays with the one for which it fights. Otherwise it says why not. */
  canTurnTo(level: number): boolean {
    const { mTeamInfo: team } = this;
    if (!team.HasTeam() || team.level === level) return true;
    GG.UserTips.InfoTip('已在队伍中，退出房间后可更换关卡');
    return false;
  }

  /** Runs left today that are rewarded. */
  GetCount(): number {
    return 0;
  }

  // What the server tells

  /** Nothing for a player who is in no team. */
  _DoTeamInfo(team?: Sproto['sc_team_info_request']): void {
    if (team) this.mTeamInfo.parser(team);
    else this.mTeamInfo.Clear();
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_TEAM_MYINFO);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_TEAM_LIST);
  }

  /** An empty list travels like none: nobody looks for members there. */
  _DoTeamList({ level = 0, teamlist = [] }: Sproto['sc_team_list_request']): void {
    const sorted = teamlist.map((team) => ({ ...team, members: leaderFirst(team.members, team.leaderid) }));
    this.mTeamList.set(level, sorted);
    noteChange(this);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_TEAM_LIST);
  }

  /** One of the open teams, with nobody in it once it is no more. */
  _ChageTeam({ level = 0, leaderid, needpower, members = [] }: Sproto['sc_team_one_request']): void {
    const team = { leaderid, needpower, members: leaderFirst(members, leaderid), count: members.length };
    const known = this.mTeamList.get(level);
    if (known) {
      const at = known.findIndex((other) => other.leaderid === leaderid);
      if (at >= 0)
        this.mTeamList.set(
          level,
          known.map((other, index) => (index === at ? team : other)),
        );
      else if (members.length) this.mTeamList.set(level, [...known, team]);
    }
    noteChange(this);
    const isOwn = members.some(({ dbid }) => dbid === GG.actorModel.actorID);
    if (isOwn) GG.MessageCenter.dispatch(MessageDef.UPDATE_TEAM_MYINFO);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_TEAM_LIST);
  }

  // Requests

  SendGetMyTeamInfos(): void {
    this.Rpc(C2sProtocol.cs_team_info);
  }

  SendGetTeamList(level: number): void {
    this.Rpc(C2sProtocol.cs_team_list, this._at(level));
  }

  SendCreateTeam(level: number): void {
    this.Rpc(C2sProtocol.cs_team_create, this._at(level), (reply) => {
      if (!reply) GG.UserTips.InfoTip('敬请期待跨服组队');
    });
  }

  /** Joins any open team of the level. */
  SendQuickJoin(level: number): void {
    if (!this.InnerCheckEnter(level)) return;
    this.Rpc(C2sProtocol.cs_team_quick, this._at(level), this.answerQuickJoin);
  }

  protected answerQuickJoin({ ret }: Sproto['cs_team_quick_response']): void {
    if (!ret) GG.UserTips.InfoTip('队伍不存在，不可加入');
  }

  SendJoin(level: number, leaderid: number): void {
    if (GG.UserFb.IsFighting() || !this.InnerCheckEnter(level)) return;
    this.Rpc(C2sProtocol.cs_team_join, { ...this._at(level), leaderid });
  }

  SendLeave(level: number): void {
    this.Rpc(C2sProtocol.cs_team_leave, this._at(level), () => {
      this.mTeamInfo.Clear();
      GG.MessageCenter.dispatch(MessageDef.UPDATE_TEAM_MYINFO);
      GG.MessageCenter.dispatch(MessageDef.TEAM_UPDATE_LEAVE);
    });
  }

  SendKick(level: number, memberid: number): void {
    this.Rpc(C2sProtocol.cs_team_kick, { ...this._at(level), memberid });
  }

  /** Sets the power that others need to join. */
  SendGetTeamCondition(level: number, needpower: number): void {
    this.Rpc(C2sProtocol.cs_team_condition, { ...this._at(level), needpower });
  }

  /** The leader begins the battle. */
  SendFight(level: number): void {
    this.mSelectKey = level;
    this.Rpc(C2sProtocol.cs_team_fight, this._at(level));
  }

  /** Whoever fights needs room in his bag. */
  protected InnerCheckEnter(level: number): boolean {
    return UserWarn.CheckBagCapacity() && this.CheckEnter(level);
  }

  private _at(level: number) {
    return { raidtype: this.mRaidType, level };
  }
}
