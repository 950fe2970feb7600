/*
 * Gathers the features of generals into one list and adds the roster itself: cards become
 * generals, room is bought, and a player who enters is told whom he owns and who stands where. The
 * roster also fills an account for the `veteran` command, with owned generals first and then the
 * formation and assistants picked from the strongest.
 */
import { kinds, lastStar } from '../../../sample/generals/list';
import { petBiographyConfig, petbaseConfig } from '../../../sample/tables/generals';
import { ItemConfig } from '../../../sample/tables/items';
import { ItemType } from '../../../src/items/constants/itemKinds';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { kindOf } from '../../goods/bag';
import { canPay, item, pay } from '../../goods/trade';
import { amountOf } from '../actor';
import { tellStrength } from '../strength';
import { addGeneral, army, remember, roomOf } from './army';
import { collection } from './collection';
import { fame } from './fame';
import { famousGenerals } from './famousGenerals';
import { formation } from './formation';
import { gems } from './gems';
import { growth, training } from './growth';
import { jointSkills } from './pairs';
import { stars } from './stars';
import { transform } from './transform';

const { costSize = [] } = petbaseConfig;

/**
 * Turns a card into a general. Clients ask for it at each change of a pile of cards, so the last one may be used up
 * already.
 */
function playCard(player: Player, id: number): boolean {
  const { relationid: petid = 0 } = ItemConfig[id] ?? {};
  // A late or unsuitable request is answered with false instead of a refusal, so the player sees
  // no error for a card that is already used up.
  if (kindOf(id) !== ItemType.HERO_ITEM || !petBiographyConfig[petid] || !canPay(player, [item(id)])) return false;
  // Checked before paying, so a full roster doesn't cost the card.
  if (army(player).owned.length >= roomOf(player)) player.refuse('武将数量已达上限');
  pay(player, [item(id)]);
  addGeneral(player, petid);
  tellStrength(player);
  return true;
}

/** The player's generals, and room for more. */
const roster: Feature = {
  requests: {
    cs_pet_active: (player, { id = 0 }) => ({ ret: playCard(player, id) }),
    cs_pet_hero_add_bag(player, { count = 0 }) {
      pay(player, costSize, count);
      army(player).rows += count;
      return { ret: true, petMaxCount: roomOf(player) };
    },
  },

  /** Everybody once, at different levels and stars; the common ones several times, to be used up. */
  veteran(player) {
    const own = army(player);
    // More generals than kinds means that this has run already; a second run would add everybody
    // again.
    if (own.owned.length > kinds.length) return;
    own.rows = 10;
    kinds.forEach(({ id, quality }, index) => {
      // Spreads the levels over 1 to 60: index 5 gives 1 + 65 % 60 = 6.
      const level = 1 + ((index * 13) % 60);
      const general = addGeneral(player, id);
      // In each seven, the first four keep their star and the others gain 1, 2 and 3, up to the
      // last star of their quality.
      const star = Math.min(lastStar(quality), general.star + Math.max(0, (index % 7) - 3));
      // One stage for each ten levels passed: level 10 has 0 steps, level 11 has 1, level 60 has
      // 5.
      Object.assign(general, { level, star, steps: Math.floor((level - 1) / 10), lock: index % 9 === 4 });
      // The star was changed after he was added, so he is noted again.
      remember(player, general);
      // Quality 3 brings two more copies, quality 5 or above none.
      for (let copy = quality; copy < 5; copy++) addGeneral(player, id);
    });
    // Sorts a copy, since `sort` would otherwise reorder the player's own list.
    const sorted = [...own.owned].sort((one, other) => other.star - one.star || other.level - one.level);
    const best = sorted.map(({ dbid }) => dbid);
    // One place is left to be filled.
    own.line = best.slice(0, 5);
    // Takes the four after the formation, so nobody is in both.
    own.assistants = [...best.slice(5, 9), 0];
  },

  enter(player) {
    const { owned, line, assistants } = army(player);
    const exp = amountOf(player, training);
    const petMaxCount = roomOf(player);
    player.push('sc_pet_init', { list: owned, outbound: line, fatelist: assistants, petMaxCount, exp });
  },
};

export const generals: readonly Feature[] = [
  roster,
  growth,
  formation,
  stars,
  gems,
  collection,
  jointSkills,
  transform,
  fame,
  famousGenerals,
];
