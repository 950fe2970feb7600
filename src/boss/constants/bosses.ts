/** Lists of bosses. */
export enum Enum_BOSSTYPE {
  field_boss = 1,
  public_boss,
  person_boss,
  vip_boss,
}

export enum FieldBossState {
  OPEN = 1,
  CLOSE,
  DEAD,
}

/** Tabs of the window of bosses. */
export enum BossType {
  PersonBoss,
  PublicBoss,
  VipBoss,
  WildBoss,
  TrainBoss,
}
