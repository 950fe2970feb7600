/** Rewards of the adventure log: for the number of finished tasks, and for recharging. */
export enum ADRewardType {
  None = 0,
  LEVEL = 1,
  Pay = 2,
}

/** The same of the dragon's treasure. */
export enum DTRewardType {
  None = 0,
  Awaken = 1,
  Pay = 2,
}

/** What became of a task of the adventure log. */
export enum ADFinishType {
  NotFinish = 1,
  /** Its reward waits. */
  Finish = 2,
  HasGet = 3,
}
/** The same of the dragon's treasure. */
export const DTFinishType = ADFinishType;
