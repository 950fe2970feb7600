/** Kinds of daily play, by the number that tables give them. */
export enum DailyType {
  LimitActivity = 0,
  Vitality = 1,
  FindResource = 2,
  AddActivity = 3,
  Stronger = 4,
}
