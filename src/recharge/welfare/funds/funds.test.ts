/*
 * Checks the rules of the welfare funds and of the server-wide purchase offers. The growth fund's
 * order and sums are tested as plain functions, the rest by pushing server messages through a test
 * kernel and comparing what the models answer. Tables are set before the messages that need them.
 * Rewards announced to the player are collected in one list, while toasts and sent requests are
 * read from the kernel.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { TagType } from '../../../redpoint/constants/TagType';
import { showRedDot } from '../../../redpoint/testing';
import { AllPeopleFund } from '../../constants/AllPeopleFund';
import { FuliModel } from '../FuliModel';
import { FundState, listFund, sumFund } from './fundRewards';
import { JLMYModel } from './JLMYModel';
import { claimDay, DayState, dayStateOf } from './moonDays';
import { PeopleGroupModel } from './PeopleGroupModel';

const { WELFAREFUND } = AllPeopleFund;
const item = (id: number, count = 1) => ({ type: 1, id, count });

let kernel: Kernel;
let gains: unknown[];

// New models and an empty list of gains for each test, because counts and claims live in the
// models and would otherwise leak into the next one.
beforeEach(() => {
  kernel = startKernel();
  gains = [];
  GG.UserTips.showGetRewardTips = (rewards) => void gains.push(...(rewards ?? []));
  GG.FuliModel = new FuliModel();
  GG.PeopleGroupModel = new PeopleGroupModel();
  GG.JLMYModel = new JLMYModel();
});

test('what is left of the growth fund comes first, and sums leave out what comes with the purchase', () => {
  // Indexes start at 1, so the claims 1 and 2 below mean the rows of level 0 and level 10.
  const rows = [0, 10, 20, 30].map((level, at) => ({ index: at + 1, level, reward: [item(1, 100), item(2, level)] }));
  const all = listFund(rows, 20, [1, 2]);
  const { Claimable, Ahead, Taken } = FundState;
  expect(all.map(({ level, state }) => [level, state])).toEqual([
    [20, Claimable],
    [30, Ahead],
    [10, Taken],
    [0, Taken],
  ]);
  // The row of level 0 is left out: taken is 100 + 10 = 110, and the total adds 120 and 130 to
  // make 360.
  expect(sumFund(all)).toEqual({ taken: 110, total: 360 });
  // The server has not told yet.
  expect(new Set(listFund(rows, 1).map(({ state }) => state))).toEqual(new Set([Claimable]));
});

/**
 * The id doubles as the count of both rewards, so a gain shows which stage it came from; item 1 is
 * for everybody, item 2 for buyers.
 */
const stage = (id: number, buyCount: number) => ({
  type: WELFAREFUND,
  id,
  buyCount,
  reward: [item(1, id)],
  highreward: [item(2, id)],
});

// A status of 1 means that the common reward was taken, 3 that the buyers' one was too. What
// remains at 1 raises the dot only for a buyer.
test.each<[what: string, value: number, status: number, isBuyer: boolean, isRed: boolean]>([
  ['exactly enough have bought', 100, 0, false, true],
  ['one is missing', 99, 0, true, false],
  ["the rest is the buyers'", 100, 1, false, false],
  ['the rest is his own', 100, 1, true, true],
  ['all was taken', 100, 3, true, false],
])('a reward for many purchases, when %s', (_, value, status, isBuyer, isRed) => {
  setTables({ groupbuyOrderConfig: { [WELFAREFUND]: [stage(1, 100)] } });
  kernel.server.push(S2cProtocol.sc_welfare_grow_fund_info, { growfund: { active: Number(isBuyer) } });
  // Type 1 comes twice on purpose: the later entry must win, hence the expected value of 2.
  const groupbuys = [
    { type: 1, value: 1 },
    { type: 1, value: 2 },
    { type: WELFAREFUND, value, data: [{ id: 1, status }] },
  ];
  kernel.server.push(S2cProtocol.sc_activity_init_groupbuy, { groupbuys });
  expect([GG.PeopleGroupModel.IsGroupRed(WELFAREFUND), GG.PeopleGroupModel.mGroupBuys.get(1)?.value]).toEqual([
    isRed,
    2,
  ]);
});

test('only what was taken since counts as gained; news without a count keep it', () => {
  setTables({ groupbuyOrderConfig: { [WELFAREFUND]: [stage(1, 10), stage(2, 20)] } });
  const tell = (status: number, value = 0) =>
    kernel.server.push(S2cProtocol.sc_activity_update_groupbuy, {
      type: WELFAREFUND,
      value,
      data: [{ id: 1, status }],
    });
  // An update for an offer that no earlier list has brought must not create an entry.
  tell(3, 5);
  expect(GG.PeopleGroupModel.mGroupBuys.size).toBe(0);
  kernel.server.push(S2cProtocol.sc_activity_init_groupbuy, {
    groupbuys: [{ type: WELFAREFUND, value: 30, data: [{ id: 1, status: 1 }] }],
  });
  GG.PeopleGroupModel.SendGroup(WELFAREFUND, 1);
  // The status is still 1, so nothing new was taken and nothing may be announced.
  tell(1);
  expect(gains).toEqual([]);
  // From 1 to 3 only the buyers' reward is new, hence item 2 alone. The value of 0 in this message
  // leaves the 30 in place.
  tell(3);
  expect([gains, GG.PeopleGroupModel.mGroupBuys.get(WELFAREFUND)?.value]).toEqual([[item(2, 1)], 30]);
});

const days = Array.from({ length: 5 }, (_, at) => ({ type: 1, index: at + 1, reward: [item(at + 1)] }));
const tellFund = (logincnt: number, rewardcnt: number, firstreward: boolean) =>
  kernel.server.push(S2cProtocol.sc_recharge_moon_reward_info, {
    moonrewards: [{ itype: 1, logincnt, rewardcnt, firstreward }],
  });

test('days of the monthly fund are taken one after the other', () => {
  setTables({ MoonRewardConfig: { 1: days }, WelfareBaseConfig: { moonreward1: [item(9)] } });
  const { Ahead, WithPurchase, Claimable, Taken } = DayState;
  const states = () => days.map(dayStateOf);
  // Before the purchase, the 4 days counted so far are promised to a buyer and day 5 lies ahead.
  kernel.server.push(S2cProtocol.sc_month_foundation_info, { status: 0, daycnt: 4 });
  expect(states()).toEqual([WithPurchase, WithPurchase, WithPurchase, WithPurchase, Ahead]);
  claimDay(days[0]!);
  tellFund(3, 1, true);
  // Day 4 is now ahead although 4 days were counted before: once the purchase reward was taken,
  // only the 3 sign-ins matter.
  expect(states()).toEqual([Taken, Claimable, Claimable, Ahead, Ahead]);
  // Day 3 is refused because day 2 comes first, days 1 and 5 do nothing, and day 2 sends the
  // single request.
  for (const day of [days[2]!, days[0]!, days[4]!, days[1]!]) claimDay(day);
  expect(kernel.toasts).toEqual(['充值后可领取该奖励', '请先领取第2天奖励']);
  expect(kernel.server.sent.map(({ id }) => id)).toEqual([C2sProtocol.cs_recharge_got_moon_reward]);
  kernel.server.push(S2cProtocol.sc_month_foundation_info, { status: 1 });
  expect(gains).toEqual([]);
  // The number of taken days goes from 1 to 2, so exactly the reward of day 2 is announced.
  tellFund(3, 2, true);
  expect(gains).toEqual([item(2)]);
});

test('the offer of the monthly fund stays until all was taken, its dot while something waits', () => {
  setTables({ MoonRewardConfig: { 1: days } });
  Object.assign(GG, { NewActivityModel: { GetActivityDataById: () => ({ isOpenActivity: () => true }) } });
  const dot = showRedDot(TagType.JunLinManYue);
  const seen = (logincnt: number, rewardcnt: number, firstreward: boolean) => {
    tellFund(logincnt, rewardcnt, firstreward);
    kernel.advance(100);
    return [GG.JLMYModel.IsShow(), dot.visible];
  };
  expect([GG.JLMYModel.IsShow(), dot.visible]).toEqual([true, false]);
  expect(seen(1, 0, false)).toEqual([true, true]);
  expect(seen(2, 2, true)).toEqual([true, false]);
  // All five days are taken, yet the unclaimed reward of the purchase keeps both the offer and the
  // dot.
  expect(seen(9, 5, false)).toEqual([true, true]);
  expect(seen(9, 5, true)).toEqual([false, false]);
});
