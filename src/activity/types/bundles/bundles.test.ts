/*
 * Checks how the bundle activities order their packs and tell which ones wait, are used up or are
 * offered. Each case gives the counts as short tuples; read() turns them into a config table and a
 * server message and feeds both to a fresh data object. The expected values are the pack numbers
 * in order, so a case reads like the list on the page.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { startKernel } from '../../../core/testing';
import type { ActivityBaseData, ActivityInfo } from '../../data/ActivityBaseData';
import { ActivityType79Data } from './ActivityType79Data';
import { ActivityType81Data } from './ActivityType81Data';

beforeEach(() => {
  startKernel();
});

/**
 * The place in the tuple gives the meaning: [3, 1, 1] is pack 3, bought once and taken once, and
 * [3] is a pack with neither.
 */
type Counts = [type: number, bought?: number, taken?: number][];

function read<Data extends ActivityBaseData>(kind: new () => Data, type: number, rows: object[], counts: Counts) {
  // The rows lie under key 1, the same id that UpdateBase() is given below.
  setTables({ [`ActivityType${type}Config`]: { 1: rows } });
  const data = new kind();
  data.UpdateBase({ id: 1, type });
  // The server leaves out what is 0.
  const countlist = counts.map(([index, count, rewardcnt]) => ({
    index,
    ...(count && { count }),
    ...(rewardcnt && { rewardcnt }),
  }));
  // Repeats the same counts with extra fields on top, so a test can change the status alone. The
  // plain call has no status, which leaves the free gift of type 79 not ready.
  const tell = (info: ActivityInfo = {}) => data.update({ countlist, ...info });
  tell();
  return { data, tell };
}

// A waiting pack sorts at its number minus a billion, a used up one at its number plus a billion.
// So pack 3 moves to the front when bought and to the end when taken, yet the choice still counts
// as made.
test.each<[state: string, counts: Counts, order: number[], waits: number[], over: number[], chosen: boolean]>([
  ['nothing was told', [], [1, 2, 3, 4], [], [], false],
  ['none was bought', [[1], [2], [3], [4]], [1, 2, 3, 4], [], [], false],
  ['one was bought', [[1], [2], [3, 1], [4]], [3, 1, 2, 4], [3], [], true],
  ['it was taken', [[1], [2], [3, 1, 1], [4]], [1, 2, 4, 3], [], [3], true],
])('one of four packs: %s', (_state, counts, order, waits, over, chosen) => {
  const rows = [1, 2, 3, 4].map((type) => ({ type }));
  const { data } = read(ActivityType81Data, 81, rows, counts);
  const types = rows.map(({ type }) => type);
  expect(data.GetShowList().map(({ type }) => type)).toEqual(order);
  expect(types.filter((type) => data.IsCan(type))).toEqual(waits);
  expect(types.filter((type) => data.IsGet(type))).toEqual(over);
  expect([data.IsGetOneReward(), data.hasReward()]).toEqual([chosen, waits.length > 0]);
});

/**
 * Pack 1 can be bought twice and brings the free gift, pack 2 has no limit, and pack 3 is offered
 * only after pack 1 or 2 was bought.
 */
const gifts = [
  { type: 1, sort: 1, count: 2, reward2: [{ type: 0, id: 2, count: 5 }] },
  { type: 2, sort: 2 },
  { type: 3, sort: 3, count: 1, buycondition: [1, 2] },
];

// In the last column a free gift that isn't ready has place 1000. Pack 1 stands at 1 at first, at
// 1 - 1000 = -999 while it waits, and at 1 + 1000 = 1001 when sold out, which puts it behind the
// gift.
test.each<[state: string, counts: Counts, offered: number[], soldOut: number[], listed: (number | 'free')[]]>([
  ['none was bought', [[1], [2], [3]], [1, 2], [], [1, 2, 'free']],
  ['one waits, which brings the next', [[1, 1], [2], [3]], [1, 2, 3], [], [1, 2, 3, 'free']],
  ['the last one waits', [[1, 2, 1], [2], [3]], [1, 2, 3], [], [1, 2, 3, 'free']],
  ['one is sold out', [[1, 2, 2], [2], [3]], [2, 3, 1], [1], [2, 3, 'free', 1]],
  ['there is no limit', [[1], [2, 50, 50], [3]], [1, 2, 3], [], [1, 2, 3, 'free']],
])('packs of which some come after others: %s', (_state, counts, offered, soldOut, listed) => {
  const { data, tell } = read(ActivityType79Data, 79, gifts, counts);
  const list = () => data.SortConfig().map(({ row, isFree }) => (isFree ? 'free' : row.type));
  expect(data.GetShowList().map(({ type }) => type)).toEqual(offered);
  expect([1, 2, 3].filter((type) => data.IsGet(type))).toEqual(soldOut);
  expect(list()).toEqual(listed);
  // Status 0 makes the free gift ready, which moves it to the front in every one of these cases.
  tell({ status: 0 });
  expect([data.hasReward(), list()[0]]).toEqual([true, 'free']);
});
