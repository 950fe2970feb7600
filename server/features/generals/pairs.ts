/*
 * Lets a player awaken skills of two generals and put them into slots, which ownPairs.ts keeps.
 * The levels aren't stored but worked out from the generals, so the state is computed on entering
 * and after answers, and pushed only if `isNews` lets it through.
 */
import { pairs } from '../../../sample/generals/bonds';
import type { Feature } from '../../game/feature';
import { newsFilter } from '../../game/news';
import type { Player } from '../../game/Player';
import { levelOf } from '../character';
import { tellStrength } from '../strength';
import { army } from './army';
import { generalsOf, listOf, pairSkills, slotLevels, slotsOf } from './ownPairs';

const isNews = newsFilter();

/** Levels follow the generals, whatever they gain their stars by. */
function tellPairs(player: Player): void {
  const state = { combineList: listOf(player), outbound: slotsOf(player) };
  if (isNews(player, state)) player.push('sc_pet_init_combine_skill', state);
}

/** Skills that two generals use together. */
export const jointSkills: Feature = {
  requests: {
    cs_pet_combine_skill_up_level(player, { id = 0 }) {
      const own = pairSkills(player);
      const needed = generalsOf(id);
      // `every` is true for an empty list, so without the check of the length an unknown id would
      // count as complete.
      const hadAll = needed.length > 0 && needed.every((kind) => army(player).known[kind]);
      if (!hadAll || own.awake.includes(id)) player.refuse('集齐组合武将才能觉醒');
      // At the front, since clients put the first of the list into a free slot.
      own.awake.unshift(id);
      player.push('sc_pet_combine_skill_upate', { combineList: listOf(player) });
      tellStrength(player);
    },
    cs_pet_combine_skill_outbound(player, { id = 0, pos = 0 }) {
      const own = pairSkills(player);
      if (!own.awake.includes(id)) player.refuse('组合技尚未觉醒');
      // Positions start at 1. One outside the table finds no level, becomes Infinity and is
      // refused like a closed slot.
      if ((slotLevels[pos - 1] ?? Infinity) > levelOf(player.actor)) player.refuse('未开启');
      // A skill is in one slot at most: putting 4 into position 2 of [4, 7] gives [0, 4], and 7 is
      // dropped.
      own.slots = own.slots.map((skill, place) => (place === pos - 1 ? id : skill === id ? 0 : skill));
      player.push('sc_pet_outbound_combine_skill', { outbound: slotsOf(player) });
      return { ret: true };
    },
  },

  enter: tellPairs,
  answered: tellPairs,

  veteran(player) {
    const own = pairSkills(player);
    own.awake = pairs.slice(0, 4).map(({ skill }) => skill);
    // Slots beyond the awakened skills stay at 0.
    own.slots = slotLevels.map((_, place) => own.awake[place] ?? 0);
  },
};
