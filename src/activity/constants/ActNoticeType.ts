/** Timed events by the number of their notice. */
export enum ActNoticeType {
  vlws = 1,
  question = 2,
  dinner = 3,
  worldBoss = 4,
  tjBox = 5,
  jzzy = 6,
  guildDL = 7,
  guildBoss = 8,
  escort = 9,
  guardDou = 10,
  bgmz = 11,
  guildWar = 12,
  wszb = 13,
  lmgh = 14,
  txwh = 15,
  nmrq = 16,
}
