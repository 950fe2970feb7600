/*
 * Keeps the ids that a player follows and sends the client a description of those people. The list
 * goes out when the player enters and again after a follow request that is not refused. Ids are
 * stored, and names, levels and power are looked up anew for each push.
 */
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import type { Actor } from '../game/World';
import { levelOf } from './character';
import { powerOf } from './strength';

/** Ids of those whom a player follows. */
const followed = slice('followed', () => ({ ids: [] as number[] }));

function known({ server }: Player, actor: Actor) {
  const { id: dbid, name, job, sex } = actor;
  // An offline time of 0 stands for somebody who is playing now.
  const offlineTime = server.playing.some((player) => player.actor === actor) ? 0 : server.time;
  return { dbid, name, job, sex, level: levelOf(actor), power: powerOf(actor), offlineTime };
}

function tellFollowed(player: Player): void {
  // An id without an actor drops out of the list, since flatMap flattens the empty array away.
  const people = followed(player).ids.flatMap((id) => player.server.world.findActor(id) ?? []);
  player.push('sc_friend_follow_data', { friendlist: people.map((actor) => ({ friendInfo: known(player, actor) })) });
}

/** Whom players follow. */
export const friends: Feature = {
  enter: tellFollowed,

  requests: {
    cs_friend_add_follow(player, { targetid = 0 }) {
      const { ids } = followed(player);
      if (!player.server.world.findActor(targetid) || targetid === player.actor.id) return player.refuse('玩家不存在');
      // Following the same person twice adds nothing, yet is answered like the first time.
      if (!ids.includes(targetid)) ids.push(targetid);
      tellFollowed(player);
      return { ret: true };
    },
  },
};
