import { pairs } from '../../../sample/generals/bonds';
import { PetCombinationUpgradeConfig, petbaseConfig } from '../../../sample/tables/generals';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { levelOf } from '../character';
import { army } from './army';

const levels = petbaseConfig.unlocklv ?? [];

/** Skills of two: those that are awake, and which of them is in each slot. Everybody begins with the first one. */
const skills = slice('jointSkills', () => ({
  awake: [pairs[0]!.skill],
  slots: levels.map((_, place) => (place === 0 ? pairs[0]!.skill : 0)),
}));

type Owner = Pick<Player, 'actor'>;

const generalsOf = (skill: number) => pairs.find((pair) => pair.skill === skill)?.generals ?? [];

/** It follows the lesser of both generals, at their best. */
function levelOfSkill(player: Owner, skill: number): number {
  const { known } = army(player);
  const star = Math.min(...generalsOf(skill).map((kind) => known[kind]?.star ?? 0));
  const rows = PetCombinationUpgradeConfig[skill] ?? [];
  return Math.max(1, rows.filter((row) => (row.star ?? 0) <= star).length);
}

const listOf = (player: Owner) => skills(player).awake.map((id) => ({ id, star: levelOfSkill(player, id) }));
/** The skill in each slot; 0 for none. */
export const slotsOf = (player: Owner) =>
  skills(player).slots.map((id, place) => ({ pos: place + 1, id, star: id ? levelOfSkill(player, id) : 0 }));

/** After a general of a pair has gained a star. */
export function tellPairs(player: Player): void {
  player.push('sc_pet_init_combine_skill', { combineList: listOf(player), outbound: slotsOf(player) });
}

/** Those that can be used in battles. */
export const jointSkillsOf = (actor: Actor): number[] => skills({ actor }).slots.filter(Boolean);

/** Skills that two generals use together. */
export const jointSkills: Feature = {
  requests: {
    cs_pet_combine_skill_up_level(player, { id = 0 }) {
      const own = skills(player);
      const needed = generalsOf(id);
      const hadAll = needed.length > 0 && needed.every((kind) => army(player).known[kind]);
      if (!hadAll || own.awake.includes(id)) player.refuse('集齐组合武将才能觉醒');
      // At the front, since clients put the first of the list into a free slot.
      own.awake.unshift(id);
      player.push('sc_pet_combine_skill_upate', { combineList: listOf(player) });
    },
    cs_pet_combine_skill_outbound(player, { id = 0, pos = 0 }) {
      const own = skills(player);
      if (!own.awake.includes(id)) player.refuse('组合技尚未觉醒');
      if ((levels[pos - 1] ?? Infinity) > levelOf(player.actor)) player.refuse('未开启');
      own.slots = own.slots.map((skill, place) => (place === pos - 1 ? id : skill === id ? 0 : skill));
      player.push('sc_pet_outbound_combine_skill', { outbound: slotsOf(player) });
      return { ret: true };
    },
  },

  enter: tellPairs,

  veteran(player) {
    const own = skills(player);
    own.awake = pairs.slice(0, 4).map(({ skill }) => skill);
    own.slots = levels.map((_, place) => own.awake[place] ?? 0);
  },
};
