/*
 * Checks both exchanges of money through a test client: tickets for gold with their daily limit,
 * and ingots for bound ones at one to one.
 */
import { expect, test } from 'vitest';
import { goldTicket } from '../../../sample/lottery';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { itemCount, putItem } from '../../goods/bag';
import { createTestServer, TestClient } from '../../testing';
import { amountOf, setMoney } from '../actor';

test('tickets become gold a few times a day, and ingots as many bound ones', () => {
  const server = createTestServer();
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  const refusal = () => client.last('sc_error_code')?.msg;
  const exchange = () => client.request('cs_exchange_gold_perform')?.exchangeCount;

  // Array elements are evaluated in order, so the exchange has been answered before the refusal is
  // read.
  expect([exchange(), refusal()]).toEqual([undefined, '银票数量不足']);
  putItem(player, goldTicket, 5);
  const before = amountOf(player, MoneyConst.gold);
  expect([exchange(), exchange(), exchange()]).toEqual([1, 2, 3]);
  expect(amountOf(player, MoneyConst.gold)).toBeGreaterThan(before);
  // Two of the five tickets are left, so it is the limit of three that refuses the fourth
  // exchange.
  expect([exchange(), refusal(), itemCount(player, goldTicket)]).toEqual([undefined, '剩余兑换次数不足', 2]);

  setMoney(player, MoneyConst.yuanbao, 10);
  const bind = (yuanbao: number) => client.request('cs_exchange_byb', { yuanbao })?.ret;
  // With 10 ingots, 11 are too many and -5 and 0 are no amounts; 7 pass and leave 3.
  expect([bind(11), bind(-5), bind(0), bind(7)]).toEqual([undefined, undefined, undefined, true]);
  expect([MoneyConst.yuanbao, MoneyConst.byb].map((money) => amountOf(player, money))).toEqual([3, 7]);
});
