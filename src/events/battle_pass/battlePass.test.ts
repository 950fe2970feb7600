/*
 * Checks the pass rules and the model without any window, apart from one row object that is built
 * bare to read its reward states. Before each test a new actor gets small level and floor tables,
 * then a new model replaces the one in GG, so nothing leaks from one case to the next. Most tests
 * push a server message and then ask the model what waits or what was taken. The price and time
 * tests call pure functions and need no push.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { startActor, type TestActor } from '../../actor/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';
import { CommonZhanLingType } from '../constants/CommonZhanLingType';
import { levelPurchase, weekLeft } from './passRules';
import { CommonZLRewShowItem } from './ui/CommonZLRewShowItem';
import { PassRewardState } from './ui/ZLRewwardItem';
import { ZhanLingModel } from './ZhanLingModel';

const { Claimable, Taken, Locked } = PassRewardState;
const reward = (id: number, count: number) => ({ type: 1, id, count });
/**
 * The gaps matter: level 2 has nothing for buyers and level 3 nothing free, so a reached level can
 * still have no reward to claim.
 */
const levels = {
  1: { level: 1, exp: 10, powerup: 50, reward: [reward(9, 1)], highreward: [reward(7, 2)] },
  2: { level: 2, exp: 10, powerup: 60, reward: [reward(8, 3), reward(9, 4)] },
  3: { level: 3, exp: 10, powerup: 70, highreward: [reward(7, 5)] },
};
const floor = (id: number, at: number) => ({ id, floor: at, reward: [], highreward: [] });

let game: TestActor;
let model: ZhanLingModel;

beforeEach(() => {
  game = startActor({ OrderLevelConfig: levels, OrderZhanjiangConfig: { 1: floor(1, 5), 2: floor(2, 9) } });
  // A layer of 5 just reaches the floor with id 1, which stands at 5, and stays below the one with
  // id 2, which stands at 9.
  Object.assign(GG, { GGZJModel: { layer: 5 } });
  model = GG.ZhanLingModel = new ZhanLingModel();
});

// In the last case both free rewards and the buyers' reward of level 1 are taken, and level 2 has
// none for buyers, so only level 3 remains.
test.each([
  ['reached levels wait, those without a reward never', { level: 3 }, [1, 2], []],
  ['buyers have more', { level: 3, rgtype: 1 }, [1, 2], [1, 3]],
  ['what is ahead does not wait', { level: 1, rgtype: 1 }, [1], [1]],
  ['nor what was taken', { level: 3, rgtype: 2, lvreward: [1, 2], adreward: [1] }, [], [3]],
])('of the season, %s', (_, push, free, ofBuyers) => {
  game.server.push(S2cProtocol.sc_order_base_info, push);
  // Level 4 has no row in the table, so it must never be among the results. The parameter hides
  // the imported `test` inside this line.
  const waiting = (test: (level: number) => boolean) => [1, 2, 3, 4].filter(test);
  expect(waiting((level) => model.CheckNormRewCanGet(level))).toEqual(free);
  expect(waiting((level) => model.CheckHighRewCanGet(level))).toEqual(ofBuyers);
  expect(model.CheckLvRewardRp()).toBe(free.length + ofBuyers.length > 0);
});

test.each([
  // What was taken of a floor, then what waits, whether all was taken, and how its row shows the two rewards.
  [0, false, true, false, [Claimable, Locked]],
  [1, false, false, true, [Taken, Locked]],
  [0, true, true, false, [Claimable, Claimable]],
  [1, true, true, false, [Taken, Claimable]],
  [2, true, true, false, [Claimable, Taken]],
  [3, true, false, true, [Taken, Taken]],
])('of a cleared floor with state %i, bought %s', (status, isBought, canTake, hasTaken, shown) => {
  const { GGZJ1 } = CommonZhanLingType;
  // Both floors get the same state, so a different answer for the second can only come from its
  // height.
  const data = [1, 2].map((id) => ({ id, status }));
  game.server.push(S2cProtocol.sc_order_update_ordinary, { type: GGZJ1, rgtype: Number(isBought), data });
  expect([model.CheckIsCanGetAward(GGZJ1, 1), model.CheckIsHasGetAward(GGZJ1, 1)]).toEqual([canTake, hasTaken]);
  const row = new CommonZLRewShowItem();
  row.data = model._GetRewardListData(GGZJ1)[0]!;
  // The comparison relies on GetItemData listing `free` before `buyers`. State 2, for example, has
  // only the second bit set, which gives Claimable and then Taken.
  expect(Object.values(row.GetItemData())).toEqual(shown);
  // The next floor was not cleared, so its state does not matter.
  expect([model.CheckIsCanGetAward(GGZJ1, 2), model.CheckIsHasGetAward(GGZJ1, 2)]).toEqual([false, false]);
});

test('a push without the purchase or the rows of a tower pass takes neither away', () => {
  const { GGZJ1: type } = CommonZhanLingType;
  game.server.push(S2cProtocol.sc_order_update_ordinary, { type, rgtype: 1, data: [{ id: 1, status: 1 }] });
  // Only the type is sent here. Fields that are absent must leave the stored purchase and rows as
  // they were.
  game.server.push(S2cProtocol.sc_order_update_ordinary, { type });
  expect([model.CheckIsAdvancedOrderByType(type), model.isGetAllReward(type)]).toEqual([true, false]);
});

// From 1 to 4 the levels 1, 2 and 3 count: 50 + 60 + 70 = 180, and item 9 adds up to 1 + 4 = 5.
// Equal levels give an empty range, and levels without a row add nothing.
test.each([
  [1, 2, 50, [reward(9, 1)], [reward(7, 2)]],
  [1, 4, 180, [reward(8, 3), reward(9, 5)], [reward(7, 7)]],
  [3, 3, 0, [], []],
  [4, 9, 0, [], []],
])('from level %i to %i', (from, to, price, rewards, buyerRewards) => {
  expect(levelPurchase(levels, from, to)).toEqual({ price, rewards, buyerRewards });
});

test('a push tells what it changed, in order', () => {
  game.server.push(S2cProtocol.sc_order_base_info, { level: 1, rgtype: 0, dailyexp: 0 });
  // The spy starts after the first push, so the messages of that push are not counted.
  const dispatch = vi.spyOn(GG.MessageCenter, 'dispatch');
  game.server.push(S2cProtocol.sc_order_update_base_info, { level: 3, rgtype: 1, dailyexp: 1 });
  const { ZHANLING_UNLOCK_UPDATE, ZHANLING_EXP_GET, ZHANLING_LVUP, ZHANLING_INFO_UPDATE } = MessageDef;
  const told = [[ZHANLING_UNLOCK_UPDATE], [ZHANLING_EXP_GET], [ZHANLING_LVUP, 1, 3], [ZHANLING_INFO_UPDATE]];
  // The whole list of calls is compared, so an additional message fails the test just as a wrong
  // order does. The level message carries the old level and then the new one.
  expect(dispatch.mock.calls).toEqual(told);
});

// 93784 is 86400 + 2 × 3600 + 3 × 60 + 4. The first part shown has no leading zero, as in 61,
// while the seconds have one even when they stand alone.
test.each([
  [93_784, '1天02小时03分04秒'],
  [86_404, '1天04秒'],
  [61, '1分01秒'],
  [5, '05秒'],
])('%i seconds of a week are %s', (seconds, text) => {
  expect(weekLeft(seconds)).toBe(text);
});
