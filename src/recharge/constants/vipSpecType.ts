/** What privileges improve. */
export enum vipSpecType {
  /** Quick sweeps cost less, and there are more of them. */
  addTime = 1,
  /** Idle income. */
  offineReward = 2,
  /** The first new errands of a day hold a good one. */
  firstDispatch = 3,
  /** Good errands are more frequent. */
  Dispatch = 4,
}
