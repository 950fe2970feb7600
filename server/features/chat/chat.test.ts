/*
 * Tests chat through two clients on one server: 刘备 speaks and 曹操 listens. They cover the limits on
 * what may be said, private messages across lost connections, and shared equipment. Time stands
 * still unless a test moves now, so waiting and dead connections are played by adding
 * milliseconds.
 */
import { beforeEach, expect, test } from 'vitest';
import { pieceOf } from '../../../sample/equipment';
import { GuideBaseConfig } from '../../../sample/tables/guides';
import { ItemConfig } from '../../../sample/tables/items';
import { ItemType } from '../../../src/items/constants/itemKinds';
import { ChatType } from '../../../src/social/constants/ChatType';
import type { GameServer } from '../../game/GameServer';
import { holdTerms } from '../../game/terms';
import { putItem } from '../../goods/bag';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { character } from '../character';

/** Better than the one that everybody begins with. */
const [sword, halberd] = [pieceOf(3, 0), pieceOf(4, 0)];
/** For the first slot, too. */
const saddle = Object.values(ItemConfig).find((row) => row?.type === ItemType.RIDE && row.subType === 0)!.id!;

let now: number;
let server: GameServer;
let bei: TestClient;
let cao: TestClient;

const idOf = (name: string) => server.findPlayer(name)!.actor.id;

beforeEach(() => {
  now = mondayNoon;
  server = createTestServer({ now: () => now });
  cao = TestClient.enter(server, '曹操');
  bei = TestClient.enter(server, '刘备');
  // Raises the speaker to the level that the guide table names for speaking.
  character(server.findPlayer('刘备')!).level = GuideBaseConfig.speak ?? 1;
});

test('nobody floods the chat, speaks as the system, or takes more than his line', () => {
  // Gives the text of the refusal, or undefined when the line was accepted.
  const say = (str: string, type: number = ChatType.Kuafu) => bei.refusalOf('cs_chat_send_info', { type, str });
  const heard = () => cao.last('sc_chat_new_msg')?.chatData?.str;
  expect(say(' \n ')).toBe('请输入聊天内容');
  // One character more than the limit of 60.
  expect(say('长'.repeat(61))).toBe('内容不能超过60个字');
  for (const type of [-1, ChatType.Public, ChatType.NormalPublic]) {
    expect(say('|C:0xff0000&T:公告|', type)).toBe('没有这个频道');
  }
  expect(heard()).toBeUndefined();
  expect([say('一\n\n\n二\u2028三'), heard()]).toEqual([undefined, '一 二 三']);
  // The clock has not moved since the last line, so this one comes too soon.
  expect(say('再来')).toBe('发言太快，请稍后再试');
});

test('whoever fights over midnight goes on talking', () => {
  holdTerms(server.findPlayer('刘备')!);
  // Hour 24 is the midnight that ends this day.
  now = new Date(now).setHours(24);
  server.tick();
  const say = () => {
    // Two seconds are enough to pass the limit on fast talking, so a refusal here would have
    // another cause.
    now += 2000;
    return bei.refusalOf('cs_chat_send_info', { type: ChatType.Kuafu, str: '在吗' });
  };
  expect([say(), say()]).toEqual([undefined, undefined]);
  expect(cao.last('sc_chat_new_msg')?.chatData?.time).toBe(server.time);
});

test('private words reach only who wants them, and whoever was away reads all that he has missed', () => {
  const write = (recId: number, str = '在吗') => {
    now += 2000;
    return bei.refusalOf('cs_chat_send_info', { type: 2, str, recId });
  };
  const guest = idOf('曹操');
  // Himself, a negative id, and an id too large for 32 bits.
  expect([write(idOf('刘备')), write(-1), write(2 ** 40)]).toEqual(['不能和自己私聊', '玩家不存在', '玩家不存在']);
  expect(write(guest, '一')).toBeUndefined();
  // Enters again and returns the texts of the history, then the last message that came as new.
  const comeBack = () => {
    cao = TestClient.enter(server, '曹操');
    const before = cao.last('sc_chat_private_init_msg')?.chatData?.map(({ str }) => str);
    return [before, cao.last('sc_chat_private_new_msg')?.chatData?.str];
  };
  cao.close();
  for (const str of ['二', '三']) expect(write(guest, str)).toBeUndefined();
  // The first was read while he was there. Of the two missed, the last comes as a new message and
  // the other within the history.
  expect(comeBack()).toEqual([['一', '二'], '三']);
  // His line dies without a word.
  now += 60_000;
  // He has not closed, but after a minute of silence the message must still count as missed.
  expect(write(guest, '四')).toBeUndefined();
  now += 60_000;
  expect(comeBack()).toEqual([['一', '二', '三'], '四']);
  // What his client says into the dead line arrives after the client has given it up.
  now += 60_000;
  // This beat makes the line look alive just before the message is sent.
  cao.request('cs_send_heart_beat');
  expect(write(guest, '五')).toBeUndefined();
  now += 25_000;
  // Late beats must not make the server believe that he has read it.
  for (let beat = 0; beat < 5; beat++) cao.request('cs_send_heart_beat');
  expect(comeBack()).toEqual([['一', '二', '三', '四'], '五']);
  now += 60_000;
  cao.request('cs_send_heart_beat');
  // Nothing was missed this time, so neither message comes.
  expect(comeBack()).toEqual([undefined, undefined]);
  cao.request('cs_friend_add_blacklist', { targetid: idOf('刘备') });
  expect(write(guest)).toBe('对方拒绝私聊');
});

test('players show only what they have, as what it is', () => {
  const show = (shareId: number, value: number, valueEx = 0) =>
    bei.refusalOf('cs_chat_share_info', { shareId, params: [{ value, valueEx, strvalue: '{}' }] });
  // Equipment and a general that he does not have, then two kinds of share that do not exist.
  expect([show(2, sword), show(1, 3), show(9, 1), show(-1, 1)]).toEqual([
    '没有这件装备',
    '没有这名武将',
    '无法分享',
    '无法分享',
  ]);
  for (const piece of [sword, halberd, saddle]) putItem(server.findPlayer('刘备')!, piece, 1);
  // He owns the sword now, but the second value does not fit it, so it is still refused.
  expect(show(2, sword, 7)).toBe('没有这件装备');

  // They are for the same slot, of the role or of his mount.
  const links = [sword, halberd, saddle].map((piece) => {
    // Moves on a minute so that the limit on fast talking does not refuse the next share.
    now += 60_000;
    expect(show(2, piece)).toBeUndefined();
    return cao.last('sc_chat_new_msg')!.chatData!.share!.showInfo![0]!;
  });
  const seen = links.map(({ valueEx: slot = 0 }) => {
    // Asks with the number from the link. All three were shared before the first is opened, so a
    // later link must not replace an earlier one.
    cao.request('cs_get_other_actor_equip', { otherid: idOf('刘备'), slot });
    return cao.last('sc_other_equip')?.data?.item?.id;
  });
  expect(seen).toEqual([sword, halberd, saddle]);
});
