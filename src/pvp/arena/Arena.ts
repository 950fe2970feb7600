import { rowsOf, type Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { serverClock } from '../../core/time/serverClock';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';
import { bandIndex, bandsAround, type RankBand } from '../../shared/ranks/rankBands';
import { SeasonLadder } from './SeasonLadder';

/** The two kinds of goals that `sendAreanReachReward` takes. */
export const ArenaGoal = { Place: 0, Challenges: 1 } as const;

/** The rank arena of the player's server, in which whoever wins takes the other one's place. */
export class Arena extends SeasonLadder {
  /** Absent until the server has told. */
  arenaInfoRsp: Sproto['cs_arena_info_response'] | undefined;
  /** The player's place, and his best one ever; 0 for none yet. */
  myRank = 0;
  maxRank = 0;
  /** Challenges left today, and those of this week. */
  surpPKCount = 0;
  arenTotalCount = 0;
  /** Server second at which a challenge comes back, 0 while nothing is known. */
  recoverTime = 0;
  /** The best players, as they were told last. */
  arenaRankList: readonly Sproto['arena_rank_data'][] = [];
  /** The player's battles here, the oldest first. */
  arenaRecords: readonly Sproto['record_data_kai'][] = [];
  /** By goal: 1 once its reward was taken. */
  arenaReachList: readonly number[] = [];
  arenaWeekReachList: readonly number[] = [];
  private medal = 0;
  /** When the player's place was last told directly, in server seconds. */
  private _placeTold = 0;

  protected override Init(): void {
    super.Init();
    this.myRank = GG.Config.ArenaConfig?.initRank ?? 0;
    this.askWhenDue(() => this.recoverTime, this.sendArenaData);
  }

  /** Purchases and the goals of the week begin anew, and nobody tells of it unasked. */
  override OnDayTimer(): void {
    if (this.arenaInfoRsp) this.sendArenaData();
  }

  sendArenaData(): void {
    this.Rpc(C2sProtocol.cs_arena_info, undefined, (info) => {
      const { rank = 0, maxrank = 0, pkcount = 0, remaintime = 0, medal } = info;
      this.arenaInfoRsp = info;
      this._setCount(pkcount);
      this.recoverTime = remaintime && GameServer.serverTime + remaintime;
      this.myRank = rank;
      this._placeTold = GameServer.serverTime - serverClock.greatestLead;
      this.maxRank = maxrank;
      this.arenaReachList = info.rewardvis ?? [];
      this.arenaWeekReachList = info.rewardstate ?? [];
      this.arenTotalCount = info.weekpkcount ?? 0;
      if (medal) this.medal = medal;
      GG.MessageCenter.dispatch(MessageDef.ARENA_INFO_DATA, info);
    });
  }

  /**
   * Challenges whoever is shown at the place. Where that was refused the reply is empty, since a challenge counts for the
   * week: then somebody else may stand there by now.
   */
  sendArenaChallenge(rank: number): void {
    this.Rpc(C2sProtocol.cs_arena_pk, { rank }, (reply) => {
      if (!reply?.weekpkcount && reply?.pkcount === undefined) {
        this.sendArenaData();
        return;
      }
      this._setCount(reply.pkcount ?? 0);
      this.arenTotalCount = reply.weekpkcount ?? 0;
      GG.MessageCenter.dispatch(MessageDef.AREAN_COUNTINFO, this.surpPKCount);
    });
  }

  /** A refusal leaves the counts as they were. */
  sendArenaBuyCount(): void {
    this.Rpc(C2sProtocol.cs_buy_pk, undefined, (reply) => {
      if (reply?.ret) {
        this._setCount(reply.pkcount ?? 0);
        if (this.arenaInfoRsp) this.arenaInfoRsp.buycount = reply.buycount;
      }
      GG.MessageCenter.dispatch(MessageDef.ARENA_BUY_RESULT, reply);
    });
  }

  /** Whoever has lost his place meanwhile learns it from here. */
  sendArenaRecord(): void {
    this.Rpc(C2sProtocol.cs_arena_getrecord, undefined, (reply) => {
      if (!reply?.record) return;
      this.arenaRecords = reply.record;
      const { time = 0, rank = 0 } = reply.record.at(-1) ?? {};
      if (rank && time >= this._placeTold) this.myRank = rank;
      GG.MessageCenter.dispatch(MessageDef.ARENA_RECORD, reply.record);
    });
  }

  sendArenaRank(): void {
    this.Rpc(C2sProtocol.cs_arena_rank, undefined, (reply) => {
      if (!reply) return;
      this.arenaRankList = reply.ranklist ?? [];
      GG.MessageCenter.dispatch(MessageDef.COMMON_RANK_UPDATE);
    });
  }

  /** Takes the reward of a goal (`ArenaGoal`). A refusal names none that were taken. */
  sendAreanReachReward(id: number, rewardtype: number = ArenaGoal.Place): void {
    this.Rpc(C2sProtocol.cs_arena_maxrank_get_reward, { rewardtype, id }, (reply) => {
      if (!reply?.rewardvis) return;
      const { rewardvis } = reply;
      if (rewardtype === ArenaGoal.Place) this.arenaReachList = rewardvis;
      else this.arenaWeekReachList = rewardvis;
      GG.MessageCenter.dispatch(MessageDef.ARENA_REACHREWARD);
    });
  }

  /** Takes what the last battle gave. */
  sendGetRewards(): void {
    this.Rpc(C2sProtocol.cs_arena_get_reward);
  }

  getArenaInfoRsp(): Sproto['cs_arena_info_response'] | undefined {
    return this.arenaInfoRsp;
  }

  getMyRank(): number {
    return this.myRank;
  }

  getMaxRank(): number {
    return this.maxRank;
  }

  getPKSurpCount(): number {
    return this.surpPKCount;
  }

  /** Challenges a day. */
  getPKCount(): number {
    return GG.Config.ArenaConfig?.normalPKCount ?? 0;
  }

  /** What some more cost, and how many those are. */
  getPKCountBuy(): number {
    return GG.Config.ArenaConfig?.pkCountPrice ?? 0;
  }

  getAddPKCount(): number {
    return GG.Config.ArenaConfig?.buyPKCount ?? 0;
  }

  getVipBuyCount(): number {
    return GG.Config.ArenaVipConfig?.[GG.actorModel.vipLv]?.maxBuyTime ?? 0;
  }

  /** Those whom the arena's page shows. */
  GetChallengeList(): Sproto['arena_target_data'][] {
    return [...(this.arenaInfoRsp?.targets ?? [])];
  }

  /** What the place is worth each day. */
  getRankRewards(place: number): readonly Cost[] | undefined {
    return bandsAround(place, GG.Config.ArenaRankRewardConfig).own?.rankReward;
  }

  GetMyRewards(place: number, table: Table<RankBand> | undefined): readonly Cost[] {
    return bandsAround(place, table).own?.rankReward ?? [];
  }

  /** The key of the band that holds the place, or one more than there are. */
  GetCurRanktRewIndex(place: number, table: Table<RankBand> | undefined): number {
    return bandIndex(place, table);
  }

  /** Whoever never had a place has reached none. */
  isPlaceReached(rank: number): boolean {
    return this.maxRank > 0 && this.maxRank <= rank;
  }

  /** Whether the reward of a place that was reached waits. */
  IsReachReward(): boolean {
    const goals = rowsOf(GG.Config.ArenaRankTargetConfig);
    return goals.some(({ id, rank }) => this.isPlaceReached(rank) && !this.arenaReachList[id - 1]);
  }

  /** The same for the challenges of this week. */
  IsWeekReachReward(): boolean {
    const goals = rowsOf(GG.Config.ArenaMarkTargetConfig);
    return goals.some(({ id, mark }) => this.arenTotalCount >= mark && !this.arenaWeekReachList[id - 1]);
  }

  getMedal(): number {
    return this.medal;
  }

  setMedal(amount: number): void {
    this.medal = amount;
    GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_ZHANGONG);
  }

  /** The reply is kept as the page's state, so it says the same. */
  private _setCount(count: number): void {
    this.surpPKCount = count;
    if (this.arenaInfoRsp) this.arenaInfoRsp.pkcount = count;
  }
}
