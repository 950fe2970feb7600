import type { PlainEvent } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { DateUtils } from '../../core/time/DateUtils';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import './tables';

export type WarGuild = Sproto['guildbattle_guild'];
export type WarMember = Sproto['guildbattle_member'];
export type WarPair = Sproto['guildbattle_pair'];
export type WarRecord = Sproto['guildbattle_record'];
export type WarBox = Sproto['guildbattle_box'];
export type WarRank = Sproto['guildbattle_rank'];

export enum GuildWarState {
  NoStart = 0,
  Prepare = 1,
  /** The members fight. */
  Match = 2,
  /** The battles are over; boxes can be opened. */
  GetBox = 3,
  End = 4,
}

/** What `GetRecordList` asks for. */
export enum WarLog {
  all = 0,
  own = 1,
}

type Members = ReadonlyMap<number, WarMember>;

const byId = (members: readonly WarMember[] = []): Members =>
  new Map(members.map((member) => [member.playerid ?? 0, member]));

/** Changes of members who are not on the list are ignored. */
function replaceIn(members: Members, changed: readonly WarMember[]): Members {
  const known = changed.filter(({ playerid = 0 }) => members.has(playerid));
  return new Map([...members, ...byId(known)]);
}

const bestOf = (ranking: readonly WarRank[] = []): WarRank[] =>
  [...ranking].sort((one, other) => (other.winscore ?? 0) - (one.winscore ?? 0)).slice(0, 3);

/** The war between guilds, as the server last told it. Requests are answered by pushes. */
export class GuildWarModel extends BaseSystem {
  warStatus = GuildWarState.NoStart;
  warEndTime = 0;
  /** Ids of the guilds that take part, and of those for which there was no opponent. */
  joinGuildList: readonly number[] = [];
  noMatchList: readonly number[] = [];
  /** Fights that the player has left. */
  surpBattleTime = 0;
  /** The box that the player has opened, 0 for none. */
  boxGetState = 0;
  myGuildInfo: WarGuild | undefined;
  enemyGuildInfo: WarGuild | undefined;
  myMemInfoList: Members = new Map();
  enemyMemInfoList: Members = new Map();
  topThreeList: readonly WarRank[] = [];
  /** The same, or those of a ranking that has come since: the best first. */
  leaders: readonly WarRank[] = [];
  /** Who fights whom in this war. */
  battleInfoList: readonly WarPair[] = [];
  /** The log that was last asked for. */
  recordInfoList: readonly WarRecord[] = [];
  boxSumCount = 0;
  /** Boxes that somebody has opened. */
  boxInfoList: readonly WarBox[] = [];
  rankInfoList: WarRank[] = [];
  /** The defender whom the player last looked at. */
  defPlayerInfo: WarMember | undefined;
  defPlayerHero: readonly number[] = [];
  /** From the tables: fights per war, levels of the guild's buff, and when the war is. */
  sumChallengeTime = 0;
  maxBuffLv = 0;
  openTime: readonly string[] = [];
  openDay: readonly number[] = [];

  constructor() {
    super();
    const { GUILDWAR_STATUS_UPDATE, GUILDWAR_MYDATA_UPDATE, GUILDWAR_POINT_UPDATE, GUILDWAR_BATTLELIST } = MessageDef;
    const { GUILDWAR_RECORDLIST, GUILDWAR_BOXLIST, GUILDWAR_RANKLIST, GUILDWAR_PLAYER_DETAIL } = MessageDef;
    this.regNetMsg(S2cProtocol.sc_guildbattle_status_info, ({ status = 0, endtime = 0, joinlist, nomatchs }) => {
      this._take(GUILDWAR_STATUS_UPDATE, {
        warStatus: status,
        warEndTime: endtime,
        joinGuildList: joinlist ?? [],
        noMatchList: nomatchs ?? [],
      });
    });
    this.regNetMsg(S2cProtocol.sc_guildbattle_player_info, ({ fightcnt = 0, boxindex = 0 }) => {
      this._take(GUILDWAR_MYDATA_UPDATE, { surpBattleTime: fightcnt, boxGetState: boxindex });
    });
    this.regNetMsg(S2cProtocol.sc_guildbattle_base_info, this._takeWar);
    this.regNetMsg(S2cProtocol.sc_guildbattle_update_player, ({ playerlist = [] }) => {
      this._take(GUILDWAR_POINT_UPDATE, {
        myMemInfoList: replaceIn(this.myMemInfoList, playerlist),
        enemyMemInfoList: replaceIn(this.enemyMemInfoList, playerlist),
      });
    });
    // The guilds' stars come with the next base info.
    this.regNetMsg(S2cProtocol.sc_guildbattle_update_guild, () => {});
    this.regNetMsg(S2cProtocol.sc_guildbattle_battle_list, ({ battlelist = [] }) => {
      this._take(GUILDWAR_BATTLELIST, { battleInfoList: battlelist });
    });
    this.regNetMsg(S2cProtocol.sc_guildbattle_record_list, ({ recordlist = [] }) => {
      this._take(GUILDWAR_RECORDLIST, { recordInfoList: recordlist });
    });
    this.regNetMsg(S2cProtocol.sc_guildbattle_box_list, ({ boxcnt = 0, reclist = [] }) => {
      this._take(GUILDWAR_BOXLIST, { boxSumCount: boxcnt, boxInfoList: reclist });
    });
    this.regNetMsg(S2cProtocol.sc_guildbattle_rank_list, ({ ranklist = [] }) => {
      this._take(GUILDWAR_RANKLIST, { rankInfoList: ranklist, leaders: bestOf(ranklist) });
    });
    this.regNetMsg(S2cProtocol.sc_guildbattle_player_detail, ({ defplayer, herolist = [] }) => {
      this._take(GUILDWAR_PLAYER_DETAIL, { defPlayerInfo: defplayer, defPlayerHero: herolist });
    });
  }

  protected override Init(): void {
    const { challengetime, gainbuff, opentime, openday } = GG.Config.GuildWarfareBaseConfig;
    this.sumChallengeTime = challengetime;
    this.maxBuffLv = gainbuff.length;
    this.openTime = opentime;
    this.openDay = openday;
  }

  // Questions

  IsDuringWar(): boolean {
    return this.warStatus === GuildWarState.Match;
  }

  /** Whether there is something to do in it. */
  IsGuildWarOpen(): boolean {
    return this.IsDuringWar() || this.warStatus === GuildWarState.GetBox;
  }

  /** Whether the player's guild takes part. */
  CheckCanJoinWar(): boolean {
    return this.joinGuildList.includes(GG.actorModel.guildID);
  }

  /** Whether the player does. */
  CheckIsActMem(): boolean {
    return this.myMemInfoList.has(GG.actorModel.actorID);
  }

  /** By rising ids. */
  GetWarMemList(enemy: boolean): WarMember[] {
    const members = enemy ? this.enemyMemInfoList : this.myMemInfoList;
    return [...members].sort(([one], [other]) => one - other).map(([, member]) => member);
  }

  /** Whether the player can fight. */
  LMWarRedPoint(): boolean {
    return this.IsDuringWar() && this.CheckCanJoinWar() && this.CheckIsActMem() && this.surpBattleTime > 0;
  }

  /** Whether a box waits for the player. */
  LMWarBoxRedPoint(): boolean {
    return this.warStatus === GuildWarState.GetBox && this.CheckIsActMem() && !this.boxGetState;
  }

  /** Server milliseconds: when the battles end today, and until when boxes can be opened. */
  get hours(): { fightEnd: number; boxEnd: number } {
    const fightEnd = DateUtils.FormatTimeString(this.openTime[2]);
    const { retaintime } = GG.Config.GuildWarfareBaseConfig;
    return { fightEnd, boxEnd: fightEnd + retaintime * DateUtils.MS_PER_HOUR };
  }

  // Requests

  /** Asks the server to send changes of the war until it is closed again. */
  GuildWarOpen(): void {
    this.Rpc(C2sProtocol.cs_guildbattle_open_ui);
  }

  GuildWarClose(): void {
    this.Rpc(C2sProtocol.cs_guildbattle_close_ui);
  }

  GetBattleList(): void {
    this.Rpc(C2sProtocol.cs_guildbattle_get_battle_list);
  }

  /** Both logs come with the same message. */
  GetRecordList(rtype: WarLog): void {
    this.recordInfoList = [];
    this.Rpc(C2sProtocol.cs_guildbattle_get_records, { rtype });
  }

  GetBoxList(): void {
    this.Rpc(C2sProtocol.cs_guildbattle_get_box_list);
  }

  /** Boxes are counted from 1. Answers whether the request went out. */
  GetBoxReward(index: number): boolean {
    return this.Rpc(C2sProtocol.cs_guildbattle_rec_box_reward, { index });
  }

  GetRankList(): void {
    this.Rpc(C2sProtocol.cs_guildbattle_get_rank_list);
  }

  GetPlayerDetailInfo(targetid: number): void {
    this.Rpc(C2sProtocol.cs_guildbattle_get_player_detail, { targetid });
  }

  /** Attacks a stronghold, at a difficulty from 1 to 3. */
  ChallengePlayer(targetid: number, index: number): void {
    if (!this.IsDuringWar()) GG.UserTips.showTips('比赛已结束');
    else if (!this.CheckIsActMem()) GG.UserTips.showTips('没有参赛资格');
    else if (this.surpBattleTime <= 0) GG.UserTips.showTips('挑战次数不足');
    else this.Rpc(C2sProtocol.cs_guildbattle_fight, { targetid, index });
  }

  private _takeWar({
    offguild,
    defguild,
    offlist,
    deflist,
    toplist,
  }: Sproto['sc_guildbattle_base_info_request']): void {
    this._take(MessageDef.GUILDWAR_INFO_INIT, {
      myGuildInfo: offguild,
      enemyGuildInfo: defguild,
      myMemInfoList: byId(offlist),
      enemyMemInfoList: byId(deflist),
      topThreeList: toplist ?? [],
      leaders: bestOf(toplist),
    });
  }

  private _take(event: PlainEvent, news: Partial<GuildWarModel>): void {
    Object.assign(this, news);
    GG.MessageCenter.dispatch(event);
  }
}
