import type { Feature } from '../game/feature';
import { type Player, perServer } from '../game/Player';
import type { Actor } from '../game/World';
import { character } from './character';
import { guildOf } from './guild';
import { powerOf } from './strength';
import { lookOf } from './wardrobe';

const byPower = 1;
const places = 100;

const keptFor = 1000;

type Ranking = { actor: Actor; power: number }[];

/** By number of the server, with the moment at which each was made. */
const rankings = perServer(() => new Map<number, { at: number; all: Ranking }>());

/** Everyone on the player's server, the strongest first. Many ask at once, so it is not made anew for each. */
export function ranking({ server, serverId }: Player): Ranking {
  const now = server.milliseconds;
  const kept = rankings(server).get(serverId);
  if (kept && now - kept.at < keptFor) return kept.all;
  const actors = server.world.saved.actors.filter((actor) => actor.serverId === serverId);
  const all = actors.map((actor) => ({ actor, power: powerOf(actor) })).sort((one, other) => other.power - one.power);
  rankings(server).set(serverId, { at: now, all });
  return all;
}

export const placeOf = (player: Player): number => ranking(player).findIndex(({ actor }) => actor === player.actor) + 1;

/** What players may know of each other. */
export const people: Feature = {
  requests: {
    cs_rank_req(player, { type = 0 }) {
      if (type !== byPower) return;
      const all = ranking(player);
      const selfRank = placeOf(player);
      const datas = all.slice(0, places).map(({ actor, power }, index) => {
        const { id, name, job, sex } = actor;
        return { pos: index + 1, id, name, job, sex, level: character({ actor }).level, power };
      });
      player.push('sc_rank_data', { type, datas, selfRank, value: all[selfRank - 1]?.power ?? 0 });
    },

    cs_get_other_actor_info(player, { otherid }) {
      const actor = player.server.world.findActor(otherid);
      if (!actor) return player.refuse('玩家不存在');
      const { id: dbid, name, job, sex } = actor;
      const known = { dbid, name, job, sex, level: character({ actor }).level, power: powerOf(actor), vip: 0 };
      player.push('sc_show_other_player', { ...known, guildName: guildOf({ actor }).name, shows: lookOf(actor).shows });
    },
  },
};
