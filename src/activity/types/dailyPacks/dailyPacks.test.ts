/*
 * Checks the rules for buying daily packs and for the free gift, on a table of two days in which
 * only the first has a gift and only the second has packs. Each case feeds counters through
 * `update`, as the server's data would be, and then asks the activity what is locked, sold out or
 * waiting.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { startKernel } from '../../../core/testing';
import { ActivityType62Data, BuyState } from './ActivityType62Data';

const [single, other, bundle, away] = [1, 2, 3, 4];
const { All, OnlyBundle, OnlySingles } = BuyState;
let data: ActivityType62Data;

beforeEach(() => {
  startKernel();
  const day = [single, other, bundle, away].map((type) => ({
    type,
    count: 2,
    group: type === away ? 2 : 1,
    package: Number(type === bundle),
  }));
  setTables({ ActivityType62Config: { 1: [[{ reward2: [{ id: 5 }] }], day] } });
  data = new ActivityType62Data();
  data.UpdateBase({ id: 1, type: 62 });
});

/**
 * Leaving out `taken` is not the same as 0: a pack whose counter lacks it does not wait, however
 * often it was bought.
 */
type Counter = [type: number, count: number, taken?: number];

// In the last case the single pack comes first in the table, so the state is `OnlySingles`. That
// would lock the bundle, but it was bought once and taken 0 times, so it still waits and stays
// unlocked.
test.each<[state: string, bought: Counter[], state: BuyState, locked: number[], sold: number[], waits: boolean]>([
  ['nothing', [], All, [], [], false],
  ['a single pack', [[single, 1, 0]], OnlySingles, [bundle], [], true],
  ['a single pack, taken as often as it can be had', [[single, 2, 2]], OnlySingles, [bundle], [single], false],
  ['the bundle', [[bundle, 1, 1]], OnlyBundle, [single, other], [], false],
  ['a pack of the other page', [[away, 1, 1]], All, [], [], false],
  ['something of which nobody says that it can be taken', [[other, 1]], OnlySingles, [bundle], [], false],
  [
    'both, which must not keep him from what he has paid',
    [
      [single, 1, 0],
      [bundle, 1, 0],
    ],
    OnlySingles,
    [],
    [],
    true,
  ],
])('who has bought %s', (_state, bought, state, locked, sold, waits) => {
  data.update({ today: 2, countlist: bought.map(([index, count, rewardcnt]) => ({ index, count, rewardcnt })) });
  const rows = data.rowsOf();
  const typesOf = (found: typeof rows) => found.map(({ type }) => type);
  const onPage = rows.filter(({ group }) => group === 1);
  expect(data.GetCanBuyState(0)).toBe(state);
  // The arrow function matters: `filter` would otherwise pass the row's index as the `page` of
  // `isLocked`.
  expect(typesOf(onPage.filter((row) => data.isLocked(row)))).toEqual(locked);
  expect([typesOf(onPage.filter((row) => data.isSoldOut(row))), data.hasReward()]).toEqual([sold, waits]);
});

test('a gift waits where there is one; after its last day the table begins anew', () => {
  const isWaiting = (today: number, status?: number) => {
    data.update({ today, ...(status !== undefined && { status }) });
    return data.hasReward();
  };
  // Only status 0 makes the gift wait, and day 2 has none to give. Day 3 finds (3 - 1) % 2 = 0,
  // the first day again, with its gift.
  expect([isWaiting(1), isWaiting(1, 0), isWaiting(1, 1), isWaiting(2, 0), isWaiting(3, 0)]).toEqual([
    false,
    true,
    false,
    false,
    true,
  ]);
});
