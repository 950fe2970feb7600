/*
 * Holds how far each growth system of a player has come and turns that into attributes, power and
 * gifts for others. The rules give the tables for each kind, and the state gives the stage, steps,
 * skills, pieces and elixirs to look up in them. Attributes are gathered from levels and skins
 * first, and titles then raise the whole. Nothing here changes the state.
 */
import { CharacterConfig } from '../../../sample/tables/equipment';
import * as growth from '../../../sample/tables/growth';
import { TitleConf } from '../../../sample/tables/titles';
import type { Table } from '../../../src/config/tables';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import { ItemType } from '../../../src/items/constants/itemKinds';
import type { Addition, GrowthBaseRow, GrowthSkillRow, StageRow } from '../../../src/role_growth/tables';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { scoreOf } from '../score';
import { attributesOfSkins, giftsOfSkins, type SkinKind, wardrobe } from '../wardrobe';

export type GrowthKind = Exclude<SkinKind, 'fashion'>;

interface GrowthRules {
  stages: Table<StageRow>;
  skills: Table<readonly GrowthSkillRow[]>;
  base: GrowthBaseRow;
  /** Items that are worn. */
  pieces: ItemType;
  /** As the table of pills numbers it. */
  pillType: number;
  /** The function that unlocks it. */
  unlock: number;
}

/** Systems that rise in stages. One that is built next gets its row here. */
export const rules: Partial<Record<GrowthKind, GrowthRules>> = {
  ride: {
    stages: growth.RideLvproConfig,
    skills: growth.RideSkillConfig,
    base: growth.RideBaseConfig,
    pieces: ItemType.RIDE,
    pillType: 1,
    unlock: DeblockingType.TYPE_9,
  },
  weapon: {
    stages: growth.WeaponGodProgressConfig,
    skills: growth.WeaponGodSkillConfig,
    base: growth.WeaponGodBaseConfig,
    pieces: ItemType.ROLEGS,
    pillType: 4,
    unlock: DeblockingType.TYPE_121,
  },
  guard: {
    stages: growth.GuardAttrsConfig,
    skills: growth.GuardSkillConfig,
    base: growth.GuardBaseConfig,
    pieces: ItemType.GUARD_EQUIP,
    pillType: 2,
    unlock: DeblockingType.TYPE_1036,
  },
  halo: {
    stages: growth.HaloAttrsConfig,
    skills: growth.HaloSkillConfig,
    base: growth.HaloBaseConfig,
    pieces: ItemType.GH_EQUIP,
    pillType: 3,
    unlock: DeblockingType.TYPE_1035,
  },
  formation: {
    stages: growth.ArrayLvproConfig,
    skills: growth.ArraySkillConfig,
    base: growth.ArrayBaseConfig,
    pieces: ItemType.ZHENFA_EQUIP,
    pillType: 5,
    unlock: DeblockingType.TYPE_1009,
  },
};

/** Titles that make a system stronger name it by this number. */
const titleKinds: Partial<Record<GrowthKind, number>> = { ride: 39, guard: 47, halo: 48, weapon: 49 };

/** How far a growth system has come. */
export interface Growth {
  /**
   * Counts from 1 and is the key into the table of stages.
   */
  stage: number;
  /** Steps within the stage. */
  progress: number;
  /** Levels and items by slot. */
  skills: number[];
  /**
   * Item ids, with 0 for an empty slot.
   */
  pieces: number[];
  elixirs: number;
}

/**
 * Only the first skill is open at the start; a skill at level 0 is still locked and gives nothing.
 * Each call makes new arrays, so the systems do not share them.
 */
const newborn = (): Growth => ({ stage: 1, progress: 0, skills: [1, 0, 0, 0], pieces: [0, 0, 0, 0], elixirs: 0 });

export const growths = slice(
  'growths',
  (): Record<GrowthKind, Growth> => ({
    ride: newborn(),
    halo: newborn(),
    guard: newborn(),
    weapon: newborn(),
    formation: newborn(),
  }),
);

/**
 * The tables name the list of skills in two ways, and a slot without a skill gives 0.
 */
export const skillOf = ({ base }: GrowthRules, slot: number): number => (base.skilllist ?? base.skillid)?.[slot] ?? 0;

export const lookOfStage = (kind: GrowthKind, stage: number): number => {
  const row = rules[kind]?.stages[stage];
  return row?.skinid ?? row?.pid ?? 0;
};

/** Whether the looks are those of a stage that the player has reached. */
export function isReached(owner: { readonly actor: Actor }, kind: GrowthKind, look: number): boolean {
  const { stage } = growths(owner)[kind];
  // At stage 3 the looks of stages 1, 2 and 3 are compared. A stage without a look yields 0, so 0
  // has to be ruled out first.
  return look > 0 && Array.from({ length: stage }, (_, before) => lookOfStage(kind, before + 1)).includes(look);
}

type Gift = readonly Attribute[] | undefined;
const times = (list: Gift, factor: number) => (list ?? []).map(({ type, value }) => ({ type, value: value * factor }));

function attributesOfLevels(kind: GrowthKind, own: Growth): Attribute[] {
  const rule = rules[kind];
  if (!rule) return [];
  const row = rule.stages[own.stage] ?? {};
  // The stage counts once, while steps and elixirs count as often as they were taken: a step worth
  // 10 gives 30 after three. Skill rows start at 0 and levels at 1, so level 0 finds no row. The
  // column names differ between the tables, hence the alternatives.
  const gifts: Gift[] = [
    row.attrpower2 ?? row.attrpowers ?? row.attrpowere,
    times(row.attrpower1 ?? row.attrpower, own.progress),
    times(rule.base.attredata, own.elixirs),
    ...own.skills.map((level, slot) => rule.skills[skillOf(rule, slot)]?.[level - 1]?.attrpower),
    ...own.pieces.map((piece) => CharacterConfig[piece]?.attrs),
  ];
  return gifts.flatMap((gift) => gift ?? []);
}

/** What titles make of a growth system's attributes. */
function withTitles(actor: Actor, kind: GrowthKind, attributes: readonly Attribute[]): Attribute[] {
  const rows = wardrobe({ actor }).titles.flatMap(({ titleid }) => TitleConf[titleid] ?? []);
  // The first check matters for a kind without a number, such as formation: a title without a type
  // would otherwise match it, as both are undefined.
  const bonuses = rows.filter(({ persanttype }) => persanttype && persanttype === titleKinds[kind]);
  const bonusOf = (wanted: number) =>
    bonuses
      .flatMap(({ attrpowerpersant = [] }) => attrpowerpersant)
      .reduce((sum, { type, value }) => (type === wanted ? sum + value : sum), 0);
  // Bonuses are in ten-thousandths and are added up before they are applied: 500 and 300 make a
  // factor of 1.08.
  return attributes.map(({ type, value }) => ({ type, value: value * (1 + bonusOf(type) / 10_000) }));
}

/** With its skins. */
function attributesOfGrowth(actor: Actor, kind: GrowthKind): Attribute[] {
  const own = growths({ actor })[kind];
  // Skins are joined before the titles apply, so their attributes are raised as well.
  return withTitles(actor, kind, [...attributesOfLevels(kind, own), ...attributesOfSkins(actor, kind)]);
}

export const powerOfGrowth = (actor: Actor, kind: GrowthKind): number => scoreOf(attributesOfGrowth(actor, kind));

export const attributesOfGrowths = (actor: Actor): Attribute[] =>
  Object.keys(growths({ actor })).flatMap((kind) => attributesOfGrowth(actor, kind as GrowthKind));

/** What souls and skins give to everybody in the field. */
export const giftsOfGrowths = (actor: Actor): Addition[] =>
  Object.entries(growths({ actor })).flatMap(([name, { stage }]) => {
    const kind = name as GrowthKind;
    // Only the row of the present stage counts, not those below it. A kind without rules still
    // passes on what its skins give.
    return [...(rules[kind]?.stages[stage]?.addition ?? []), ...giftsOfSkins(actor, kind)];
  });
