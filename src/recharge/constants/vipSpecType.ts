/** What privileges make better. */
export enum vipSpecType {
  /** Quick sweeps cost less, and there are more of them. */
  addTime = 1,
  /** Idle income. */
  offineReward = 2,
}
