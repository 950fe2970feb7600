/*
 * Grants players head frames for what they have reached and lets them wear one that they own.
 * Frames are looked for when a player enters and at each tick while he plays. Entering sends the
 * whole list in any case, a tick only when something was added. Nothing here takes a frame back,
 * so it stays even if its condition no longer holds.
 */
import { headFrames as frames, type Merit } from '../../sample/headFrames';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import type { Player } from '../game/Player';
import type { Actor } from '../game/World';
import { standing } from './arena/standing';
import { levelOf, vipOf } from './character';
import { guildOf } from './guild/own';
import { ownFrames } from './ownFrames';
import { recharges } from './recharges';
import { powerSeen } from './strength';

const hasEarned: Record<Merit, (actor: Actor, least: number, server: GameServer) => boolean> = {
  level: (actor, least) => levelOf(actor) >= least,
  vip: (actor, least) => vipOf(actor) >= least,
  power: (actor, least, server) => powerSeen(actor, server) >= least,
  payment: (actor, least) => recharges({ actor }).most >= least,
  guild: (actor) => guildOf({ actor }).id > 0,
  // A lower place is better, so `least` is the worst that still counts: with 10, a best of 3 earns
  // the frame and 11 does not. A best of 0 earns nothing.
  arena(actor, least) {
    const { best } = standing({ actor });
    return best > 0 && best <= least;
  },
};

function tell(player: Player): void {
  const { worn: useid, owned } = ownFrames(player);
  player.push('sc_avatar_info', { useid, avatars: owned.map((avatarid) => ({ avatarid })) });
}

/** Adds the frames that the player has earned. Answers whether there were any. */
function learn({ actor, server }: Player): boolean {
  const { owned } = ownFrames({ actor });
  // The id of a frame is its position in the table, so moving rows would change what players own.
  // A row without merit goes to everybody.
  const earned = frames.flatMap(({ merit, least = 0 }, id) =>
    !owned.includes(id) && (!merit || hasEarned[merit](actor, least, server)) ? [id] : [],
  );
  owned.push(...earned);
  return earned.length > 0;
}

/** The frames that players win for their heads. */
export const headFrames: Feature = {
  requests: {
    cs_change_avatar(player, { avatarid = 0 }) {
      const own = ownFrames(player);
      // Asking for a frame that he lacks answers false and leaves the worn one as it is.
      const ret = own.owned.includes(avatarid);
      if (ret) own.worn = avatarid;
      return { ret };
    },
  },

  enter(player) {
    learn(player);
    tell(player);
  },

  tick(server) {
    for (const player of server.playing) if (learn(player)) tell(player);
  },

  veteran(player) {
    learn(player);
    ownFrames(player).worn = 3;
  },
};
