/*
 * Follows invitations from the guest's report to the host's rewards, with several clients on one
 * server. The first test moves its own clock, because a role counts as new only for a short time
 * after its creation. It claims the four kinds of reward before they are earned, when they are,
 * and once more afterwards. The second test replaces the invited friend by a purchase.
 */
import { expect, test } from 'vitest';
import { firstFriendId } from '../../../sample/tables/invitations';
import { createTestServer, TestClient } from '../../testing';

test('only new players count as friends, once and by a true link; what they earn is given once', () => {
  let now = Date.UTC(2024, 4, 5, 4);
  const server = createTestServer({ now: () => now, masters: ['friend'] });
  const host = TestClient.enter(server);
  const roleid = server.findPlayer('tester')!.actor.id;
  // Enters a guest who reports the host's link; `from` overrides parts of it to make a false one.
  const come = (account: string, from: object) => {
    const guest = TestClient.enter(server, account);
    guest.request('cs_platform_invite_from', { roleid, serverid: 1, accout: 'tester', ...from });
    return guest;
  };
  // Asks for the state anew and keeps the award for the first friend, the number who count, their
  // names and the first target.
  const news = () => {
    host.request('cs_platform_invite_base');
    const { firstaward, invitecnt, friends = [], targetaward = [] } = host.last('sc_platform_invite_base')!;
    return [firstaward, invitecnt, friends.map(({ name }) => name), targetaward[0]];
  };
  come('liar', { accout: 'other' });
  come('stray', { serverid: 2 });
  const friend = come('friend', {});
  // A second report does not count, nor one of somebody who has long played.
  for (const _ of [1, 2]) friend.request('cs_platform_invite_from', { roleid, serverid: 1, accout: 'tester' });
  const old = TestClient.enter(server, 'old');
  // An hour, far beyond the 60 seconds in which a role is new.
  now += 3_600_000;
  old.request('cs_platform_invite_from', { roleid, serverid: 1, accout: 'tester' });
  // The friend is listed at once but counts for nothing until he reaches the level asked for.
  expect(news()).toEqual([0, 0, ['friend'], { index: 1, count: 0, award: 0 }]);
  const claims = () => [
    host.request('cs_platform_invite_first')?.ret,
    host.request('cs_platform_invite_friend', { index: 1 })?.ret,
    host.request('cs_platform_invite_target', { index: 1 })?.ret,
    host.request('cs_platform_invite_daily', { type: 1, index: 1 })?.ret,
  ];
  expect(claims()).toEqual([false, false, false, false]);

  server.runCommand(server.findPlayer('friend')!, 'level 40');
  // Type 0 reports an invitation as sent, which the daily reward with index 1 needs.
  host.request('cs_platform_invite_daily', { type: 0, index: 0 });
  // The friend's level changes the host's state without a request of his, and the tick notices and
  // sends it.
  server.tick();
  expect(host.last('sc_platform_invite_base')).toMatchObject({ firstaward: 1, invitecnt: 1, dailycnt: 1 });
  // The second round fails throughout: one friend earns the target once, and the other rewards are
  // marked as taken.
  expect([claims(), claims()]).toEqual([
    [true, true, true, true],
    [false, false, false, false],
  ]);
  expect(news()).toEqual([2, 1, ['friend'], { index: 1, count: 1, award: 1 }]);
});

test('the first friend can be paid for, but not twice', () => {
  const server = createTestServer({ masters: ['tester'] });
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  server.runCommand(player, `buy ${firstFriendId}`);
  expect(client.last('sc_platform_invite_base')).toMatchObject({ firstaward: 3 });
  expect(client.request('cs_platform_invite_first')).toEqual({ ret: true });
  // Once the award is taken, `firstAward` is 2 instead of 0, so the purchase is turned down.
  expect(server.sell(player, firstFriendId, server.time)).toBe(false);
});
