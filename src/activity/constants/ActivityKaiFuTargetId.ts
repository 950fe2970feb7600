/** Activities of a server's first days, by their ids. */
export enum ActivityKaiFuTargetId {
  /** Purchases that get cheaper together. */
  team = 1,
  petCopy = 2,
  upLevel = 3,
  power = 4,
  show = 5,
  recharge = 6,
}
