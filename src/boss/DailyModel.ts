import { rowsOf } from '../config/tables';
import { BitUtil } from '../core/helpers/BitUtil';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

/** Where the player stands in his daily play. */
export class DailyBaseInfo {
  /** The medal, and the experience for its next level. */
  mLevel = 0;
  mExp = 0;
  /** Today's points, and a bit for each box that was taken for them. */
  mCurActive = 0;
  mActiveReward = 0;
}

export interface DailyTaskInfo {
  mTaskId: number;
  /** How often it was done today, and how often its reward was taken. */
  mCount: number;
  getCount: number;
}

/** Daily tasks and the medals for them. */
export class DailyModel extends BaseSystem {
  /** Whether the bounty tasks still remind of the first recharge; until the next start of the client. */
  HaveTip = true;
  readonly baseInfo = new DailyBaseInfo();
  mTaskList: readonly DailyTaskInfo[] = [];

  CanMedalUpgrade(): boolean {
    const next = GG.Config.DailyAttrsConfig?.[this.baseInfo.mLevel + 1];
    return next !== undefined && this.baseInfo.mExp >= next.proexp;
  }

  /** Whether there are enough points for a box that was not taken. */
  HasBoxReward(): boolean {
    const { mCurActive, mActiveReward } = this.baseInfo;
    return rowsOf(GG.Config.DailyActiveConfig).some(
      ({ id, target }) => mCurActive >= target && !BitUtil.Has(mActiveReward, id),
    );
  }

  /** Whether a task was done as often as it counts, and its reward waits. */
  TaskCanGetRewardRp(): boolean {
    return this.mTaskList.some(({ mTaskId, mCount, getCount }) => {
      const row = GG.Config.DailyProgressConfig?.[mTaskId];
      return Boolean(row?.exp) && !getCount && mCount >= row!.maxtimes;
    });
  }
}
