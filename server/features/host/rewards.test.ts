/*
 * Checks the numeric results of redeeming codes, then the refusals and pushed state of rewards for
 * things done outside the game. Both tests move the clock by hand to get past a pause.
 */
import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../../testing';

test('codes are checked: known, not over, each as often as it may be, and each gift once for a player', () => {
  let now = Date.UTC(2024, 4, 5, 4);
  const server = createTestServer({ now: () => now });
  const [first, second] = ['a', 'b'].map((account) => TestClient.enter(server, account)) as [TestClient, TestClient];
  const redeem = (client: TestClient, redeemcode: string) =>
    client.request('cs_welfare_redeemcode', { redeemcode })?.ret;
  const letters = () => first.pushes.filter(({ name }) => name === 'sc_mail_add_info').length;
  const before = letters();
  // The 4 for SANGUO888 means that it holds the same gift as SANGUO666, 6 is an expired code, and
  // the spaces around FENSI001 are trimmed away.
  expect(['SANGUO666', 'SANGUO666', 'SANGUO888', 'ZHOUNIAN', ' FENSI001 '].map((code) => redeem(first, code))).toEqual([
    0, 4, 4, 6, 0,
  ]);
  // Only the two results of 0 bring a letter.
  expect(letters()).toBe(before + 2);
  // The first player has taken the last use of FENSI001, while SANGUO666 still has some left.
  expect([redeem(second, 'FENSI001'), redeem(second, 'SANGUO666')]).toEqual([3, 0]);
  // Whoever guesses has to wait, also for a code that exists.
  const guesses = ['constructor', '', '1', '2', '3', 'SANGUO888'].map((code) => redeem(second, code));
  // Five wrong codes reach the limit, so the sixth is refused before it is looked up.
  expect(guesses).toEqual([1, 1, 1, 1, 1, 5]);
  now += 61_000;
  // After 61 seconds the code is looked up again, and its gift is one this player already has.
  expect(redeem(second, 'SANGUO888')).toBe(4);
});

test('what is done outside the game is rewarded once; sharing the game a few times, with a pause', () => {
  let now = Date.UTC(2024, 4, 5, 4);
  const server = createTestServer({ now: () => now, masters: ['tester'] });
  const client = TestClient.enter(server);
  const join = () => client.refusalOf('cs_welfare_got_join_qq_reward');
  const name = () => client.refusalOf('cs_welfare_realname_reward', { type: 1 });
  const share = () => client.refusalOf('cs_welfare_rec_extra_reward', { rectype: 1 });
  expect([join(), name()]).toEqual(['10级开启', '10级开启']);
  server.runCommand(server.findPlayer('tester')!, 'level 10');
  expect([join(), join(), name()]).toEqual([undefined, '奖励已领取', undefined]);
  expect(client.last('sc_welfare_info')).toMatchObject({ realNameAuth: 1, joinQQGroup: true, bindPhone: 0 });

  expect([share(), share()]).toEqual([undefined, '分享奖励冷却中']);
  // With the one above, these make six shares; an hour between them is enough for the cooldown.
  for (let times = 0; times < 5; times++) {
    now += 3_600_000;
    expect(share()).toBeUndefined();
  }
  expect(client.last('sc_welfare_extra_info')).toMatchObject({ sharecnt: 0, followwx: 0 });
});
