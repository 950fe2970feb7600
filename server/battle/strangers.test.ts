import { expect, test } from 'vitest';
import { powerOf } from '../features/strength';
import { strangerWith } from './strangers';

test.each([8000, 50_000, 120_000, 170_000, 400_000])('strangers are as strong as is asked: %d', (power) => {
  for (const number of [1, 2, 3]) {
    const found = powerOf(strangerWith(power, 80, number));
    expect(found / power).toBeGreaterThan(0.95);
    expect(found).toBeLessThanOrEqual(power);
  }
});
