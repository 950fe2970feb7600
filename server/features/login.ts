import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { levelOf } from './character';
import { tellTime } from './clock';
import { checkName, randomName } from './names';

export const isTaken = (player: Player) => (name: string) =>
  player.server.world.saved.actors.some((actor) => actor.name === name && actor.serverId === player.serverId);

/** One account plays on one device: the latest one wins. */
function evict(player: Player, account: string): void {
  const other = player.server.findPlayer(account);
  if (!other || other === player) return;
  other.push('sc_base_replace_account', {});
  player.server.drop(other);
}

function listActors(player: Player) {
  return player.server.world.actorsOf(player.account!, player.serverId).map((actor) => ({
    dbid: actor.id,
    serverid: actor.serverId,
    actorname: actor.name,
    job: actor.job,
    sex: actor.sex,
    level: levelOf(actor),
  }));
}

/** The reply to a client that asks for a role before its player has entered a name. It shows no error. */
const namelessRole = 10;

export const login: Feature = {
  isForAll: true,
  requests: {
    // Heartbeats begin before there is a role.
    cs_send_heart_beat: () => ({ ret: true }),
    cs_base_get_game_time: tellTime,

    checkAccount(player, { token, serverid }) {
      const account = player.server.findAccount(token);
      // A connection cannot change its account while it is in the game.
      if (!account || player.isInGame) return { result: 1 };
      evict(player, account);
      player.account = account;
      player.serverId = serverid ?? 1;
      const actorlist = listActors(player);
      return { result: 0, code: true, actorid: actorlist[0]?.dbid ?? 0, actorlist };
    },

    QueryList(player) {
      const actorlist = player.account ? listActors(player) : [];
      return { code: true, actorid: actorlist[0]?.dbid ?? 0, actorlist };
    },

    CreateActor(player, { actorname = '', sex = 0, job = 1 }) {
      if (!player.account) return { result: 3 };
      const { world, time } = player.server;
      if (world.actorsOf(player.account, player.serverId).length) return { result: 2 };
      if ((sex !== 0 && sex !== 1) || job !== 1) return { result: 4 };
      const result = actorname ? checkName(actorname, isTaken(player)) : namelessRole;
      if (result) return { result };
      const { account, serverId } = player;
      const actor = { id: world.nextId(), account, serverId, name: actorname, sex, job, createdAt: time, slices: {} };
      world.saved.actors.push(actor);
      return { result: 0, actorid: actor.id, time, actorname };
    },

    RandName(player, { sex = 0 }) {
      let actorname = randomName(sex);
      for (let tries = 0; isTaken(player)(actorname) && tries < 100; tries++) actorname = randomName(sex);
      return { result: 0, actorname };
    },

    EnterGame(player, { actorid }) {
      // Sending the whole state takes long, so it is sent only once.
      if (player.isInGame) return { result: 1 };
      const actor = player.server.world.findActor(actorid);
      if (!actor || actor.account !== player.account || actor.serverId !== player.serverId) return { result: 1 };
      player.actor = actor;
      player.afterReply(() => player.server.enter(player));
      return { result: 0 };
    },
  },
};
