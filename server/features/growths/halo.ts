/*
 * Passes the halo requests to the shared growth steps and then pushes the full state of the halo.
 * A refused step ends the request before that push.
 */
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { haloState } from './states';
import { growFar, raiseSkill, step, useElixirs, wearPiece } from './steps';

const tellAll = (player: Player) => player.push('sc_lightRing_info', haloState(player));

/** Halos rise stage by stage. Whatever is done for them is answered with their whole state. */
export const halo: Feature = {
  requests: {
    cs_lightRing_upSteps(player, { autoBuy }) {
      step(player, 'halo', autoBuy);
      tellAll(player);
    },
    cs_lightRing_upSkillLevel(player, { skillIdx = 0 }) {
      raiseSkill(player, 'halo', skillIdx);
      tellAll(player);
    },
    cs_lightRing_changeEquip(player, { itemHandle = 0 }) {
      wearPiece(player, 'halo', itemHandle);
      tellAll(player);
    },
    // Elixirs are the exception: only their new count goes back, in the reply and without a push.
    cs_lightRing_UseDrug: (player, { useNum = 0 }) => ({ drugNum: useElixirs(player, 'halo', useNum).elixirs }),
  },

  veteran: (player) => growFar(player, 'halo', 4),
};
