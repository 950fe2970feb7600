/*
 * Plays two clients on one server against each other to check following, blocking and friend
 * coins. Refusals are compared by their text, and other results by the last push of a name. The
 * clock is a variable of the tests, so a day passes only when a test says so.
 */
import { beforeEach, expect, test } from 'vitest';
import { FriendBaseConfig } from '../../../sample/tables/friends';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { amountOf } from '../actor';
import { fans, follow } from './own';

const friendCoins = 8;

let now = 0;
let server: GameServer;
let bei: TestClient;
let cao: TestClient;

const playerOf = (name: string) => server.findPlayer(name)!;
const idOf = (name: string) => playerOf(name).actor.id;

beforeEach(() => {
  now = mondayNoon;
  // The server reads the variable through a function, so a later change of now moves its clock as
  // well.
  server = createTestServer({ now: () => now });
  cao = TestClient.enter(server, '曹操');
  bei = TestClient.enter(server, '刘备');
});

test('a friend gets one coin a day, and takes it once', () => {
  const [host, guest] = [idOf('刘备'), idOf('曹操')];
  const give = () => bei.refusalOf('cs_friend_gift_friendcoin', { targetid: guest });
  const take = () => cao.refusalOf('cs_friend_receive_friendcoin', { targetid: host });
  // Nobody follows anybody yet, so neither giving nor taking can work.
  expect([give(), take()]).toEqual(['请先关注对方', '没有可接收的友情币']);
  bei.request('cs_friend_add_follow', { targetid: guest });
  expect([give(), give()]).toEqual([undefined, '今天已赠送过该好友']);
  expect([take(), take()]).toEqual([undefined, '没有可接收的友情币']);
  expect(amountOf(playerOf('曹操'), friendCoins)).toBe(1);
  // One day in milliseconds. The tick lets the server notice the new day.
  now += 86_400_000;
  server.tick();
  // In this push gifttime is the number of coins given today, which starts again from 0.
  expect(bei.last('sc_friend_gift_receive_info')?.gifttime ?? 0).toBe(0);
  // The following outlasts the day, so the coin can be given without asking again.
  expect([give(), take()]).toEqual([undefined, undefined]);
});

test('nobody follows himself, a stranger to the world, somebody who has enough of him, or one with too many followers', () => {
  const guest = idOf('曹操');
  const ask = (id: number) => bei.refusalOf('cs_friend_add_follow', { targetid: id });
  expect([ask(idOf('刘备')), ask(77)]).toEqual(['不能对自己操作', '玩家不存在']);
  cao.request('cs_friend_add_blacklist', { targetid: idOf('刘备') });
  expect(ask(guest)).toBe('对方拒绝了您的关注');
  cao.request('cs_friend_del_blacklist', { targetid: idOf('刘备') });
  const followers = fans(playerOf('曹操'));
  // Only the number of entries matters for the limit, so these ids need not belong to anybody.
  for (let id = 1; id <= FriendBaseConfig.fanscount; id++) followers[id] = { gifttime: 0, receive: false };
  // Too many followers give a plain false, not an error message as in the cases above.
  expect(bei.request('cs_friend_add_follow', { targetid: guest })).toEqual({ ret: false });
});

test('a lonely player finds people to follow, and some of them follow back with a coin', () => {
  bei.request('cs_friend_follow_nominate');
  const found = bei.last('sc_friend_follow_nominate_list')?.playerinfos ?? [];
  // Too few real players are there, so bots fill the list, but 曹操 comes first as the one with an
  // account.
  expect([found.length > 5, found[0]!.dbid]).toEqual([true, idOf('曹操')]);
  for (const { dbid } of found) bei.request('cs_friend_add_follow', { targetid: dbid });
  // A bot that follows back sends its coin right after, so the last update about a follower names
  // one whose coin can be taken.
  const { dbid = 0 } = bei.last('sc_friend_funs_update')?.funsinfo?.funsInfo ?? {};
  expect(bei.refusalOf('cs_friend_receive_friendcoin', { targetid: dbid })).toBeUndefined();
  expect(amountOf(playerOf('刘备'), friendCoins)).toBe(1);
});

test('friends see who comes and goes, and his new name', () => {
  // Written directly into both players' data, so no push comes from the following itself.
  follow(playerOf('刘备').actor, playerOf('曹操').actor);
  cao.request('cs_change_player_name', { name: '曹孟德' });
  expect(bei.last('sc_friend_follow_update')?.friendinfo?.friendInfo?.name).toBe('曹孟德');
  server.drop(playerOf('曹操'));
  // The test's clock stands still, so the time of leaving equals the server's time.
  expect(bei.last('sc_friend_follow_update')?.friendinfo?.friendInfo?.offlineTime).toBe(server.time);
});
