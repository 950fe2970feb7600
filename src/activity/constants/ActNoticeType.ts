/** Timed events by the number of their notice. */
export enum ActNoticeType {
  worldBoss = 4,
  guardDou = 10,
}
