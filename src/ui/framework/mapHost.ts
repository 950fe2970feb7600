/** Kind of map that is shown behind the windows. */
export enum GameMapChildType {
  None = 0,
  /** The idle field. */
  Hang = 1,
  Fight = 2,
  /** The city's menu screen. */
  MainCity = 3,
  /** The city in which players walk. */
  City = 4,
  Activity = 5,
}

/** The game scene as the windows know it; it lies above this folder and hands itself in. */
export interface MapHost {
  /** Puts the map on the stage, or takes it off while a full window covers it. */
  setActive(isActive: boolean): void;
  getCurMap(): GameMapChildType;
}

let host: MapHost = { setActive: () => {}, getCurMap: () => GameMapChildType.None };

export function setMapHost(next: MapHost): void {
  host = next;
}

export function mapHost(): MapHost {
  return host;
}
