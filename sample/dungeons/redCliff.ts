import { fieldOf } from '../campaign';
import { kinds } from '../generals/list';
import type { Sample } from '../types';

/** Its function, the player's level from which on it is open, and its battles, which follow this number. */
export const redCliff = { function: 2066, level: 40, instance: 5880 };

export const floors = [1, 2, 3, 4];
export const lanes = [1, 2, 3];
export const positions = [1, 2, 3, 4];

/** What a player needs for a stronghold. He clears the last floor after months. */
export const demandOf = (floor: number, position: number): number =>
  10 * Math.round(1700 * 2 ** (floor - 1) * (1 + 0.07 * (position - 1)));

/** Generals of Wei hold every other stronghold. The higher the floor, the better they are. */
const Wei = 3;
const defenders = kinds.filter(({ camp }) => camp === Wei).reverse();
export const defenderOf = (floor: number, lane: number, position: number) =>
  defenders[(4 * (floor - 1) + 2 * position + lane - 3) % defenders.length]!;

export const groundOf = (floor: number): number => fieldOf(2 * floor);
export const instanceOf = (floor: number): number => redCliff.instance + floor;

export const battles: Sample<'InstanceConfig'> = Object.fromEntries(
  floors.map((floor) => [instanceOf(floor), { name: `赤壁之战第${floor}关` }]),
);
