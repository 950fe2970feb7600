import type { Sproto } from '../../../src/net/schema';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld } from '../../game/Player';
import type { Actor } from '../../game/World';
import { powerSeen } from '../strength';
import { actorsOf, allGuilds, type Guild } from './state';

const atFirst = 1000;
/** A robber takes this part of what there is. */
const share = 0.1;
/** For so many seconds nobody is robbed again. */
const safety = 120;
const mostRecords = 30;
export const shownPlaces = 50;

interface Granary {
  grain: number;
  safeUntil: number;
  robs: number;
  records: Sproto['teamrob_record'][];
}

/** One robbing of grain: until when it is on, and what everybody has. It begins anew each time. */
export const robbing = perWorld('grainRobbing', () => ({ until: 0, granaries: {} as Record<number, Granary> }));

export const isOn = (server: GameServer): boolean => server.time < robbing(server).until;

export function granaryOf(server: GameServer, { id }: Pick<Actor, 'id'>): Granary {
  const { granaries } = robbing(server);
  granaries[id] ??= { grain: atFirst, safeUntil: 0, robs: 0, records: [] };
  return granaries[id]!;
}

const byScore = <Row extends { score: number }>(rows: readonly Row[]): Row[] =>
  [...rows].sort((one, other) => other.score - one.score);

/** The guilds of a player's server, the richest first. */
const teamsOf = ({ server, serverId }: Pick<Player, 'server' | 'serverId'>) =>
  byScore(
    allGuilds(server)
      .filter((guild) => guild.serverId === serverId)
      .map((guild) => ({ guild, teamid: guild.id, name: guild.name, score: grainOf(server, guild) })),
  );

const grainOf = (server: GameServer, guild: Guild): number =>
  actorsOf(server, guild).reduce((sum, actor) => sum + granaryOf(server, actor).grain, 0);

export const powerOfTeam = (server: GameServer, guild: Guild): number =>
  actorsOf(server, guild).reduce((sum, actor) => sum + powerSeen(actor, server), 0);

/** The guilds of a player's server, and all their members, the richest first. */
export function rankingsOf(player: Pick<Player, 'server' | 'serverId'>) {
  const { server } = player;
  const teams = teamsOf(player);
  const members = teams.flatMap(({ guild }) => actorsOf(server, guild));
  return { teams, robbers: byScore(members.map((actor) => ({ actor, score: granaryOf(server, actor).grain }))) };
}

export type Rankings = ReturnType<typeof rankingsOf>;

/** Grain changes hands when the robber has won. Both remember it. Answers how much it was. */
export function rob(server: GameServer, robber: Actor, victim: Actor, isWin: boolean): number {
  const [own, theirs] = [granaryOf(server, robber), granaryOf(server, victim)];
  const score = isWin ? Math.floor(theirs.grain * share) : 0;
  own.robs++;
  own.grain += score;
  theirs.grain -= score;
  theirs.safeUntil = server.time + safety;
  const note = ({ records }: Granary, name: string, robtype: number, win: boolean) => {
    records.unshift({ robtime: server.time, robtype, win, name, score });
    records.splice(mostRecords);
  };
  note(own, victim.name, 1, isWin);
  note(theirs, robber.name, 2, !isWin);
  return score;
}
