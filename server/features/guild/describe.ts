import type { Sproto } from '../../../src/net/schema';
import type { GameServer } from '../../game/GameServer';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { levelOf, vipOf } from '../character';
import { powerSeen } from '../strength';
import { actorsOf, type Guild, type Member, master } from './state';

/** The server second in which a role left the game last; 0 before that. */
export const lastSeen = slice('lastSeen', () => ({ at: 0 }));

/** 0 for who is online. Bots count as online until they have a time of their own. */
function awaySince(server: GameServer, actor: Actor): number {
  if (server.playerOf(actor)) return 0;
  return lastSeen({ actor }).at || (actor.account && actor.createdAt) || 0;
}

export const describePerson = (server: GameServer, actor: Actor): Sproto['guild_applicant'] => ({
  playerid: actor.id,
  playername: actor.name,
  vip: vipOf(actor),
  job: actor.job,
  sex: actor.sex,
  power: powerSeen(actor, server),
  level: levelOf(actor),
  logouttime: awaySince(server, actor),
});

export function describeMember(server: GameServer, member: Member): Sproto['guild_member'] {
  const actor = server.world.findActor(member.id);
  const { office, contribute, today, day } = member;
  const place = { office, contribute, todayContri: day === server.openDay ? today : 0 };
  return { ...(actor && describePerson(server, actor)), ...place };
}

export function summaryOf(server: GameServer, guild: Guild): Sproto['guild_summary'] {
  const { id, name, level, members, needPower } = guild;
  const leader = members.find(({ office }) => office === master);
  return {
    id,
    name,
    level,
    needPower,
    playercount: members.length,
    totalpower: actorsOf(server, guild).reduce((sum, actor) => sum + powerSeen(actor, server), 0),
    ...(leader && { leaderinfo: describeMember(server, leader) }),
  };
}

/** What members are told of their guild. */
export function describe(server: GameServer, guild: Guild): Sproto['sc_guild_info_request'] {
  const { id, name, level, fund, notice, autoJoin, needPower } = guild;
  return { id, name, summary: summaryOf(server, guild), variable: { level, fund, notice, autoJoin, needPower } };
}
