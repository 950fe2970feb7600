/*
 * Checks that ShopManage announces a gain only after the server confirms the purchase, and only
 * once. Each test sends purchases, then pushes server messages through the kernel and compares the
 * reward tips that each push caused. Tables, kernel and shops are set up anew before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../config/testing';
import type { RewardEntry } from '../core/helpers/Util';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { S2cProtocol } from '../net/ids/s2c';
import { ShopType } from './constants/shopTypes';
import { ShopManage } from './ShopManage';

const { sc_shop_buy, sc_shop_mysterious_info, sc_error_code } = S2cProtocol;
const arena = ShopType.EN_SHOP_ARENA;

let kernel: Kernel;
let shops: ShopManage;
/** What the player was told to have got, as "7x10". */
let gains: string[];

beforeEach(() => {
  kernel = startKernel();
  gains = [];
  // Reads the variable gains at each call, so tips land in whichever array is current.
  const tell = (rewards: RewardEntry[]) => gains.push(...rewards.map(({ id, count }) => `${id}x${count}`));
  Object.assign(GG, { UserTips: { showGetRewardTips: tell } });
  const price = { id: 1, count: 5 };
  const goods = (id: number, count?: number) => ({ index: id, id, count, currency: price });
  const mystery = (index: number) => ({
    index,
    id: { type: 1, id: 20 + index },
    count: 4,
    gold: price,
    showgold: price,
  });
  const row = { index: arena, type: 1, instructions: 'ArenaStore', moneytype: [], storename: '', icon: '' } as const;
  setTables({
    DuiYingStore: { [arena]: row },
    ArenaStore: { 1: goods(1, 10), 2: goods(2) },
    MysterystoreListConfig: { 1: { ...mystery(1), frequency: 3 }, 2: { ...mystery(2), frequency: 3 } },
  });
  shops = new ShopManage();
  shops.InitConfig();
});

/** What came with a push. */
const told = (push: () => void): string[] => {
  // A fresh array for each push keeps results that were returned earlier unchanged when several
  // pushes are compared in one expectation.
  gains = [];
  push();
  return gains;
};
const bought = (index: number, count: number) =>
  told(() => kernel.server.push(sc_shop_buy, { shopType: arena, index, count }));
/**
 * Here times is the total bought so far, not an increase; a gain needs it to exceed the count at
 * the time of sending.
 */
const mysteries = (times: number, ids = [1, 2]) =>
  told(() => kernel.server.push(sc_shop_mysterious_info, { idList: ids, buyRecord: [{ id: 1, times }] }));

test('each purchase tells its own gain, in whatever order they are answered', () => {
  shops.sendBuy(arena, 1, 3);
  shops.sendBuy(arena, 2, 5);
  // The pushes run from left to right. Goods 2 have no count and yield 5 for 5 bought, goods 1
  // yield 10 × 3 = 30. The repeated answer finds its claim already settled, and index 9 was never
  // ordered.
  expect([bought(2, 5), bought(1, 3), bought(1, 3), bought(9, 1)]).toEqual([['2x5'], ['1x30'], [], []]);
});

test('goods of the mystery shop are gained once they count as bought, not with other news', () => {
  expect(mysteries(0)).toEqual([]);
  shops.buyMystery(1);
  // The count was 0 when the purchase was sent, so a push with 0 shows nothing, the rise to 1
  // shows 4 of item 21, and repeating 1 shows nothing more.
  expect([mysteries(0), mysteries(1), mysteries(1)]).toEqual([[], ['21x4'], []]);
  shops.buyMystery(2);
  kernel.server.push(sc_error_code, { msg: '元宝不足' });
  expect(mysteries(2)).toEqual([]);
  // What no table knows is left out.
  mysteries(0, [7, 2]);
  expect(shops.MysteryDateLis.map(({ index }) => index)).toEqual([2]);
});
