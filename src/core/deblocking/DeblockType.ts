/** What a condition tests; there is no kind 9. */
export enum DeblockType {
  /** The stage of the campaign. */
  Point = 1,
  Level = 2,
  VIP = 3,
  OpenDay = 4,
  LoginDay = 5,
  /** Being in a guild. */
  Union = 6,
  /** The highest single recharge. */
  FirstRecharge = 7,
  /** A weekday on or after an open day, which is the rule's first condition. */
  OpenWeek = 8,
  DunShu = 10,
  Nobli = 11,
  NewDunShu = 12,
  /** The highest floor ever cleared in the book tower. */
  BookTower = 13,
  ShaChangYanWu = 14,
  /** The number of professions opened. */
  OpenJob = 15,
}
