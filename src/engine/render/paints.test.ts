/*
 * Checks which colour filters get a paint number, what matrix is stored for it, and how numbers
 * run out and start again.
 */
import { expect, test } from 'vitest';
import { ColorMatrixFilter, GlowFilter } from '../display/filters';
import { Paints, ROOM_FOR_PAINTS } from './paints';

/** Multiplies red, green and blue. */
const times = (red: number, green: number, blue: number, alpha = 1) =>
  new ColorMatrixFilter([red, 0, 0, 0, 0, 0, green, 0, 0, 0, 0, 0, blue, 0, 0, 0, 0, 0, alpha, 0]);

test('matrices within each other become one, unless colours would be cut off between or something else is asked', () => {
  const paints = new Paints();
  const half = paints.join(0, times(0.5, 0.5, 1))!;
  const both = paints.join(half, times(1, 0.5, 0.5))!;
  // Twelve numbers a paint, a column after the other: red 0.5 x 1, green 0.5 x 0.5, blue 1 x 0.5.
  expect([...paints.matrices.slice(both * 12, both * 12 + 12)]).toEqual([0.5, 0, 0, 0, 0.25, 0, 0, 0, 0.5, 0, 0, 0]);
  expect(paints.join(0, times(0.5, 0.5, 1))).toBe(half);
  expect(paints.join(0, times(2, 1, 1))).toBeGreaterThan(both);
  // Doubled red may pass 1 and be cut off before the outer paint halves it, which one joint matrix
  // could not repeat. Without an outer paint, as above, nothing follows.
  expect(paints.join(half, times(2, 1, 1))).toBeUndefined();
  expect(paints.join(0, times(1, 1, 1, 0.5))).toBeUndefined();
  expect(paints.join(0, new GlowFilter(0))).toBeUndefined();
});

test('a frame that finds all room taken begins anew', () => {
  const paints = new Paints();
  const join = (shade: number) => paints.join(0, times(shade / 100, 0, 0));
  // Number 0 is taken from the start, so shades 1 to 15 fill the 16 places.
  for (let shade = 1; shade < ROOM_FOR_PAINTS; shade++) expect(join(shade)).toBe(shade);
  expect(join(50)).toBeUndefined();
  paints.begin();
  expect(join(50)).toBe(1);
});
