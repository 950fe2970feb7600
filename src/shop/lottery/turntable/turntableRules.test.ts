/*
 * Checks the rules of the wheel and the bar with fixed numbers.
 */
import { expect, test } from 'vitest';
import { angleOf, luckOnBar } from './turntableRules';

test.each([
  [0, 2160],
  [3, 2295],
  [7, 2475],
])('the pointer turns six times and on to slot %i', (slot, angle) => {
  expect(angleOf(slot)).toBe(angle);
});

// Luck 15 fills the first step and 5 of the 20 up to 30: 10 * (1 + 0.25) = 12.5.
test.each([
  ['none', 0, 0],
  ['half of the first step', 5, 5],
  ['just the first', 10, 10],
  ['a quarter of the second', 15, 12.5],
  ['all', 60, 30],
  ['more than all', 75, 30],
])('each reward for luck takes as much of the bar: %s', (_, luck, value) => {
  expect(luckOnBar(luck, [10, 30, 60])).toBe(value);
});
