/*
 * Builds bots over a wide range of power and measures them again. The power may fall short by less
 * than 5%, since `raiseTo` rounds down, but must not exceed what was asked.
 */
import { expect, test } from 'vitest';
import { levelOf } from '../features/character';
import { powerOf } from '../features/strength';
import { strangerWith } from './strangers';

test.each([8000, 50_000, 120_000, 170_000, 400_000])(
  'strangers have the level and the power that are asked: %d',
  (power) => {
    for (const number of [1, 2, 3]) {
      const actor = strangerWith(power, 80, number);
      expect(levelOf(actor)).toBe(80);
      const found = powerOf(actor);
      expect(found / power).toBeGreaterThan(0.95);
      expect(found).toBeLessThanOrEqual(power);
    }
  },
);
