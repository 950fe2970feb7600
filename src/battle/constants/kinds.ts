/** Kind of an action that is played again for someone else. */
export enum SCFightType {
  Steady = 0,
  Run = 1,
  Attack = 2,
  Skill = 3,
  Taunt = 4,
  Joint = 5,
}

/** The four maps on which things live. */
export enum SceneViewType {
  None = 0,
  Hang = 1,
  City = 2,
  Fight = 3,
  Activity = 4,
}

/** What a monster does next; each value is the upper bound of its share of a roll from 0 to 99. */
export enum MonsterRandomAction {
  Think = 30,
  Move = 50,
  Attack = 75,
  Skill = 100,
}

export enum BossRandomAction {
  Think = 15,
  Move = 30,
  Attack = 65,
  Skill = 100,
}

/** How far the first battle of a new player has come. */
export enum FightGuideLv {
  Start = 0,
  Story = 1,
  Fight = 2,
  Done = 3,
}
