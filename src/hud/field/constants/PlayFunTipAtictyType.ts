/** The activities of which the field tells. */
export enum PlayFunTipAtictyType {
  ANSWER = 0,
  TEAM = 1,
  DINNER = 2,
  CHANGBANGPO = 3,
  WORLDBOSS = 5,
}
