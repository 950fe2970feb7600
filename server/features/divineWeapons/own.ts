/*
 * Keeps the grown weapons of a player and turns a stored one into attributes. Weapons are looked
 * up by the id of the general, and one that has never grown has no entry. The requests work on
 * these records, while the attributes are computed anew from them at each call.
 */
import { skillsByStar } from '../../../sample/divineWeapons';
import { AttrPowerConfig } from '../../../sample/tables/attributes';
import * as tables from '../../../sample/tables/divineWeapons';
import { petBiographyConfig } from '../../../sample/tables/generals';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import type { ElementGrowth, Progress } from '../../../src/general_gear/divine_weapon/weaponRules';
import * as rules from '../../../src/general_gear/divine_weapon/weaponRules';
import { sum } from '../../../src/shared/growth/attributeSums';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

export interface Element extends ElementGrowth {
  /**
   * exps holds the materials fed at this level, by grade, and starts again from zeros after a
   * breakthrough.
   */
  SD: { level: number; exps: number[] };
}

/** The divine weapon of a kind of general. */
export interface Weapon {
  readonly quality: number;
  XL: Progress;
  SX: Progress;
  readonly elements: readonly Element[];
  aptitudes: readonly Attribute[];
  /** By how much the aptitudes would change. */
  changes: readonly Attribute[];
}

/**
 * The order of growMin fixes the order of aptitudes and changes, which are matched by position.
 */
const types = tables.generalWeaponBaseConfig.growMin.map(({ type }) => type);
export const unchanged = (): Attribute[] => types.map((type) => ({ type, value: 0 }));

export const newWeapon = (id: number): Weapon => ({
  quality: petBiographyConfig[id]?.quality ?? 0,
  XL: { level: 0, exp: 0 },
  SX: { level: 0, exp: 0 },
  elements: [1, 2, 3, 4, 5].map((Pos) => ({ Pos, QH: { level: 0 }, SD: { level: 0, exps: [0, 0, 0] } })),
  aptitudes: types.map((type) => ({ type, value: 10 })),
  changes: unchanged(),
});

/** By kind of general: the weapons that have grown. */
export const divineWeapons = slice('divineWeapons', (): Record<number, Weapon> => ({}));

/** What a general of the kind gains, also by its skill. */
export function attributesOfDivineWeapon(actor: Actor, id: number): Attribute[] {
  const weapon = divineWeapons({ actor })[id];
  // A weapon that has never grown gives nothing, although a new one starts with aptitudes of 10.
  if (!weapon) return [];
  const all = rules.attributesOfWeapon(tables, weapon);
  const rates = rules.ratesOfAptitudes(tables, AttrPowerConfig, weapon);
  const skill = rules.starRow(tables, weapon)?.skill;
  const ofSkill = skillsByStar.find((one) => one.id === skill)?.gives ?? [];
  // The bonuses are rates applied to the weapon's own attributes; those of the skill are added
  // beside them and not raised.
  return sum(all, rules.bonuses(AttrPowerConfig, rates, all), ofSkill);
}
