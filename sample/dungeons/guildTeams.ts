import { bossOf, fieldOf, soldiersOf } from '../campaign';
import type { Sample } from '../types';

/** Its function, the player's level from which on it is open, and its battles, which follow this number. */
export const guildTeams = { function: 52, level: 24, instance: 6450 };

/** By dungeon, from 1 on: what it is called, the guild's level that opens it, and the land whose army holds it. */
const dungeons: readonly [title: string, guildLevel: number, land: number][] = [
  ['黄巾粮仓', 1, 4],
  ['黑山贼寨', 2, 12],
  ['界桥之围', 3, 21],
  ['白马渡口', 5, 32],
  ['延津水寨', 7, 43],
  ['官渡大营', 9, 55],
];

export const levels = dungeons.map(([title, needlv, land], at) => ({
  id: at + 1,
  title,
  needlv,
  /** The power with which one player alone can just do it. */
  power: Math.round(9000 * 2 ** at),
  ground: fieldOf(land),
  boss: bossOf(land),
  foes: [bossOf(land), ...soldiersOf(land)],
}));

export const battles: Sample<'InstanceConfig'> = Object.fromEntries(
  levels.map(({ id, title }) => [guildTeams.instance + id, { name: title }]),
);
