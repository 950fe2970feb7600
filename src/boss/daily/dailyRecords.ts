import type { Sproto } from '../../net/schema';

/** Where the player stands in his daily play. */
export class DailyBaseInfo {
  /** The medal, and the experience for its next level. */
  mLevel = 0;
  mExp = 0;
  /** Today's points, and a bit for each box that was taken for them: box 3 has bit 3. */
  mCurActive = 0;
  mActiveReward = 0;
  /** Missed tasks of yesterday can be made up for. */
  mFindFlag = false;

  UpdateInfo({ lv = 0, exp = 0, active = 0, activeReward = 0, find }: Sproto['sc_dailyTask_info_request']): void {
    this.mLevel = lv;
    this.mExp = exp;
    this.mCurActive = active;
    this.mActiveReward = activeReward;
    this.mFindFlag = find !== 0;
  }
}

/** A task: today's, one of yesterday, or what of it can be made up for. */
export class DailyTaskInfo {
  mTaskId = 0;
  /** How often it was done. For missed tasks: how often they were or can be made up for. */
  mCount = 0;
  /** How often its reward was taken. */
  getCount = 0;

  constructor(mTaskId = 0, mCount = 0) {
    this.mTaskId = mTaskId;
    this.mCount = mCount;
  }

  UpdateInfo({ no = 0, num = 0, count = 0 }: Sproto['dailyTask_task']): void {
    this.mTaskId = no;
    this.mCount = num;
    this.getCount = count;
  }
}

/** A target of the day beside the tasks. */
export class OtherActiveInfo {
  mCurValue = 0;
  /** What was taken for it: a bit for each reward, or anything but 0 where there is one. */
  mReward = 0;

  UpdateInfo({ num = 0, reward = 0 }: Sproto['dailyTask_target']): void {
    this.mCurValue = num;
    this.mReward = reward;
  }
}

/** Bounties: who is wanted now, and how many were caught today. */
export class MonsterInfo {
  monsterList: readonly number[] = [];
  num = 0;
  /** Server second at which the next one comes. */
  timeout = 0;
  /** Above 0 once today's reward was taken. */
  reward = 0;

  UpdateInfo({ monsterList = [], num = 0, time = 0, reward = 0 }: Sproto['dailyTask_monster']): void {
    this.monsterList = monsterList;
    this.num = num;
    this.timeout = time;
    this.reward = reward;
  }
}
