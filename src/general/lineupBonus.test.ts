/*
 * Checks lineupBonus with line-ups written as strings, one digit for the camp of each general; 5
 * means gods.
 */
import { expect, it } from 'vitest';
import { lineupBonus } from './lineupBonus';

it.each([
  ['', -1],
  ['11223', -1],
  ['111', 0],
  ['11123', 0],
  ['11122', 1],
  ['11112', 2],
  ['11111', 3],
  ['555', 4],
  ['55511', 5],
  ['55555', 7],
  ['12345', 8],
])('generals of the camps %j have bonus %i', (camps, bonus) => {
  expect(lineupBonus([...camps].map(Number))).toBe(bonus);
});
