/*
 * Announces a general that a player shares to the whole world, with his name and the general's in
 * colour.
 */
import { petBiographyConfig } from '../../sample/tables/generals';
import type { Feature } from '../game/feature';
import { inBlue, inGold, tellWorld } from './records';

const ofGeneral = 1;

/** What players tell everybody. */
export const chat: Feature = {
  requests: {
    cs_chat_share_info(player, { shareId, params = [] }) {
      // Without a parameter the id is 0; an unknown general or another kind of share ends without
      // an answer.
      const general = petBiographyConfig[params[0]?.value ?? 0];
      if (shareId !== ofGeneral || !general?.name) return;
      tellWorld(player.server, `${inBlue(player.actor.name)}展示了武将${inGold(general.name)}`, true);
    },
  },
};
