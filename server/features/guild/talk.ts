import type { Feature } from '../../game/feature';
import { vipOf } from '../character';
import { wordsOf } from '../chat/speaking';
import { campaign } from '../stage';
import { say } from './history';
import { guildFor } from './state';

/** A line that a member wrote; 0 would be a notice of the guild. */
const written = 1;

/** What members say to each other. */
export const talk: Feature = {
  requests: {
    cs_guild_sendchat(player, { str = '' }) {
      const guild = guildFor(player);
      const content = wordsOf(player, str);
      const { actor, server } = player;
      const { id: playerid, name, job, sex } = actor;
      const { stage } = campaign(player);
      say(server, guild, { type: written, playerid, name, job, sex, vip: vipOf(actor), stage, content });
    },
  },
};
