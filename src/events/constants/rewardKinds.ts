/** Rewards of the adventure log: for the number of finished tasks, and for recharging. */
export enum ADRewardType {
  LEVEL = 1,
  Pay = 2,
}

/** The same of the dragon's treasure. */
export enum DTRewardType {
  Awaken = 1,
  Pay = 2,
}
