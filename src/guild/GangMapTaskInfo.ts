import type { Sproto } from '../net/schema';

/** How far the player has come with one task of the guild's map. */
export class GangMapTaskInfo {
  mTaskId = 0;
  mCount = 0;
  /** How often he began it anew. */
  mResetCount = 0;
  /** He has taken its reward. */
  mRewardStatus = false;

  UpdateInfo({ id = 0, count = 0, recount = 0, rewardStatus = false }: Sproto['task_info']): void {
    this.mTaskId = id;
    this.mCount = count;
    this.mResetCount = recount;
    this.mRewardStatus = rewardStatus;
  }
}
