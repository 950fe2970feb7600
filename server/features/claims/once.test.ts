/*
 * Claims what the features offer for nothing twice in a row for one player, and fails if a second
 * claim still brings something.
 */
import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../../testing';
import { features } from '../index';
import { type Gift, gains, giftsOf } from './gifts';

/** Some free turns a day, and a second signature for whoever has recharged. */
const repeatable = ['cs_cashCow_shake', 'cs_welfare_signin_req'];

test('whatever a player asks for without paying, he is given at most once', () => {
  const server = createTestServer({ masters: ['tester'] });
  const client = TestClient.enter(server);
  client.command('level 120', 'day 3', 'recharge 100');
  Object.assign(server.options, { masters: [] });
  const twice: Gift[] = [];
  const given = giftsOf(features, client, repeatable).filter((gift) => {
    const isGift = gains(client, gift);
    if (isGift && gains(client, gift)) twice.push(gift);
    return isGift;
  });
  // Without this a list of gifts that came out empty would let the next check pass.
  expect(given.length).toBeGreaterThan(30);
  expect(twice).toEqual([]);
});
