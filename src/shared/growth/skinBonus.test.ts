/*
 * Checks that skinBonus multiplies bracketed numbers and leaves other text alone.
 */
import { expect, test } from 'vitest';
import { skinBonus } from './skinBonus';

// 0.1 * 3 is 0.30000000000000004 in floating point; rounding to twelve digits gives 0.3.
test.each([
  ['攻击提升|C:1&T:[2]%|，防御[1.5]%', 3, '攻击提升|C:1&T:6%|，防御4.5%'],
  ['[0.1]与[1]', 3, '0.3与3'],
  ['每[级]加1', 2, '每[级]加1'],
  [undefined, 2, ''],
])('%s times %i', (text, factor, expected) => {
  expect(skinBonus(text, factor)).toBe(expected);
});
