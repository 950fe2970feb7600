/*
 * Checks which goods `ShopController` lists, in which order, what locks them and when they light a
 * dot. `beforeEach` provides a player with fixed level, rank and ranks of honour; `openShop` then
 * builds a shop from a few partial rows. It has to run before a test asks `shops` anything, since
 * it creates the controller and reports the player's deeds.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { ShopType } from '../../shop/constants/shopTypes';
import type { StoreRow } from '../../shop/tables';
import { LockMode, ShopController } from './ShopController';

let shops: ShopController;
const shopType = ShopType.EN_SHOP_ARENA;

beforeEach(() => {
  startKernel();
  Object.assign(GG, {
    actorModel: { level: 20, vipLv: 2, mNobilityLv: 0, HasGuild: () => false },
    GangModel: { myGangInfo: { mLevel: 9 } },
    Arena: { getMaxRank: () => 50 },
    UserTips: { showTips: () => undefined },
  });
});

/**
 * Rows are numbered from 1, as the server's counts expect. `moneytype` is empty, so `Init`
 * registers nothing with the bag. The player has done 3 deeds of kind 5.
 */
function openShop(rows: Partial<StoreRow>[], type: ShopType = shopType): void {
  const goods = rows.map((row, at) => [at + 1, { index: at + 1, id: 7, currency: { id: 1, count: 5 }, ...row }]);
  const shop = { index: type, type: 1, instructions: 'ArenaStore', moneytype: [], storename: '', icon: '' };
  setTables({ DuiYingStore: { [type]: shop }, ArenaStore: Object.fromEntries(goods) });
  shops = new ShopController();
  shops.Init();
  shops.shopUnlockData({ records: [{ type: 5, value: 3 }] });
}
const order = (type: ShopType = shopType) => shops.getShopShowItems(type).map(({ index }) => index);

// Level 20 meets 20 but not 21. For the arena a smaller rank is better: rank 50 meets 50 but not
// 49. The guild lock holds despite the guild's level 9, since the player belongs to none. Kind 10
// has no record and counts as 0.
test.each<[lock: number[], text: string]>([
  [[], ''],
  [[1, 20], ''],
  [[1, 21], '角色21级解锁'],
  [[2, 99], ''],
  [[3, 1], '联盟1级解锁'],
  [[4, 50], ''],
  [[4, 49], '排名49名解锁'],
  [[5, 3], ''],
  [[5, 4], '护送4次解锁'],
  [[10, 1], '通关1次解锁'],
  [[11, 3], 'VIP3解锁'],
  [[12, 1], '贵族1解锁'],
  [[13, 99], ''],
])('goods that ask for %j say "%s"', (unlocktype, text) => {
  openShop([]);
  expect(shops.enoughBuy({ unlocktype }, LockMode.Text)).toBe(text);
  expect(shops.enoughBuy({ unlocktype }, LockMode.Silent)).toBe(!text);
});

// The price is 5, so 5 in hand suffice and 4 do not. Three deeds do not meet a demand for four. A
// `daycount` of 0 lights nothing, because 0 bought is not less than 0.
test('goods light a dot while the player may buy more of them, and can', () => {
  const daily = { type: 1, unlocktype: [5, 3], daycount: 2 };
  const isRed = (goods: Partial<StoreRow>, held = 5) => {
    Object.assign(GG, { ShopManage: { getBuyItemNums: () => held } });
    openShop([{ ...daily, ...goods }]);
    return shops.RedsEvent(shopType, 5);
  };
  expect([isRed({}), isRed({}, 4), isRed({ unlocktype: [5, 4] }), isRed({ daycount: 0 })]).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

// The first goods have used up their 2. The third have no limit, so their 9 purchases do not
// matter, and the last two, for which no count came, stand at 0.
test('what can be bought comes before what is locked, and that before what is sold out', () => {
  const locked = { unlocktype: [1, 99] };
  openShop([{ daycount: 2 }, locked, {}, { daycount: 5 }, locked]);
  shops.updataByServer({ shopdatas: [{ type: shopType, datas: [2, 0, 9] }] });
  expect(order()).toEqual([3, 4, 2, 5, 1]);
  // Goods that can be bought again are listed after the others.
  shops.updateByAddShop({ shopType, index: 1, count: 0 });
  expect(order()).toEqual([3, 4, 1, 2, 5]);
});

// In the first shop the locked goods stay ahead because nothing there has a limit. The equipment
// shop has one, but its goods are not sorted at all.
test('a shop without limits and that for equipment keep their order', () => {
  openShop([{ unlocktype: [1, 99] }, {}]);
  expect(order()).toEqual([1, 2]);
  openShop([{ unlocktype: [1, 99] }, { daycount: 1 }], ShopType.EN_SHOP_EQUIP);
  expect(order(ShopType.EN_SHOP_EQUIP)).toEqual([1, 2]);
});

// At level 20 the first goods are hidden. The third are listed because their condition is not
// wrapped in a list of its own: 1 and 30 are then read as two conditions that are no pairs, and
// such conditions are passed over.
test('goods are listed from their level on', () => {
  openShop([{ openLv: [[1, 21]] }, { openLv: [[1, 20]] }, { openLv: [1, 30] }]);
  expect(order()).toEqual([2, 3]);
});
