/*
 * Checks what two kinds of recharge activity say about their rewards. Made-up config rows are put
 * in place first, then a fresh data object is created and given its id and type, and `update`
 * plays the part of the server. The questions asked are those the panels ask: what can be claimed,
 * what was taken and which rows are shown.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { startKernel } from '../../../core/testing';
import { ActivityType2Data } from './ActivityType2Data';
import { ActivityType15Data } from './ActivityType15Data';

beforeEach(() => {
  startKernel();
});

type Counts = [index: number, count?: number, taken?: number];
/**
 * A missing or zero number leaves its key out: [1] becomes { index: 1 }, while [1, 1, 1] becomes {
 * index: 1, count: 1, rewardcnt: 1 }.
 */
const counters = (counts: readonly Counts[]) =>
  counts.map(([index, count, rewardcnt]) => ({ index, ...(count && { count }), ...(rewardcnt && { rewardcnt }) }));

function read<Data extends ActivityType2Data | ActivityType15Data>(kind: new () => Data, type: number, rows: object) {
  setTables({ [`ActivityType${type}Config`]: { 1: rows } });
  const data = new kind();
  data.UpdateBase({ id: 1, type });
  return data;
}

test.each<[state: string, counts: Counts[], canGet: boolean, hasGet: boolean]>([
  ['without a word of it', [], false, false],
  ['not reached', [[1]], false, false],
  ['reached', [[1, 1]], true, false],
  ['taken', [[1, 1, 1]], false, true],
])('a sum to recharge today is %s', (_state, counts, canGet, hasGet) => {
  // The outer list goes by day, so day 2 has two tiers and day 3 has none. The counters stay with
  // index 1, which is why `hasReward` must agree with `canGet(1)`.
  const data = read(ActivityType2Data, 2, [[{ index: 1 }], [{ index: 1 }, { index: 2 }]]);
  data.update({ today: 2, countlist: counters(counts) });
  expect([data.canGet(1), data.hasGet(1), data.hasReward()]).toEqual([canGet, hasGet, canGet]);
  expect(data.GetCfgs()).toHaveLength(2);
  data.update({ today: 3 });
  expect(data.GetCfgs()).toEqual([]);
});

test('days with recharges count for the sums of their own; what the server leaves out stays', () => {
  const row = (index: number, dangwei: number | string, day: number) => ({ index, dangwei, day });
  // The sum 6 is given once as a number and once as text, and both rows must end up in one group.
  // The groups come out by size, although 98 stands first here.
  const data = read(ActivityType15Data, 15, [row(1, 98, 1), row(2, 6, 3), row(3, '6', 1), row(4, 30, 2)]);
  const states = () => [1, 2, 3, 4].map((index) => (data.hasGet(index) ? 'taken' : data.canGet(index)));
  expect(data.getCfgs().map(({ dangwei, cfgs }) => [dangwei, cfgs.map(({ index }) => index)])).toEqual([
    [6, [2, 3]],
    [30, [4]],
    [98, [1]],
  ]);
  expect([states(), data.hasReward()]).toEqual([[false, false, false, false], false]);
  // Row 2 has 2 of its 3 days, so it stays closed. Row 3 needs 1 and has 2, so it can be claimed,
  // and row 4 is already taken.
  data.update({
    countlist: counters([
      [2, 2],
      [3, 2],
      [4, 5, 1],
    ]),
  });
  expect([states(), data.GetTabRp(6), data.GetTabRp(30)]).toEqual([[false, false, true, 'taken'], true, false]);
  // Row 4 is not mentioned this time and must still count as taken.
  data.update({ countlist: counters([[3, 2, 1]]) });
  expect([states(), data.hasReward()]).toEqual([[false, false, 'taken', 'taken'], false]);
});
