import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import type { Sproto } from '../net/schema';

/** The rank arena. */
export class Arena extends BaseSystem {
  /** Absent until the server has told; `pkcount` are the fights that are left. */
  arenaInfoRsp: Sproto['cs_arena_info_response'] | undefined;
  /** The player's best place ever, and how often he fought this week. */
  maxRank = 0;
  arenTotalCount = 0;
  /** By goal: 1 once its reward was taken. */
  arenaReachList: readonly number[] = [];
  arenaWeekReachList: readonly number[] = [];
  /** The ladder's state; `gong` are the points that its shop takes. */
  zhanBaBaseInfo: Sproto['sc_arenaking_info_request'] | undefined;
  wszbIsOpen = false;
  /** The best players, as they were told last. */
  arenaRankList: readonly Sproto['arena_rank_data'][] = [];
  private _medal = 0;

  /** Takes what the last battle gave. */
  sendGetRewards(): void {
    this.Rpc(C2sProtocol.cs_arena_get_reward);
  }

  sendArenaData(): void {
    this.Rpc(C2sProtocol.cs_arena_info);
  }

  sendArenaRank(): void {
    this.Rpc(C2sProtocol.cs_arena_rank, undefined, ({ ranklist = [] }) => {
      this.arenaRankList = ranklist;
      GG.MessageCenter.dispatch(MessageDef.COMMON_RANK_UPDATE);
    });
  }

  /** The season's ladder. */
  sendGetZhengBa(): void {
    this.Rpc(C2sProtocol.cs_arenaking_info);
  }

  getArenaInfoRsp(): Sproto['cs_arena_info_response'] | undefined {
    return this.arenaInfoRsp;
  }

  /** Whether the reward of a place that was reached waits. */
  IsReachReward(): boolean {
    const goals = rowsOf(GG.Config.ArenaRankTargetConfig);
    return goals.some(({ id, rank }) => this.maxRank <= rank && !this.arenaReachList[id - 1]);
  }

  /** The same for the fights of this week. */
  IsWeekReachReward(): boolean {
    const goals = rowsOf(GG.Config.ArenaMarkTargetConfig);
    return goals.some(({ id, mark }) => this.arenTotalCount >= mark && !this.arenaWeekReachList[id - 1]);
  }

  /** Whether the season's ladder is open. */
  CheckWSZBOpen(): boolean {
    return this.wszbIsOpen;
  }

  /** Matches left there today. */
  getWSZBSurpCount(): number {
    if (!this.wszbIsOpen || !this.zhanBaBaseInfo) return 0;
    const { matchnum = 0, buynum = 0 } = this.zhanBaBaseInfo;
    return (GG.Config.OverlordBaseConfig?.quantity ?? 0) - matchnum + buynum;
  }

  getMedal(): number {
    return this._medal;
  }

  setMedal(amount: number): void {
    this._medal = amount;
    GG.MessageCenter.dispatch(MessageDef.ZHENG_BA_ZHANGONG);
  }
}
