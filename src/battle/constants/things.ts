/** What kind of thing stands on a map. Tells which class plays it, and which taps win: the higher, the earlier. */
export enum ThingType {
  None = 0,
  BoxCity = 1,
  Collection = 2,
  Npc = 3,
  PlayerCityMax = 4,
  ActivityEntity = 5,
  PlayerActivity = 6,
  PlayerCity = 7,
  General = 8,
  Monster = 9,
  Boss = 10,
  Effect = 11,
  Buff = 12,
  Sundries = 13,
  Item = 14,
  Statues = 15,
  Player = 16,
  Element = 17,
  Buiding = 18,
}

export enum ThingCamp {
  Neutral = 0,
  Blue = 1,
  Red = 2,
  Yellow = 3,
}

/** How a thing is drawn. */
export enum ThingAvatarType {
  Dragonbones = 0,
  Dynamics = 1,
  Statics = 2,
  Icon = 3,
}

/** Attack type of a fighter: power beats skill, skill beats speed, speed beats power. */
export enum AttType {
  None = 0,
  Power = 1,
  Skill = 2,
  Speed = 3,
  Apolar = 4,
}

/** Index into the attributes of an entity. */
export enum AttributeType {
  atHP = 0,
  atMaxHP = 1,
  atAttack = 2,
  atDef = 3,
  atMoveSpeed = 4,
  atSpeed = 5,
}

/** Index into the list of what a role shows. */
export enum RoleShowType {
  Ride = 0,
  Wing = 1,
  Fairy = 2,
  GodWeapon = 3,
  Fashion = 4,
  Title = 5,
  Halo = 6,
  Guard = 7,
  God = 8,
  SkinRef = 9,
  Formation = 10,
}

/** Element of a god weapon. */
export enum FightGodWeapon {
  None = 0,
  Ice = 1,
  Fire = 2,
  Thunder = 3,
  Burst = 4,
  Poison = 5,
}

/** How far the death of a fighter has come. */
export enum DeaType {
  None = 0,
  /** Marked to die when its action ends. */
  Will = 1,
  Movie = 2,
  /** Fades out. */
  Tween = 3,
  Leave = 4,
}

/** How a thing leaves its map. */
export enum FightDelType {
  Del = 0,
  Dea = 1,
  Tween = 2,
  /** By an animation of its own. */
  Special = 3,
}

/** State of a player on an activity map. */
export enum SCActivityMapPlayerStatus {
  None = 0,
  Free = 1,
  Fightting = 2,
  Dea = 3,
}
