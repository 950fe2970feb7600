/*
 * Pins how factors are rounded to tenths, carried (196 gives 2.0) and capped.
 */
import { expect, test } from 'vitest';
import { digitsOf } from './ui/digitsOf';

test.each([
  [0, [0, 0]],
  [121, [1, 2]],
  [178, [1, 8]],
  [196, [2, 0]],
  [999, [9, 9]],
])('a factor of %i hundredths is shown as %j', (factor, digits) => {
  expect(digitsOf(factor)).toEqual(digits);
});
