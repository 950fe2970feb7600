import { pairs } from '../../../sample/generals/bonds';
import { PetCombinationConfig, PetCombinationUpgradeConfig, petbaseConfig } from '../../../sample/tables/generals';
import { rowsOf } from '../../../src/config/tables';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { army } from './army';

/** The player's level that opens each slot. */
export const slotLevels = petbaseConfig.unlocklv ?? [];

/** Skills of two: those that are awake, and which of them is in each slot. Everybody begins with the first one. */
export const pairSkills = slice('jointSkills', () => ({
  awake: [pairs[0]!.skill],
  slots: slotLevels.map((_, place) => (place === 0 ? pairs[0]!.skill : 0)),
}));

type Owner = Pick<Player, 'actor'>;

export const generalsOf = (skill: number) => pairs.find((pair) => pair.skill === skill)?.generals ?? [];

/** It follows the lesser of both generals, at their best. */
function levelOfSkill(player: Owner, skill: number): number {
  const { known } = army(player);
  const star = Math.min(...generalsOf(skill).map((kind) => known[kind]?.star ?? 0));
  const rows = PetCombinationUpgradeConfig[skill] ?? [];
  return Math.max(1, rows.filter((row) => (row.star ?? 0) <= star).length);
}

export const listOf = (player: Owner) => pairSkills(player).awake.map((id) => ({ id, star: levelOfSkill(player, id) }));

/** The skill in each slot; 0 for none. */
export const slotsOf = (player: Owner) =>
  pairSkills(player).slots.map((id, place) => ({ pos: place + 1, id, star: id ? levelOfSkill(player, id) : 0 }));

/** Every skill that is awake makes the role stronger. */
export const attributesOfPairs = (actor: Actor): Attribute[] =>
  rowsOf(PetCombinationConfig).flatMap(({ skill = [], attr = [] }) =>
    skill.some((id) => pairSkills({ actor }).awake.includes(id)) ? attr : [],
  );
