import type { Feature } from '../../game/feature';
import { lineOf, wordsOf } from '../chat/speaking';
import { say } from './history';
import { guildFor } from './state';

/** A line that a member wrote; 0 would be a notice of the guild. */
const written = 1;

/** What members say to each other. */
export const talk: Feature = {
  requests: {
    cs_guild_sendchat(player, { str = '' }) {
      const guild = guildFor(player);
      const { actor, server } = player;
      const { id: playerid, str: content, ...line } = lineOf(actor, written, wordsOf(player, str), server);
      say(server, guild, { ...line, playerid, content });
    },
  },
};
