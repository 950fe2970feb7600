import { bossOf, fieldOf, foes, soldiersOf } from '../campaign';
import type { Sample } from '../types';

/** Its function, the player's level from which on it is open, and its battles, which follow this number. */
export const crossTeams = { function: 63, level: 30, instance: 6470 };

/** By warlord: the player's level that opens his dungeon, and the land whose army he leads. */
const dungeons: readonly [level: number, land: number][] = [
  [crossTeams.level, 21], // Zhang Jiao
  [35, 4], // Gongsun Zan
  [40, 52], // Yuan Shu
  [45, 26], // Liu Biao
  [50, 25], // Ma Teng
  [55, 40], // Zhang Lu
  [60, 28], // Meng Huo
  [65, 23], // Dong Zhuo
  [72, 27], // Yuan Shao
  [80, 29], // Lü Bu
];

export const levels = dungeons.map(([level, land], at) => {
  const { name, figure } = foes.find(({ id }) => id === bossOf(land))!;
  return {
    level,
    name,
    figure,
    instance: crossTeams.instance + at,
    /** The power with which one player alone can just do it. */
    power: 100 * Math.round(70 * 1.5 ** at),
    ground: fieldOf(land),
    foes: [bossOf(land), ...soldiersOf(land).slice(1)],
  };
});

export const battles: Sample<'InstanceConfig'> = Object.fromEntries(
  levels.map(({ instance, name }) => [instance, { name: `讨伐${name}`, jbutton: 0 }]),
);
