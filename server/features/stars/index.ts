/*
 * Connects the star requests to the code that gazes, raises stars and handles the souls of places,
 * and sends the player's stars on entering. Handlers unpack the request and pass on the answer,
 * while the rules and payments lie in the modules they call. What is worn and the tier of gazing
 * come from the slice in own.
 */
import { generalStars } from '../../../sample/items/stars';
import type { Feature } from '../../game/feature';
import { itemsOf, nextHandle, putItem } from '../../goods/bag';
import { refuseLocked } from '../functions';
import { countStars, gaze, jump } from './gazing';
import { decompose, gainStar, raiseLevel, recordOf, wear } from './growth';
import { ownStars, slots } from './own';
import * as souls from './souls';

const generalsStars = 1016;
const RUN = 10;

/** Stars that the places of the formation wear: gazing brings them, they grow, and souls strengthen them. */
export const stars: Feature = {
  requests: {
    cs_chiefstar_equip: wear,
    cs_chiefstar_upgrade: raiseLevel,
    cs_chiefstar_shengxing: gainStar,
    cs_chiefstar_resolve(player, { stardbidlist }) {
      decompose(player, stardbidlist);
      return { ret: true };
    },
    cs_chiefstar_stargaze(player, { tendraw }) {
      // Checked once for the whole run.
      refuseLocked(player, generalsStars);
      // Each gaze pays, draws and sets the tier for the next, so the price and the odds can change
      // within a run of ten.
      for (let count = tendraw ? RUN : 1; count; count--) gaze(player);
    },
    cs_chiefstar_tored: jump,
    cs_goldchiestar_activate: (player, { index }) => souls.activateSoul(player, index),
    cs_goldchiestar_reset_talent: (player, { index }) => souls.resetTalent(player, index),
    cs_goldchiestar_grow_up: (player, { index }) => souls.growSoul(player, index),
    cs_goldchiestar_resonance: (player, { index, starlist }) => souls.resonate(player, index, starlist),
    cs_goldchiestar_rise: (player, { index, starlist }) => souls.raiseSoul(player, index, starlist),
    cs_goldchiestar_reset_star: (player, { index }) => souls.rebirthSoul(player, index),
    cs_goldchiestar_reset_type: (player, { index }) => souls.changeKinds(player, index),
  },

  enter(player) {
    const { places, tier } = ownStars(player);
    // Empty slots are dropped by the inner flatMap, and places and slots are sent counting from 1.
    const starlist = places.flatMap((place, at) =>
      place.stars.flatMap((star, slot) => (star ? recordOf(star, at + 1, slot + 1) : [])),
    );
    player.push('sc_chiefstar_equiplist', { starlist });
    player.push('sc_goldchiestar_info', { starlist: places.flatMap(({ soul }) => soul ?? []) });
    // The same message as after a gaze, here without rewards, tells the client the present tier.
    player.push('sc_chiefstar_stargaze', { level: tier });
  },

  /** The first places wear many stars and have souls; the bag holds others, raised and plain. */
  veteran(player) {
    const own = ownStars(player);
    own.places.slice(0, 6).forEach((place, at) => {
      // Each place wears one star fewer than the one before it.
      for (let slot = 0; slot < slots - at; slot++) {
        // Place and slot both shift the choice, so neighbours differ: place 1, slot 2 takes entry
        // 7 * 3 + 3 = 24.
        const { id, quality } = generalStars[7 * ((at + slot) % 5) + ((slot + at) % 7)]!;
        const otherdatas = { starlv: Math.min(quality, slot) };
        // These stars do not come through the bag, so they need a handle of their own here, which
        // they keep when taken off.
        place.stars[slot] = { handle: nextHandle(player), id, count: 1, attrs: {}, level: 5 + slot, otherdatas };
      }
      // Just the first two places get a soul.
      if (at > 1) return;
      place.soul = { ...souls.newSoul(at + 1), growlv: 6, resonlv: 2, addattr: [{ type: 2, value: 36 }] };
    });
    // A bag with more stars than there are kinds counts as filled, so that running this again does
    // not pile up more.
    if (countStars(player) > generalStars.length) return;
    for (const { id, quality } of generalStars) putItem(player, id, quality > 3 ? 2 : 1, 0);
    itemsOf(player)
      .filter(({ id }) => id >= generalStars[0]!.id && id <= generalStars.at(-1)!.id)
      .forEach((star, at) => {
        // Raises every fifth star and leaves the others plain: entry 0 gets level 1 and no star,
        // entry 5 level 6 and two stars, entry 10 level 2 and one.
        if (at % 5 === 0) Object.assign(star, { level: 1 + (at % 9), otherdatas: { starlv: at % 3 } });
      });
  },
};
