/*
 * Sends the welfare requests with plausible, repeated and out-of-range numbers, and records which
 * of them changed the player. `claims` turns one number into the bodies of a request, and the test
 * expects exactly the gifts that are free on day one.
 */
import { expect, test } from 'vitest';
import type { RequestBody, RequestName } from '../../game/feature';
import { createTestServer, TestClient } from '../../testing';

/** What any client may send for a number of its choice. */
const claims: { [Name in RequestName]?: (number: number) => RequestBody<Name>[] } = {
  cs_welfare_signin_req: (index) => [0, 1, 2].map((rewardType) => ({ rewardType, index })),
  cs_welfare_got_month_reward: (type) => [{ type }],
  cs_welfare_active_month_card: (type) => [{ type }],
  cs_welfare_active_lift_card: () => [{}],
  cs_welfare_got_life_long_reward: (id) => [{ id }],
  cs_welfare_got_login_reward: (index) => [{ index }],
  cs_welfare_rec_grow_fund_reward: (index) => [1, 2, index].map((rectype) => ({ rectype, index })),
  cs_get_activity_groupbuy: (id) => [1, 2, 3, id].map((type) => ({ type, id })),
  cs_recharge_first_moon_reward: (type) => [{ type }],
  cs_recharge_got_moon_reward: (type) => [{ type }],
  cs_cashCow_shake: (type) => [{ type }],
  cs_cashCow_box_rewards: (boxid) => [{ boxid }],
  cs_accu_login_get: (index) => [{ index }],
  cs_online_awrad: (index) => [{ index }],
  cs_welfare_reward: (no) => [{ no }],
};
/** Rewards are stored as bits, where 1 and 33 would share one. */
const numbers = [-1, 0, 1, 2, 33, 2 ** 31 - 1, 2 ** 40];

test('a new player gets what is free on the first day, once, whatever he claims', () => {
  const server = createTestServer();
  const client = TestClient.enter(server, 'one');
  // Compared as text, so that a change anywhere in the actor's data counts as a grant, even if the
  // reply was a refusal.
  const state = () => JSON.stringify(server.findPlayer('one')!.actor);
  const granted: string[] = [];
  // The second round repeats the first, so a gift that can be taken twice shows up twice.
  for (const number of [...numbers, ...numbers]) {
    for (const [name, bodies] of Object.entries(claims)) {
      for (const body of bodies(number)) {
        const before = state();
        client.request(name as RequestName, body);
        // The values are joined by commas in the order in which `claims` writes them: reward type
        // 0 and index 1 give `0,1`.
        if (state() !== before) granted.push(`${name} ${Object.values(body ?? {})}`);
      }
    }
  }
  expect(granted).toEqual([
    'cs_welfare_signin_req 0,1',
    'cs_welfare_got_login_reward 1',
    'cs_welfare_rec_grow_fund_reward 2,1',
    'cs_get_activity_groupbuy 1,1',
    'cs_get_activity_groupbuy 2,1',
    'cs_get_activity_groupbuy 3,1',
    'cs_accu_login_get 1',
  ]);
});
