/** Whom a part of a trigger reaches. */
export enum FightWindRange {
  Self = 0,
  Enemy = 1,
  Global = 2,
  Teamer = 3,
}

/** What a part of a trigger does. */
export enum FightTriggerType {
  None = 0,
  BeatBack = 1,
  Floating = 2,
  PlaySpeed = 3,
  Advance = 4,
  BlackScreen = 5,
  Hurt = 6,
  Gravitation = 7,
  FlopDown = 8,
  Shaking = 9,
  Buff = 10,
}

/** Where the effect of an action appears, and whose it is. */
export enum FightActionEffectType {
  Self = 0,
  ToHit = 1,
  Hit = 2,
  Vitro = 3,
  Joint = 4,
  VitroSend = 5,
  God = 6,
  SelfVitro = 7,
  Throw = 8,
  SoulEvo = 9,
}

/** Whether a reaction is one for all or goes by the attacker's god weapon. */
export enum FightToTriggerType {
  None = 0,
  God = 1,
}

export enum EmitterType {
  None = 0,
  Shot = 1,
  Parabolic = 2,
  Rockfall = 3,
  Potshot = 4,
}

export enum EmitterSendType {
  None = 0,
  Uniform = 1,
  Accelerate = 2,
  Deceleration = 3,
}

/** What a client reports of a thing. Above Attack are reactions to hits. */
export enum EntityAction {
  Wait = 0,
  Move = 1,
  Attack = 2,
  BeatBack = 3,
  Floating = 4,
  Beating = 5,
  Advance = 6,
}

/** How a battle stands. */
export enum FightResultType {
  None = 0,
  Story = 1,
  Fighting = 2,
  Fail = 3,
  Win = 4,
}

/** The `style` of a skill. */
export enum FightSkillType {
  None = 0,
  Nor = 1,
  Big = 2,
  Joint = 3,
  Sprint = 4,
  DUNSHU_SKILL = 5,
  HOLYSWORD_SKILL = 7,
  BAGUA_SKILL = 8,
  CHOP_SKILL = 9,
}

/** Kind of a damage, and of the number that rises for it. */
export enum FightHurtType {
  Normal = 0,
  Cri = 1,
  Miss = 2,
  SecSkill = 3,
  BrokenArmor = 4,
  MultiHurt = 5,
  ExHurt = 6,
  Blood = 7,
  Reblood = 8,
  Thorns = 9,
  Relive = 10,
  BuffHurt = 11,
  Fatal = 12,
  Fire = 13,
  Ice = 14,
  Electric = 15,
  Burst = 16,
  Poison = 17,
  BearHurt = 18,
  BuffTwice = 19,
}
