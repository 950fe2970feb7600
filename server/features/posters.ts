/*
 * Counts each player's taps on posters up to the number in the poster's row; on entering, the
 * client gets the stored counts.
 */
import { GgtConfig } from '../../sample/tables/functions';
import type { Feature } from '../game/feature';
import { slice } from '../game/Player';

/** How often each poster was tapped. */
const taps = slice('posters', (): Record<number, number> => ({}));

/** Posters that advertise functions, each so many times. */
export const posters: Feature = {
  requests: {
    cs_openfunc_click_poster(player, { id = 0 }) {
      const own = taps(player);
      // An id without a row has a limit of 0, so the tap is refused and nothing is stored.
      const isLeft = (own[id] ?? 0) < (GgtConfig[id]?.num ?? 0);
      if (isLeft) own[id] = (own[id] ?? 0) + 1;
      return { ret: isLeft };
    },
  },

  enter(player) {
    const list = Object.entries(taps(player)).map(([id, showcnt]) => ({ id: Number(id), showcnt }));
    player.push('sc_openfunc_poster_info', { posters: list });
  },
};
