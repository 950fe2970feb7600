import type { GameServer } from '../game/GameServer';
import { perServer } from '../game/Player';
import { type Stroller, settle, stroll } from '../game/strollers';
import { crowdOn } from './activityMaps';

/** Bots that come to the events on maps each day, so that no player stands there alone. */
export const regulars: readonly (readonly [name: string, guild: string])[] = [
  ['夏侯惇', '虎贲营'],
  ['孙尚香', '江东'],
  ['太史慈', '江东'],
  ['祝融', '南中'],
  ['张文远', '虎贲营'],
  ['吕绮玲', ''],
];
export const firstRegular = 6_000_000;
export const isRegular = ({ id }: { id: number }): boolean => id >= firstRegular;

const streets = [
  { row: 14, from: 19, to: 25 },
  { row: 17, from: 9, to: 24 },
  { row: 11, from: 9, to: 14 },
  { row: 20, from: 12, to: 22 },
  { row: 14, from: 8, to: 13 },
  { row: 9, from: 15, to: 24 },
];

const walking = perServer(() => new Map<number, Stroller[]>());

/** Lets the bots walk about on the map. The first call creates them. */
export function letStroll(server: GameServer, map: number): void {
  const crowd = crowdOn(server, map);
  const maps = walking(server);
  const names = regulars.map(([name]) => name);
  if (!maps.has(map)) maps.set(map, settle(crowd, firstRegular, names, streets));
  else stroll(crowd, maps.get(map)!, server.milliseconds);
}
