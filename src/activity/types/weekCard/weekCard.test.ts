/*
 * Checks when a week card counts as open, when it has something to take and which day comes next,
 * using server records set against a clock moved by hand. A second table taps the price just
 * before and just after the sale ends. Each test starts with a new kernel, a player of level 50
 * and a card of seven days.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { startKernel } from '../../../core/testing';
import { serverClock } from '../../../core/time/serverClock';
import type { ActivityInfo } from '../../data/ActivityBaseData';
import { ActivityType9Data } from './ActivityType9Data';

const [start, day] = [1_800_000_000, 86_400];

let kernel: ReturnType<typeof startKernel>;

beforeEach(() => {
  kernel = startKernel();
  GG.actorModel = { level: 50 } as typeof GG.actorModel;
  // The rewards have ids 1 to 7, one row a day, and only the first row carries `time`.
  const rows = Array.from({ length: 7 }, (_, at) => ({ dailyreward: [{ id: at + 1 }], ...(at === 0 && { time: 7 }) }));
  setTables({ ActivityType9Config: { 1: rows }, ActivityShowConfig: {} });
});

/** Bought on day 5; `status` 0 says that what buying it brings still waits. */
const bought = (today: number, isTaken = false, status = 1): ActivityInfo => ({
  today,
  count: 5,
  rebateState: isTaken,
  status,
});

test.each<[state: string, record: ActivityInfo, isOpen: boolean, hasReward: boolean, next: number]>([
  ['not bought, on its first day', { today: 1, status: 0 }, true, false, 1],
  ['not bought, when it is sold no more', { today: 8, count: 0, status: 0 }, false, false, 1],
  ['bought today', bought(5, false, 0), true, true, 1],
  ['bought today, everything taken', bought(5, true), true, false, 2],
  ['bought, the activity is over', bought(10), true, true, 6],
  ['on its last day', bought(11), true, true, 7],
  ['taken to the end', bought(11, true), false, false, 8],
  ['taken to the end but for what buying brings', bought(11, true, 0), true, true, 8],
  ['past its last day', bought(12, true), false, false, 9],
])('a card that is %s', (_state, record, isOpen, hasReward, next) => {
  // Sets the clock one minute into the record's day: `today` 5 gives start + 4 days + 60 seconds.
  serverClock.set(start + (record.today! - 1) * day + 60);
  const card = new ActivityType9Data();
  card.UpdateBase({ id: 1, type: 9, startTime: start, endTime: start + 9 * day, openState: 1 });
  card.update(record);
  // The next day counts from the purchase: bought on day 5, day 10 gives 10 - 5 + 1 = 6, and one
  // more once that day's reward is taken.
  expect([card.isOpenActivity(), card.hasReward(), card.nextDay]).toEqual([isOpen, hasReward, next]);
  // Selling stops after 7 days although the activity itself runs for 9. A bought card has no close
  // time.
  expect(card.GetCloseTime()).toBe(card.IsBuy() ? 0 : start + 7 * day);
});

test.each([
  [6, ['paid']],
  [7, ['活动已结束']],
])('a player whose page is open since the first day taps the price on day %i', (days, seen) => {
  const card = new ActivityType9Data();
  card.UpdateBase({ id: 1, type: 9, startTime: start, endTime: start + 9 * day, openState: 1 });
  card.update({ today: days + 1 });
  serverClock.set(start + days * day + 60);
  // The payment writes into the list of toasts too, so a single comparison shows that either the
  // payment or the refusal happened, and not both.
  GG.RechargeModel = { sendRecharge: () => kernel.toasts.push('paid') } as unknown as typeof GG.RechargeModel;
  card.buyOrClaim();
  expect(kernel.toasts).toEqual(seen);
});
