import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { serverClock } from '../../../core/time/serverClock';
import type { ActivityBaseData, ActivityInfo } from '../../data/ActivityBaseData';
import { ActivityType7Data } from './ActivityType7Data';
import { ActivityType14Data } from './ActivityType14Data';
import { ActivityType17Data } from './ActivityType17Data';

const now = 1_800_000_000;
const token = 7;
let owned = 0;
let kernel: Kernel;

beforeEach(() => {
  kernel = startKernel();
  serverClock.set(now);
  Object.assign(GG, { actorModel: { GetNum: () => 0 }, UserBag: { GetCount: () => owned } });
});

function make<Data extends ActivityBaseData>(
  kind: new () => Data,
  type: number,
  config: unknown,
  record: ActivityInfo = {},
): Data {
  setTables({ [`ActivityType${type}Config`]: { 1: config } });
  const data = new kind();
  data.UpdateBase({ id: 1, type });
  data.update(record);
  return data;
}

const cost = (id: number, count = 1) => ({ type: 1, id, count });
const [one, ten] = [cost(80, 5), cost(80, 45)];
const prices = { drawcost: cost(token), money: one, tenmoney: ten };

test.each([
  [0, one, ten],
  [5, cost(token), ten],
  [10, cost(token), cost(token, 10)],
])('with %i tokens, one draw costs %j and ten cost %j', (count, single, many) => {
  owned = count;
  const lists = { ...prices, drawcost: [prices.drawcost], money: [one], tenmoney: [ten] };
  const wish = make(ActivityType7Data, 7, { ...prices, drawcost: cost(token, 3) });
  expect([wish.GetShowPrice(1), wish.GetShowPrice(10)]).toEqual([single, many]);
  const slots = make(ActivityType14Data, 14, [lists]);
  expect([slots.GetPrice(1), slots.GetPrice(10)]).toEqual([[single], [many]]);
  const prayer = make(ActivityType17Data, 17, prices);
  expect([prayer.GetPrice(1), prayer.GetPrice(10)]).toEqual([single, many]);
});

test.each<[waits: boolean, tokens: number, record: ActivityInfo]>([
  [false, 2, { level: 1, time: 1 }],
  [true, 3, { level: 1, time: 1 }],
  [true, 0, {}],
])('a draw waits for the player: %s with %i tokens and %j', (waits, tokens, record) => {
  owned = tokens;
  const rules = { ...prices, cd: 1, drawcost: cost(token, 3) };
  expect(make(ActivityType7Data, 7, rules, record).hasReward()).toBe(waits);
  expect(make(ActivityType14Data, 14, [{ ...rules, drawcost: [rules.drawcost] }], record).hasReward()).toBe(waits);
});

test('the chosen prize is shown with its rate', () => {
  const rules = { specialrewardrate: 0.07, chanceitem: [[5, '93%']] };
  expect(make(ActivityType7Data, 7, rules, { today: 9 }).GetChances()).toEqual([
    [9, '7%'],
    [5, '93%'],
  ]);
  expect(make(ActivityType7Data, 7, rules).GetChances()).toEqual([[5, '93%']]);
});

test('places without a reward are known; without any word of them all are filled', () => {
  const rows = [1, 2].map((idx) => ({ idx, item: [cost(70 + idx), cost(80 + idx)] }));
  const data = make(ActivityType14Data, 14, rows, { data: [2, 0] });
  expect([data.isFilled, data.GetShowItems().map(({ item }) => item?.id)]).toEqual([false, [81, undefined]]);
  data.update({});
  expect(data.isFilled).toBe(true);
});

test('a prayer calls the player for its reward, and when it is free again', () => {
  owned = 0;
  let told = 0;
  GG.MessageCenter.addListener(MessageDef.ACTIVITY_UPDATE, () => told++, {});
  const rules = { ...prices, rewards3: [[10, cost(5)]] };
  const data = make(ActivityType17Data, 17, rules, { time: now + 5, exp: 9 });
  expect([data.missing, data.hasReward()]).toEqual([1, false]);
  kernel.advance(6000);
  expect([told, data.hasReward()]).toEqual([1, true]);
  data.update({ time: now + 99, exp: 10 });
  expect([data.missing, data.hasReward()]).toEqual([0, true]);
});
