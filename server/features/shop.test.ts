/*
 * Sends cs_shop_buy requests through a test client to a server whose clock the test controls. One
 * player buys from several shops, a day passes, and he buys again, so prices, limits, their
 * renewal and the refusals are checked in one run.
 */
import { expect, test } from 'vitest';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { ShopType } from '../../src/shop/constants/shopTypes';
import { createTestServer, TestClient } from '../testing';
import { amountOf } from './actor';
import { character } from './character';

const { EN_SHOP_ARENA, EN_SHOP_YUANBAO, EN_SHOP_VLWS } = ShopType;

function enter() {
  // Noon on 6 January 2027 is a Wednesday, so one day later it is still the same week and month.
  let now = new Date(2027, 0, 6, 12).getTime();
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  Object.assign(character(player).money, { [MoneyConst.Grading]: 1000, [MoneyConst.ArenaKing]: 1000 });
  const buy = (shopType: number, index: number, buynum: number) => {
    // Searching from this mark on keeps the answer to an earlier purchase from being taken for
    // this one.
    const before = client.pushes.length;
    client.request('cs_shop_buy', { shopType, index, buynum });
    const names = ['sc_shop_buy', 'sc_error_code'];
    return client.pushes.slice(before).find(({ name }) => names.includes(name))?.body;
  };
  return { player, buy, wait: (days: number) => (now += days * 86_400_000) };
}

test('each shop takes its own money, keeps its limits for their time, and sells nothing that is locked', () => {
  const { player, buy, wait } = enter();
  expect(buy(EN_SHOP_ARENA, 1, 4)).toMatchObject({ shopType: EN_SHOP_ARENA, index: 1, count: 4 });
  // Four pieces at 100 each leave 600 of the 1000.
  expect(amountOf(player, MoneyConst.Grading)).toBe(600);
  expect(buy(EN_SHOP_ARENA, 1, 2)).toEqual({ msg: '购买次数已达上限' });
  expect(buy(EN_SHOP_ARENA, 1, -2)).toMatchObject({ msg: expect.any(String) });
  expect(amountOf(player, MoneyConst.Grading)).toBe(600);
  expect(buy(EN_SHOP_VLWS, 2, 2)).toMatchObject({ count: 2 });
  wait(1);
  // The daily limit has begun anew, so the count is 2 and not 6.
  expect(buy(EN_SHOP_ARENA, 1, 2)).toMatchObject({ count: 2 });
  expect(buy(EN_SHOP_VLWS, 2, 2)).toEqual({ msg: '购买次数已达上限' });
  expect(buy(ShopType.EN_SHOP_WJFJ, 3, 1)).toEqual({ msg: '联盟等级不足' });
  expect(buy(EN_SHOP_YUANBAO, 99_999, 1)).toEqual({ msg: '商品不存在' });
});
