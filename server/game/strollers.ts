import type { Crowd } from './Crowd';
import { centre } from './places';

const [left, standing, right] = [4, 5, 6];
const speed = 0.3;

/** A row of a map that can be walked from end to end, with its first and last column. */
export interface Street {
  row: number;
  from: number;
  to: number;
}

/** A bot that walks up and down a street of its map. */
export interface Stroller {
  id: number;
  from: number;
  to: number;
  x: number;
  y: number;
  dir: number;
  since: number;
}

/** Spreads people over the streets of a map. Each has the next of the ids; men and women come by turns. */
export function settle(
  crowd: Crowd,
  firstId: number,
  names: readonly string[],
  streets: readonly Street[],
): Stroller[] {
  return names.map((name, index) => {
    const street = streets[index % streets.length]!;
    const id = firstId + index;
    const [from, to] = [centre(street.from), centre(street.to)];
    const place = { x: Math.round(from + (((index * 7) % 10) / 10) * (to - from)), y: centre(street.row) };
    crowd.addLocal({ playerid: id, ...place, shows: { sex: index % 2, name, shows: [] } });
    return { id, from, to, ...place, dir: standing, since: 0 };
  });
}

/** Whoever stood walks on, whoever walked stands. */
export function stroll(crowd: Crowd, strollers: readonly Stroller[], now: number): void {
  for (const one of strollers) {
    const way = one.dir === standing ? 0 : (one.dir === right ? speed : -speed) * (now - one.since);
    one.x = Math.round(Math.min(one.to, Math.max(one.from, one.x + way)));
    one.since = now;
    const isFarRight = one.x > (one.from + one.to) / 2;
    one.dir = one.dir === standing ? (isFarRight ? left : right) : standing;
    crowd.move(one.id, one);
  }
}
