/*
 * Runs FriendModel against a test server: pushes fill the lists, the model is asked to act, and
 * the tests compare the requests sent, the toasts shown and the lists left over. A fresh kernel
 * and model are made before each test, so no list or count carries over. Red dots are read after
 * the clock has moved on by 50. Several tests check that nothing changes between a request and its
 * confirmation.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { FriendModel } from './FriendModel';

/**
 * Small limits, so that a handful of players is enough to go beyond them.
 */
const most = { friends: 4, coins: 3 };

let kernel: Kernel;
let model: FriendModel;

const person = (dbid: number, more = {}) => ({ dbid, ...more });
const friend = (dbid: number, gift = false) => ({ friendInfo: person(dbid), gift });
/**
 * A smaller id has a newer gift, so followers sorted by newest gift stand in the order of their
 * ids.
 */
const fan = (dbid: number, receive = false) => ({ funsInfo: person(dbid), gift: true, receive, gifttime: 100 - dbid });
type Request =
  'cs_friend_add_follow' | 'cs_friend_add_blacklist' | 'cs_friend_gift_friendcoin' | 'cs_friend_receive_friendcoin';
/**
 * The ids that were asked for, in the order of sending.
 */
const asked = (name: Request) => kernel.server.requests(C2sProtocol[name]).map((request) => request?.targetid);
const data = () => model.FriendData;

beforeEach(() => {
  kernel = startKernel();
  GG.actorModel = { vipLv: 0 } as typeof GG.actorModel;
  setTables({
    VipPrivilegeConfig: { 0: { friendnum: most.friends } },
    FriendBaseConfig: { givecoin: most.coins, receivecoin: most.coins, blacklist: 2, fanscount: 9 },
  });
  GG.FriendModel = model = new FriendModel();
});

test('each answer is about the player who was asked for, and nobody is followed beyond the limit', () => {
  const { server, toasts } = kernel;
  server.push(S2cProtocol.sc_friend_follow_data, { friendlist: [friend(1)] });
  server.push(S2cProtocol.sc_friend_follow_nominate_list, { playerinfos: [11, 12, 13, 14].map((id) => person(id)) });
  model.sentAllFollow();
  // One of four places is taken, so three requests go out. Nobody leaves the recommendations
  // before an answer has come.
  expect([asked('cs_friend_add_follow'), data().referrerDate.length]).toEqual([[11, 12, 13], 4]);
  // Answers belong to the requests in the order sent: the refusal is for 11, the success for 12,
  // so just 12 is taken off the list.
  server.reply(C2sProtocol.cs_friend_add_follow, { ret: false });
  server.reply(C2sProtocol.cs_friend_add_follow, { ret: true });
  expect(toasts).toEqual(['对方粉丝已满', '已关注']);
  expect(data().referrerDate.map(({ dbid }) => dbid)).toEqual([11, 13, 14]);
});

test('coins go to the first friends, and are told of when they have arrived', () => {
  const { server, toasts } = kernel;
  const dot = showRedDot(TagType.Friends);
  server.push(S2cProtocol.sc_friend_follow_data, {
    friendlist: [friend(1, true), ...[2, 3, 4, 5].map((id) => friend(id))],
  });
  // One of the three coins is spent, which leaves two. Friend 1 already has his, so they go to 2
  // and 3.
  server.push(S2cProtocol.sc_friend_gift_receive_info, { gifttime: 1 });
  kernel.advance(50);
  expect(dot.visible).toBe(true);
  model.sentAllGive();
  expect([asked('cs_friend_gift_friendcoin'), toasts]).toEqual([[2, 3], []]);
  server.push(S2cProtocol.sc_friend_follow_update, { friendinfo: friend(2, true) });
  // Someone coming online must not be shown as a success.
  server.push(S2cProtocol.sc_friend_follow_update, { friendinfo: friend(1, true) });
  // The limit is reached now. Friends 3, 4 and 5 still have no coin, but the dot goes out and
  // another try brings a toast instead of requests.
  server.push(S2cProtocol.sc_friend_gift_receive_info, { gifttime: 3 });
  kernel.advance(50);
  model.sentAllGive();
  expect([toasts, dot.visible]).toEqual([['赠送成功', '今天赠送次数已用完'], false]);
});

test('the coins of the first followers are taken, and they stay', () => {
  const { server, toasts } = kernel;
  const dot = showRedDot(TagType.Fans);
  server.push(S2cProtocol.sc_friend_funs_data, { funslist: [1, 2, 3, 4].map((id) => fan(id)) });
  kernel.advance(50);
  expect(dot.visible).toBe(true);
  model.sentTakeAllCoin();
  expect(asked('cs_friend_receive_friendcoin')).toEqual([1, 2, 3]);
  // The toast waits for the follower's entry to come back with receive set. The entry is replaced,
  // not removed, so four followers remain.
  server.push(S2cProtocol.sc_friend_funs_update, { funsinfo: fan(2, true) });
  expect([toasts, model.fansNum]).toEqual([['接收成功'], 4]);
});

test('whoever is blocked vanishes from all other lists', () => {
  const { server, toasts } = kernel;
  server.push(S2cProtocol.sc_friend_follow_data, { friendlist: [friend(1), friend(2)] });
  server.push(S2cProtocol.sc_friend_funs_data, { funslist: [fan(1), fan(2)] });
  server.push(S2cProtocol.sc_friend_follow_nominate_list, { playerinfos: [person(1), person(3)] });
  server.push(S2cProtocol.sc_friend_black_list, { blacklist: [person(9, { power: 5 })] });
  server.push(S2cProtocol.sc_friend_blacklist_update, { blackdata: person(1, { power: 7 }) });
  // Player 1 was on three lists of two, and each keeps its other entry. In the blacklist he comes
  // before 9, because 7 is more power than 5.
  expect([model.friendsNum, model.fansNum, data().referrerDate.length]).toEqual([1, 1, 1]);
  expect([model.isBlacklist(1), data().blacklistData.map(({ dbid }) => dbid)]).toEqual([true, [1, 9]]);
  // The blacklist holds two, its limit here, so the request is stopped before it reaches the
  // server.
  model.sendAddBlacklist(2);
  expect([asked('cs_friend_add_blacklist'), toasts]).toEqual([[], ['黑名单已达上限，无法拉黑']]);
});

test('whoever is no longer followed stays in the list until the server has agreed', () => {
  const { server } = kernel;
  const dot = showRedDot(TagType.Friends);
  server.push(S2cProtocol.sc_friend_follow_data, { friendlist: [friend(1, true), friend(2)] });
  model.sendDleFriend(1);
  // The error counts as the refusal of the first removal, so friend 1 stays for good.
  server.push(S2cProtocol.sc_error_code, { msg: '服务器忙' });
  model.sendDleFriend(2);
  kernel.advance(50);
  // Friend 2 is still listed and has no coin, which keeps the dot lit. Once he is gone, the one
  // left has his coin and the dot goes out.
  expect([model.friendsNum, dot.visible]).toEqual([2, true]);
  server.told();
  kernel.advance(50);
  expect([model.isFriend(1), model.isFriend(2), dot.visible]).toEqual([true, false, false]);
});

test('those who are there come first, as the server has them, then who left last', () => {
  const left = [0, 50, 0, 80];
  const friendlist = left.map((offlineTime, index) => ({ friendInfo: person(index + 1, { offlineTime }) }));
  kernel.server.push(S2cProtocol.sc_friend_follow_data, { friendlist });
  // A time of 0 means online: 1 and 3 keep the order received, then 4, who left at 80, comes
  // before 2, who left at 50.
  expect(FriendModel.myFri.map(({ friendInfo }) => friendInfo?.dbid)).toEqual([1, 3, 4, 2]);
});
