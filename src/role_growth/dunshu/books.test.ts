import { expect, test } from 'vitest';
import { percentOf } from './ui/NewDunShuZhuLingPanel';

test('a bar is full by whole percents, and empty if it has no length', () => {
  expect([percentOf(30, 50), percentOf(1, 3), percentOf(30, 0)]).toEqual([60, 33, 0]);
});
