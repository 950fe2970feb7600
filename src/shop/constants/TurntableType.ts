/**
 * Tells the two turntables apart by number, with 0 for neither.
 */
export enum TurntableType {
  None = 0,
  LuckTB = 1,
  SeniorTB = 2,
}
