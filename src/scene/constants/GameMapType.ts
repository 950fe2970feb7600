/** What the screen shows behind the windows. */
export enum GameMapType {
  None = 0,
  /** The idle field, or a battle or an activity map while there is one. */
  Fight = 1,
  /** The main city as a screen of panels. */
  MainCity = 2,
  /** The main city to walk in. */
  City = 3,
}

/** What makes the screen show something else. */
export enum GameMapFromType {
  None = 0,
  EnterFight = 1,
  ExitFight = 2,
  EnterActivity = 3,
  ExitActivity = 4,
}

/** What a way into a map leads to there. */
export enum GameMapParamType {
  Npc = 0,
  /** A cell. */
  Position = 1,
  PositionPx = 2,
}

export interface GameMapParam {
  type: GameMapParamType;
  /** For `Npc` the NPC's id. */
  param: number;
  /** Talks to the NPC on arrival. */
  auto?: boolean;
}
