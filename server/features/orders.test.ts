import { mkdirSync, rmdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { PayItemsConfig, packId } from '../../sample/tables/payItems';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { freeCells, itemCount, putItem } from '../goods/bag';
import { makeFile } from '../testFile';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { amountOf } from './actor';
import { character } from './character';
import { settleOrder, showOrder } from './orders';

const clothes = 100100;
const [six, thirty] = [
  { goodsId: 1, amount: '6' },
  { goodsId: 2, amount: '30' },
];

function startPaying(file?: string) {
  let now = mondayNoon;
  const server = createTestServer({ ...(file && { file }), report() {}, now: () => now });
  const client = TestClient.enter(server);
  const roleId = server.findPlayer('tester')!.actor.id;
  const order = (goods: object) => {
    const { order_number: number } = client.request('cs_recharge_get_order_number')!;
    return { cpNo: `${number}`, roleId, ...goods };
  };
  const nextDay = () => {
    now += 86_400_000;
    server.tick();
  };
  return { server, client, order, nextDay };
}

const ingots = (client: TestClient) => client.last('gold_change')?.value ?? client.last('sc_actor_base')!.yuanbao!;

test('an order is for one kind of goods, at their price, and is paid once', () => {
  const { server, client, order } = startPaying();
  const own = order(six);
  const wrong: [what: string, change: object][] = [
    ['a price of his own', { amount: '1' }],
    ['goods that nobody sells', { goodsId: 9999 }],
    ['a number that was never given', { cpNo: '1' }],
    ['somebody else', { roleId: 1 }],
  ];
  for (const [what, change] of wrong) expect(settleOrder(server, { ...own, ...change }), what).toBe(false);
  expect([showOrder(server, own), showOrder(server, { ...own, ...thirty })]).toEqual([true, false]);
  expect([{ ...own, ...thirty }, own, own].map((word) => settleOrder(server, word))).toEqual([false, true, false]);
  expect(client.last('sc_recharge_count')).toMatchObject({ today: 6, rechargeNum: 6, maxrecharge: 6 });
  expect(client.last('sc_fcm_tip')).toMatchObject({ recharge: 6 });
});

test('ingots are doubled for the first purchase of each amount', () => {
  const { server, client, order } = startPaying();
  const sums = [six, six, thirty].map((goods) => {
    const before = ingots(client);
    settleOrder(server, order(goods));
    return ingots(client) - before;
  });
  expect([sums, client.last('sc_recharge_double')]).toEqual([[120, 60, 600], { reward: [1, 2], choicerechare: -30 }]);
});

test('the player hears of an order that was cancelled, and can pay for it no more', () => {
  const { server, client, order } = startPaying();
  const own = order(six);
  expect([settleOrder(server, own, false), settleOrder(server, own)]).toEqual([true, false]);
  expect([client.last('sc_error_code'), client.last('gold_change')]).toEqual([{ msg: '支付已取消' }, undefined]);
});

test('whoever leaves before his payment arrives gets his goods at once, and it counts for its day', () => {
  const { server, client, order, nextDay } = startPaying();
  const own = order(six);
  const { actor } = server.findPlayer('tester')!;
  const before = amountOf({ actor }, MoneyConst.yuanbao);
  client.close();
  expect([settleOrder(server, own), settleOrder(server, own)]).toEqual([true, false]);
  expect(amountOf({ actor }, MoneyConst.yuanbao) - before).toBe(120);
  nextDay();
  const back = TestClient.enter(server);
  expect(back.last('sc_recharge_count')).toMatchObject({ today: 0, rechargeNum: 6 });
  expect(back.last('sc_mail_init_info')?.mailData).toContainEqual(expect.objectContaining({ title: '充值到账' }));
});

test('a pack of the day that is paid after midnight holds what it did when it was ordered', () => {
  const { server, order, nextDay } = startPaying();
  const player = server.findPlayer('tester')!;
  character(player).level = 39;
  const goodsId = packId(622, 1);
  const own = order({ goodsId, amount: `${PayItemsConfig[goodsId]!.cash}` });
  nextDay();
  expect(settleOrder(server, own)).toBe(true);
  const [ofFirstDay, ofSecondDay] = [200002, 200001];
  expect([itemCount(player, ofFirstDay), itemCount(player, ofSecondDay)]).toEqual([10, 0]);
});

test.each([
  ['there', true],
  ['away', false],
])('a payment that was confirmed outlives the server: the player was %s', (_, isThere) => {
  const file = makeFile();
  const { server, client, order } = startPaying(file);
  const before = ingots(client);
  const own = order(six);
  server.tick();
  if (!isThere) client.close();
  expect(settleOrder(server, own)).toBe(true);
  // Killed before its next tick.
  const next = createTestServer({ file });
  expect(ingots(TestClient.enter(next)) - before).toBe(120);
  expect(settleOrder(next, own)).toBe(false);
});

test('a payment that cannot be kept is not confirmed, and may come again', () => {
  const file = makeFile();
  const { server, client, order } = startPaying(file);
  const own = order(six);
  mkdirSync(`${file}.new`, { recursive: true });
  expect(() => settleOrder(server, own)).toThrow('服务器忙');
  expect(client.last('gold_change')).toBeUndefined();
  rmdirSync(`${file}.new`);
  expect(settleOrder(server, own)).toBe(true);
});

test('a full bag keeps nobody from what he has paid for', () => {
  const { server, order } = startPaying();
  const player = server.findPlayer('tester')!;
  server.makeVeteran(player);
  while (freeCells(player) > 0) putItem(player, clothes, 1);
  const goods = Object.values(PayItemsConfig).map((item) => ({ goodsId: item!.id, amount: `${item!.cash}` }));
  expect(goods.filter((one) => !settleOrder(server, order(one)))).toEqual([]);
});
