/*
 * Checks which row and which kind of reward a day's box gets, and how the gold tree's limits and
 * empty box data are read.
 */
import { expect, test } from 'vitest';
import { readBoxes, shakeLimits } from './goldTree';
import { practiceReward } from './practice';

const gold = [{ type: 0, id: 1, count: 10 }];
const experience = [{ type: 0, id: 0, count: 10 }];
const other = [{ type: 0, id: 2, count: 1 }];

test.each([
  ['3 levels behind', 50, 53, gold],
  ['4 levels behind', 49, 53, experience],
  ['ahead of all', 50, 20, gold],
  ['no row for the level', 70, 70, other],
])('boxes for the day: %s', (_, level, levelOfServer, reward) => {
  // Row 1 has no levels, so level 70, outside both ranges, falls back to it. Level 50 fits rows 2
  // and 3, and the earlier one wins. There 53 - 50 = 3 still brings gold, while 53 - 49 = 4 brings
  // experience.
  const table = {
    1: { goldreward: other, expreward: other },
    2: { level: [40, 60] as const, goldreward: gold, expreward: experience },
    3: { level: [50, 65] as const, goldreward: other, expreward: other },
  };
  expect(practiceReward(table, level, levelOfServer)).toBe(reward);
});

test('the gold tree gives more in the first week of a server', () => {
  const base = { resetNumber1: [3], resetNumber: [2], cost1: [], cost2: [] };
  expect([7, 8].map((day) => shakeLimits(base, day))).toEqual([[3], [2]]);
  expect(readBoxes([])).toEqual({ shakes: 0, earned: 0, next: 1 });
});
