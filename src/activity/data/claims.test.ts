/*
 * Builds single activities from made-up tables and server records and checks which rewards they
 * report as waiting, taken or for sale. `make` installs the tables first and then lets
 * `ActivityDataFactory` choose the class by type, so its type argument must match the number in
 * the class. Clock, model and player are set anew before each test, since rows and open times are
 * worked out from them on demand.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { serverClock } from '../../core/time/serverClock';
import type { Sproto } from '../../net/schema';
import { NewActivityModel } from '../NewActivityModel';
import type { ActivityType3Data } from '../types/gifts/ActivityType3Data';
import type { ActivityType19Data } from '../types/gifts/ActivityType19Data';
import type { ActivityType5Data } from '../types/redPackets/ActivityType5Data';
import type { ActivityType6Data } from '../types/redPackets/ActivityType6Data';
import type { ActivityType74Data } from '../types/targets/ActivityType74Data';
import type { ActivityBaseData } from './ActivityBaseData';
import { ActivityDataFactory } from './ActivityDataFactory';

const now = 1_800_000_000;
const day = 86400;

beforeEach(() => {
  startKernel();
  serverClock.set(now);
  GG.NewActivityModel = new NewActivityModel();
  GG.actorModel = { level: 1 } as typeof GG.actorModel;
});

function make<Data>(type: number, rows: unknown, info: Sproto['activity_one_info'] = {}, openState = 1): Data {
  setTables({
    ActivityShowConfig: {},
    PayItemsConfig: { 8: { cash: 98 } },
    [`ActivityType${type}Config`]: { 1: rows },
  });
  // Without an `endTime` it counts as 0, so the activity never ends and `openState` alone decides
  // whether it is open. The start lies exactly seven days back, which the day count below relies
  // on.
  const baseData = { id: 1, type, startTime: now - 7 * day, openState };
  return ActivityDataFactory.create({ baseData, ...info }) as Data;
}

test.each([
  ['of a list', 1, [{}], [{ id: 1 }]],
  ['of a day', 2, [[{}], [{ id: 9 }]], [[{ id: 1 }], [{ id: 1 }]]],
  ['of an exchange', 10, { 1: { index: 1 } }, [{ Id: 1, index: 1 }]],
  ['of targets', 74, [{ id: 5 }], [{ index: 1, id: 5 }]],
])('a row %s knows its activity, though the server leaves that out', (_row, type, rows, read) => {
  expect(make<ActivityBaseData>(type, rows).GetConfig()).toMatchObject(read);
});

const gifts = [{ index: 1 }, { index: 2 }, { index: 3 }];

// State 3 can be claimed and 4 was claimed. The turn goes to the first gift that is not 4, so `[4,
// 3, 0]` gives 2; once all are 4 it stays at the last, 3.
test.each([
  ['the first waits', [3, 0, 0], 1, true, false],
  ['the first was taken', [4, 3, 0], 2, true, false],
  ['the next one is not due', [4, 0, 0], 2, false, false],
  ['all were taken', [4, 4, 4], 3, false, true],
])('a gift for each day: %s', (_case, data, turn, canTake, isTaken) => {
  const own = make<ActivityType19Data>(19, gifts, { data, today: 2 });
  expect([own.GetCurConfig()?.index, own.CanCurItemGain(), own.HasCurItemGained()]).toEqual([turn, canTake, isTaken]);
  expect(own.hasReward()).toBe(canTake);
  expect(make<ActivityType19Data>(19, gifts, { data }, 0).hasReward()).toBe(false);
});

test('a bit for each reward that was taken: nothing waits', () => {
  const own = make<ActivityType19Data>(19, gifts);
  // Bits are counted by the index itself, from 1, so bit 0 is unused: `0b10 >> 1` is 1 for the
  // first reward, `0b10 >> 2` is 0 for the second.
  own.record = 0b10;
  expect([1, 2].map((index) => own.GetRecordByIndex(index))).toEqual([true, false]);
  expect(own.hasReward()).toBe(false);
});

test('the parts of a gift wait once it is bought', () => {
  const rows = [1, 2].map((index) => ({ index, condition: { value: 5 } }));
  // Both parts need 5, but progress is 5 and 4, so just the first can be due. Once it is taken,
  // nothing waits.
  const own = (status: number, checklist: boolean[]) =>
    make<ActivityType3Data>(3, rows, { status, checklist, taskcond: [{ value: 5 }, { value: 4 }] }).hasReward();
  expect([own(0, []), own(1, []), own(1, [true])]).toEqual([false, true, false]);
});

test('red packets: a day ends after 24 hours, cash comes on certain days, and a pack can be bought once', () => {
  const login = make<ActivityType5Data>(5, [{ withdrawal: [3, 5], withdrawal1: 7 }]);
  expect([3, 4, 7].map((on) => login.ShowCash(on))).toEqual([true, false, true]);
  // Exactly seven full days have passed and it is still day 7; one second more begins day 8.
  expect(login.GetRunday()).toBe(7);
  serverClock.set(now + 1);
  expect(login.GetRunday()).toBe(8);
  expect(make<ActivityType5Data>(5, null).ShowCash(3)).toBe(false);
  // A missing limit counts as 1, as does a pack that has no row, such as the fifth. Pay item 9 is
  // not in the table, so its label falls back to 0.
  const packs = make<ActivityType6Data>(6, [{ buyLimst: 3, oncepay: 8 }, { oncepay: 9 }]);
  expect([packs.GetMaxBuyNum(1), packs.GetMaxBuyNum(2), packs.GetMaxBuyNum(5)]).toEqual([3, 1, 1]);
  expect(packs.GetBtnLabelTexts()).toEqual(['98元', '0元']);
});

test('targets: whoever asks for nothing is reached, and what was claimed sinks to the end', () => {
  const rows = [{ id: 1 }, { id: 2, condition: { value: 9 } }, { id: 3, condition: { value: 9 } }];
  // The first target has neither a condition nor a value, so it compares 0 with 0 and is reached.
  // The third has no entry in `checklist`, which counts as not claimed.
  const own = make<ActivityType74Data>(74, rows, {
    taskcond: [{}, { value: 9 }, { value: 8 }],
    checklist: [false, true],
  });
  expect(own.GetShowList().map(({ id }) => id)).toEqual([1, 3, 2]);
  expect([1, 2, 3].map((target) => own.GetRecordByIndex(target))).toEqual([true, true, false]);
  expect([own.hasReward(), own.allGet(), own.GetMostValue()]).toEqual([true, false, 9]);
  const none = make<ActivityType74Data>(74, []);
  expect([none.hasReward(), none.allGet()]).toEqual([false, true]);
});
