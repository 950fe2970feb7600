/** Kinds of what the list of recharges offers; the higher ones stand first. */
export enum PayItemType {
  Ingots = 1,
  LifelongCard = 2,
  MonthCard = 3,
  /** Only while the activity that belongs to it runs. */
  Activity = 6,
}
