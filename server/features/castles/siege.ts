import { castles } from '../../../sample/dungeons/castles';
import { GuildCastleScoreConfig } from '../../../sample/tables/castles';
import type { GameServer } from '../../game/GameServer';
import { perWorld } from '../../game/Player';
import { todayAt } from '../../game/times';
import { findGuild } from '../guild/state';

/** Most of the day belongs to it, so that every player of this world finds it open. */
const hours = ['08:00:00', '22:00:00'] as const;

/** So many attacks of a guild are seen at once. */
const shownAims = 2;

/** Hundredths of a percent. */
export const wholeLife = 10_000;

export interface Castle {
  id: number;
  size: number;
  life: number;
  /** The guild that has taken it. */
  owner: number;
  /** By guild: what it took of the castle's life. */
  damage: Record<number, number>;
  /** Players who attacked it. */
  attackers: number[];
}

interface Winner {
  guildid: number;
  guildname: string;
  sex: number;
  playername: string;
  /** On which the guild has won. Older worlds do not know it. */
  day?: number;
}

interface Siege {
  day: number;
  isOver: boolean;
  castles: Castle[];
  /** By player: all damage that he did. */
  players: Record<number, number>;
  /** By guild: the castles that it attacked last. */
  aims: Record<number, number[]>;
  winner?: Winner;
}

const kept = perWorld('castles', (): Siege => ({ day: 0, isOver: false, castles: [], players: {}, aims: {} }));

/** Whether a day has gone by and nobody has decided who won it. */
export function isUnsettled(server: GameServer): boolean {
  const { day, isOver } = kept(server);
  return day > 0 && day !== server.openDay && !isOver;
}

/** The castles of today, or of a day that is not settled yet. The last winner stays known. */
export function siegeOf(server: GameServer): Siege {
  const siege = kept(server);
  if (siege.day === server.openDay || isUnsettled(server) || server !== server.present) return siege;
  const fresh = ({ size }: (typeof castles)[number], at: number): Castle => {
    return { id: at + 1, size, life: wholeLife, owner: 0, damage: {}, attackers: [] };
  };
  return Object.assign(siege, {
    day: server.openDay,
    isOver: false,
    players: {},
    aims: {},
    castles: castles.map(fresh),
  });
}

/** Who won last. */
export function winnerOf(server: GameServer): Required<Winner> | undefined {
  const { winner } = siegeOf(server);
  return winner && { day: 0, ...winner };
}

export const hoursOf = (server: GameServer): [start: number, end: number] => [
  todayAt(server, hours[0]),
  todayAt(server, hours[1]),
];

export function isRunning(server: GameServer): boolean {
  const [start, end] = hoursOf(server);
  return server.time >= start && server.time < end;
}

const byValue = (values: Readonly<Record<number, number>>): [id: number, value: number][] =>
  Object.entries(values)
    .map(([id, value]): [number, number] => [Number(id), value])
    .sort(([, one], [, other]) => other - one);

/** Guilds by what they did to a castle. Those that are gone count no more. */
export const attackersOf = (server: GameServer, { damage }: Castle) =>
  byValue(damage).flatMap(([id, value]) => {
    const guild = findGuild(server, id);
    return guild ? [{ guild, damage: value }] : [];
  });

/** Guilds by their points in all castles. */
export function guildsByScore(server: GameServer): [id: number, score: number][] {
  const scores: Record<number, number> = {};
  for (const castle of siegeOf(server).castles) {
    const points = GuildCastleScoreConfig[castle.size]!;
    for (const [place, { guild }] of attackersOf(server, castle).entries()) {
      scores[guild.id] = (scores[guild.id] ?? 0) + (points[place] ?? points.at(-1)!).score;
    }
  }
  return byValue(scores);
}

export const playersByDamage = (server: GameServer) => byValue(siegeOf(server).players);

/** Takes something of a castle's life for a guild; the castle falls to whoever did most. Answers whether it fell. */
export function strike(server: GameServer, castle: Castle, guildId: number, amount: number): boolean {
  const taken = Math.min(castle.life, Math.max(1, Math.round(amount)));
  castle.life -= taken;
  castle.damage[guildId] = (castle.damage[guildId] ?? 0) + taken;
  const { aims } = siegeOf(server);
  aims[guildId] = [castle.id, ...(aims[guildId] ?? []).filter((id) => id !== castle.id)].slice(0, shownAims);
  if (castle.life) return false;
  castle.owner = attackersOf(server, castle)[0]?.guild.id ?? 0;
  return true;
}
