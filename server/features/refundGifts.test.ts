/*
 * Buys a refund gift and lets the player return on later days, with a clock that the test moves
 * itself. It shows that the price comes back once and that only days with a sign-in count.
 */
import { expect, test } from 'vitest';
import { RefundState } from '../../src/shop/gift/zeroCost/ZeroPurchaseModel';
import { createTestServer, TestClient } from '../testing';
import { amountOf } from './actor';

test('the price comes back once, after days on which the player was there', () => {
  // Noon leaves a margin on both sides, so a change to or from summer time does not move a later
  // visit to another date.
  let now = new Date(2026, 4, 1, 12).getTime();
  const server = createTestServer({ masters: ['tester'], now: () => now });
  let client = TestClient.enter(server);
  const ingots = () => amountOf(server.findPlayer('tester')!, 2);
  for (const cmd of ['level 20', 'money 2 150']) client.request('cs_sene_gm_command', { cmd });
  const before = ingots();
  const buy = (giftindex: number) => client.request('cs_refund_buy', { giftindex });
  const claim = () => client.request('cs_refund_get_reward', { giftindex: 1 });
  const told = () => {
    const { status = [], events = [] } = client.last('sc_refund_info')!;
    // State and progress of the first gift, and what the player has gained or lost since the
    // start.
    return [status[0], events[0]?.value, ingots() - before];
  };
  /** Days later. */
  const comeBack = (days: number) => {
    client.close();
    now += days * 86_400_000;
    client = TestClient.enter(server);
    claim();
    return told();
  };
  // The second is for higher levels, and none is sold twice.
  for (const gift of [1, 1, 2]) buy(gift);
  expect(told()).toEqual([RefundState.Running, 0, -100]);
  expect(comeBack(0)).toEqual([RefundState.Running, 0, -100]);
  // Five days passed, but he signed in on only one of them, so the progress is 1.
  expect(comeBack(5)).toEqual([RefundState.Running, 1, -100]);
  expect(comeBack(1)).toEqual([RefundState.Claimed, 2, 0]);
  claim();
  buy(1);
  expect(told()).toEqual([RefundState.Claimed, 2, 0]);
});
