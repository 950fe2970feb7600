/** What a thing is doing. */
export enum FightActionType {
  None = 0,
  Steady = 1,
  Run = 2,
  Sprint = 3,
  Jump = 4,
  Attack = 5,
  Joint = 6,
  Throw = 7,
  SoulEvo = 8,
  Beating = 9,
  Floating = 10,
  Vertigo = 11,
  Dea = 12,
  Taunt = 13,
  Abnormal = 14,
  GetUp = 15,
  Succ = 16,
  Fail = 17,
}

/** How a thing takes hits. Where several apply, the highest wins. */
export enum FightActionState {
  None = 0,
  /** Reacts to every hit. */
  Normal = 1,
  /** Reacts only to an attacker that breaks armour. */
  Dam = 2,
  /** Breaks armour. */
  Broken = 3,
  /** Never reacts. */
  SuperDam = 4,
  /** Is no target at all. */
  Invincible = 5,
}

export enum FightActionPriority {
  Normal = 0,
  A = 1,
  S = 2,
  SSS = 3,
}

/** A locked action gives way only to a higher one. */
export enum ActionPlayPriority {
  Normal = 0,
  Senior = 1,
  Ultimate = 2,
}

export enum FightPlayerDirection {
  None = 0,
  Left = 1,
  Right = 2,
  Up = 3,
  Down = 4,
}

/** Where a thing sits that follows another one. */
export enum FightActionFollowSite {
  None = 0,
  Name = 1,
  ToHit = 2,
}

/** Control states that buffs bring. */
export enum FightSpecialState {
  None = 0,
  Silent = 1,
  Confusion = 2,
  Frighten = 3,
  Seal = 4,
}

/** Keys under which every avatar has the actions that all of them need. */
export const ActionKey = {
  Steady: 'steady',
  Run: 'run',
  SteadyRide: 'rideSteady',
  RunRide: 'rideRun',
  AttackNormal: 'attack1_1',
  Death: 'death',
  Beating: 'beating',
  Floating1: 'floating1',
  Floating2: 'floating2',
  Taunt: 'taunt',
  Succ: 'victory',
  Failed: 'fail',
  GetUp: 'getup',
  Joint: 'joint',
  Throw: 'throw',
  Sprint: 'sprint',
  SoulEvo: 'bianshen',
} as const;
