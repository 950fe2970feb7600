import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { arenaRankType, isReached } from './achievementRules';
import type { AchievementRow } from './tables';

export interface Achievement {
  achId: number;
  process: number;
  /** Above 0 when its reward was taken. */
  rewardSta: number;
  /** Whether its reward can be claimed. */
  isRed: boolean;
  /** Its row in the table, set when it is first shown. */
  taskInfo?: AchievementRow;
}

const rowOf = (type: number, id: number) => GG.Config.AchievementTaskConfig?.[type]?.[id - 1];

/** Achievements and their rewards. */
export class userAchievement extends BaseSystem {
  /** Absent until the server has told. */
  achievenData: Sproto['sc_achievement_init_request'] | undefined;
  /** By type and id. */
  readonly TaskData = this.perSignIn(new Map<number, Map<number, Achievement>>());
  /** Number of rewards that can be claimed, plus one. */
  redSum = 1;
  /** Ids of achievements whose reward can be claimed, by type. */
  readonly redSign = this.perSignIn(new Map<number, Set<number>>());

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_achievement_init, (push = {}) => this._takeAll(push));
    this.regNetMsg(S2cProtocol.sc_achievement_typeUnite_data, ({ oneTypeData = {} }) => {
      const { achType = 0, process = 0 } = oneTypeData;
      for (const one of this.TaskData.get(achType)?.values() ?? []) this._progress(achType, one, process);
      GG.MessageCenter.dispatch(MessageDef.ACHIEVEMENT_ONE);
    });
    this.regNetMsg(S2cProtocol.sc_achievement_typeDetail_data, ({ oneTypeData = {} }) => {
      const { achType = 0, datas = [] } = oneTypeData;
      for (const { achId = 0, process = 0, rewardSta = 0 } of datas) {
        const one = this._recordOf(achType, achId);
        one.rewardSta = rewardSta;
        this._progress(achType, one, process);
      }
      GG.MessageCenter.dispatch(MessageDef.ACHIEVEMENT_ONE);
    });
  }

  protected override OnSignIn(): void {
    this.redSum = 1;
  }

  hasReward(): boolean {
    return this.redSum > 0 && [...this.redSign.values()].some(({ size }) => size > 0);
  }

  /** Whether the reward for the level that all achievements give together waits. */
  hasLevelReward(): boolean {
    return this.waitingLevel() !== undefined;
  }

  /** The lowest such level whose reward waits. */
  waitingLevel(): number | undefined {
    if (!this.achievenData) return undefined;
    const { achLevel = 1, lvReward = [] } = this.achievenData;
    const levels = Object.keys(GG.Config.AchievementRewardlConfig ?? {}).map(Number);
    return levels.find((level) => level <= achLevel && !lvReward.includes(level));
  }

  /** Whether the reward of an achievement was taken. */
  CheckIsAchGetReward(type: number, id: number): boolean {
    return (this.TaskData.get(type)?.get(id)?.rewardSta ?? 0) > 0;
  }

  /** Whether a reward waits in a category. */
  GetTitleRedPointByClassName(className: string): boolean {
    return [...this.redSign].some(([type, ids]) => [...ids].some((id) => rowOf(type, id)?.class === className));
  }

  /** Takes a reward; `recType` is 1 when the player has shared his success. */
  sendReward(achId: number, achType: number, recType = 0): void {
    this.Rpc(C2sProtocol.cs_achievement_reward, { achType, achId, recType }, (reply) => {
      if (reply?.achId) this._noteClaim(reply);
    });
  }

  /** Takes the reward for a level that all achievements give together. */
  sendRewardLevel(level: number): void {
    this.Rpc(C2sProtocol.cs_achievement_level_reward, { level }, (reply) => {
      if (!reply?.lvReward) return;
      if (this.achievenData) this.achievenData.lvReward = reply.lvReward;
      GG.MessageCenter.dispatch(MessageDef.ACHIEVEMENT_REWARD);
    });
  }

  /** Asks for the progress of a type, which arrives as a push. */
  sendOneSend(achType: number): void {
    this.Rpc(C2sProtocol.cs_achievement_onetype_data, { achType });
  }

  private _takeAll(push: Sproto['sc_achievement_init_request']): void {
    this.achievenData = push;
    for (const { achType = 0, process = 0, datas = [] } of push.totalData ?? []) {
      for (const { achId = 0, process: own = 0, rewardSta = 0 } of datas) {
        const one = this._recordOf(achType, achId);
        Object.assign(one, { rewardSta, isRed: false });
        this._progress(achType, one, rowOf(achType, achId)?.type2 ? own : process);
      }
    }
    GG.MessageCenter.dispatch(MessageDef.ACHIEVEMENT_ALL);
  }

  private _noteClaim({
    achType = 0,
    achId = 0,
    rewardSta = 0,
    achLevel,
    achPoint,
  }: Sproto['cs_achievement_reward_response']): void {
    const one = this.TaskData.get(achType)?.get(achId);
    if (one) Object.assign(one, { rewardSta, isRed: false });
    this.redSign.get(achType)?.delete(achId);
    this.redSum--;
    if (this.achievenData) Object.assign(this.achievenData, { achLevel, achPoint });
    GG.MessageCenter.dispatch(MessageDef.ACHIEVEMENT_ONE);
  }

  private _recordOf(type: number, achId: number): Achievement {
    const ofType = this.TaskData.get(type) ?? new Map<number, Achievement>();
    this.TaskData.set(type, ofType);
    const one = ofType.get(achId) ?? { achId, process: 0, rewardSta: 0, isRed: false };
    ofType.set(achId, one);
    return one;
  }

  /** Marks the achievement when its reward waits from now on. */
  private _progress(type: number, one: Achievement, progress: number): void {
    one.process = type === arenaRankType && !progress ? GG.Arena.getMyRank() : progress;
    if (one.rewardSta) {
      // The reward was taken on another device, or its reply was lost.
      one.isRed = false;
      this.redSign.get(type)?.delete(one.achId);
      return;
    }
    const row = rowOf(type, one.achId);
    if (one.isRed || !row || !isReached(row, one.process)) return;
    one.isRed = true;
    const marks = this.redSign.get(type) ?? new Set<number>();
    this.redSign.set(type, marks.add(one.achId));
    this.redSum++;
  }
}
