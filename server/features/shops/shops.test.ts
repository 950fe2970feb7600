/*
 * Tests the shops through a client against a test server. The first test sends amounts and numbers
 * that do not exist to every kind of purchase and expects neither money nor items to move. The
 * second buys from several shops, lets a day pass, and checks prices, limits and refusals.
 */
import { expect, test } from 'vitest';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { ShopType } from '../../../src/shop/constants/shopTypes';
import { itemsOf } from '../../goods/bag';
import { createTestServer, TestClient } from '../../testing';
import { amountOf, setMoney } from '../actor';
import { character } from '../character';

const { EN_SHOP_ARENA, EN_SHOP_YUANBAO, EN_SHOP_VLWS } = ShopType;

function enter() {
  // The server reads this variable through the closure, so wait can move its time. The day is a
  // Wednesday, and a day later the week is the same.
  let now = new Date(2027, 0, 6, 12).getTime();
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  for (const id of [MoneyConst.Grading, MoneyConst.ArenaKing]) setMoney(player, id, 1000);
  const buy = (shopType: number, index: number, buynum: number) => {
    const before = client.pushes.length;
    client.request('cs_shop_buy', { shopType, index, buynum });
    const names = ['sc_shop_buy', 'sc_error_code'];
    // Takes the first answer of either kind since the request; other pushes are passed over.
    return client.pushes.slice(before).find(({ name }) => names.includes(name))?.body;
  };
  return { player, buy, wait: (days: number) => (now += days * 86_400_000) };
}

test('nobody gets anything for an amount or a number that no shop has', () => {
  const server = createTestServer();
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  const { money } = character(player);
  setMoney(player, MoneyConst.yuanbao, 1_000_000);
  // A text copy, because money may be changed in place and would then always equal itself.
  const before = JSON.stringify([money, itemsOf(player)]);
  // Below the range, nothing at all, and two numbers that a signed integer of 32 bits cannot hold.
  for (const wrong of [-1, 0, 2 ** 31, 2 ** 40]) {
    client.request('cs_shop_buy', { shopType: EN_SHOP_YUANBAO, index: 1, buynum: wrong });
    // The index -1 makes this fail even where the shop type should exist.
    client.request('cs_shop_buy', { shopType: wrong, index: -1, buynum: 1 });
    client.request('cs_shop_mysterious_buy', { index: wrong });
    client.request('cs_shop_petshop_buy', { index: wrong });
    // Pack 0 exists, so -1 is sent in place of 0.
    client.request('cs_shop_recharge_buy', { index: wrong || -1 });
    client.request('cs_shop_dynamic_buy', { shoptype: ShopType.EN_SHOP_TURNTABLE, index: wrong });
    client.request('cs_shop_dynamic_refresh', { shoptype: wrong });
    client.request('cs_exchange_byb', { yuanbao: wrong });
  }
  // Four values with eight requests each make 32, so every request must be refused exactly once.
  expect(client.pushes.filter(({ name }) => name === 'sc_error_code')).toHaveLength(32);
  expect(JSON.stringify([money, itemsOf(player)])).toBe(before);
});

test('each shop takes its own money, keeps its limits for their time, and sells nothing that is locked', () => {
  const { player, buy, wait } = enter();
  expect(buy(EN_SHOP_ARENA, 1, 4)).toMatchObject({ shopType: EN_SHOP_ARENA, index: 1, count: 4 });
  expect(amountOf(player, MoneyConst.Grading)).toBe(600);
  // Four are bought already, so the limit lies below six; the refusal must leave the 600
  // untouched.
  expect(buy(EN_SHOP_ARENA, 1, 2)).toEqual({ msg: '购买次数已达上限' });
  expect(buy(EN_SHOP_ARENA, 1, -2)).toMatchObject({ msg: expect.any(String) });
  expect(amountOf(player, MoneyConst.Grading)).toBe(600);
  expect(buy(EN_SHOP_VLWS, 2, 2)).toMatchObject({ count: 2 });
  wait(1);
  // The count begins at 0 again after midnight, while the purchase from EN_SHOP_VLWS below still
  // counts.
  expect(buy(EN_SHOP_ARENA, 1, 2)).toMatchObject({ count: 2 });
  expect(buy(EN_SHOP_VLWS, 2, 2)).toEqual({ msg: '购买次数已达上限' });
  // The tester's guild level is too low for these goods, and the refusal is the text of the lock.
  expect(buy(ShopType.EN_SHOP_WJFJ, 3, 1)).toEqual({ msg: '联盟等级不足' });
  expect(buy(EN_SHOP_YUANBAO, 99_999, 1)).toEqual({ msg: '商品不存在' });
});
