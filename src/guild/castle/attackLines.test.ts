/*
 * Checks where the dashes of a line between two points lie and how they are turned.
 */
import { expect, test } from 'vitest';
import { dashesBetween } from './attackLines';

const room = { width: 720, height: 1000 };

// Dashes come every 30 and leave out the end: 100, 130, 160, not 190. The second line stops at
// 980, as 1010 would leave the room.
test.each<[string, from: [number, number], to: [number, number], places: [number, number][], rotation: number]>([
  [
    'to the right',
    [100, 100],
    [190, 100],
    [
      [100, 100],
      [130, 100],
      [160, 100],
    ],
    90,
  ],
  [
    'beyond the edge',
    [700, 500],
    [700, 1500],
    Array.from({ length: 17 }, (_, at): [number, number] => [700, 500 + 30 * at]),
    180,
  ],
  ['nowhere', [100, 100], [100, 100], [], 0],
  ['from outside', [-1, 100], [190, 100], [], 0],
])('the line %s', (_, [x, y], [toX, toY], places, rotation) => {
  const dashes = dashesBetween({ x, y }, { x: toX, y: toY }, room);
  expect(dashes.map((dash) => [dash.x, dash.y])).toEqual(places);
  expect(dashes.every((dash) => dash.rotation === rotation)).toBe(true);
});
