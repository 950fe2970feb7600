/** The stages of start-up. */
export enum CDNType {
  /** The catalogue of resources. */
  RES_JSON = 1,
  /** The theme. */
  THM_JS = 2,
  /** The group "preload". */
  GAME_RES = 3,
  /** From the sign-in until the first map stands. */
  SC_ENTER_GAME = 4,
  /** The archives that describe the assets. */
  GAME_RES_ZIP = 5,
  /** The group "preloadnext". */
  GAME_RES_NEXT = 6,
  /** The archives of the tables. */
  GAME_RES_ZIP_MAIN = 7,
  /** What the first fight needs. */
  GAME_RES_FIGHT = 8,
}

/** Told when a stage of start-up begins and ends: the place to hook up a measurement of loading times. */
export class ResCDNUpTime {
  static SubmitCDN(_stage: CDNType, _isEnd = false): void {}
}
