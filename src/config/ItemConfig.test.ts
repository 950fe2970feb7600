/*
 * Checks the power score with two weights, 0.5 and 1, where a hundred weighted points make one.
 */
import { beforeEach, expect, test } from 'vitest';
import { ItemConfig } from './ItemConfig';
import { setTables } from './testing';

beforeEach(() => {
  setTables({
    AttrPowerConfig: { 1: { power: 0.5 }, 2: { power: 1 } },
    CharacterConfig: { 7: { attrs: [{ type: 2, value: 12345 }] }, 8: {} },
  });
});

test('scores attributes, rounding the total only', () => {
  const score = (...pairs: [type: number, value: number][]) =>
    ItemConfig.CalcAttrScoreValue(pairs.map(([type, value]) => ({ type, value })));
  // 1.99 gives 1 and -0.5 gives -1: the score is rounded down, not towards zero.
  expect([score([2, 199]), score([2, 200]), score([2, -50])]).toEqual([1, 2, -1]);
  // Rounded singly, 0.75 and 0.75 would give 0; type 99 has no weight and adds nothing.
  expect(score([1, 150], [1, 150], [99, 1000])).toBe(1);
  expect(ItemConfig.CalcAttrScoreValue(undefined)).toBe(0);
  expect([7, 8, 9].map(ItemConfig.calculateBagItemScore)).toEqual([123, 0, 0]);
});
