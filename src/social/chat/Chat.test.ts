/*
 * Checks sending, receiving and following links by pushing server messages and reading back the
 * lists, requests and toasts. A new UI, new tables and a new `Chat` precede each test, so no lines
 * carry over. The second test is one long sequence whose expectations build on the pushes before
 * them.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { startUi, type TestUi } from '../../ui/testing';
import { ChatType } from '../constants/ChatType';
import { Chat } from './Chat';
import { ChatInfoData } from './ChatInfoData';
import { followLink } from './links';

const me = 7;
let ui: TestUi;
let chat: Chat;

beforeEach(() => {
  ui = startUi();
  setTables({
    GuideBaseConfig: { speak: 5 } as never,
    ItemConfig: {},
    ChatTipsConfig: { 15: { des: '加入', target: 3230 }, 1: {} },
    petBiographyConfig: { 3: { name: '关羽', quality: 4 } } as never,
    tfmjConfig: { 2: { id: 2, chapterid: 1 } } as never,
  });
  GG.actorModel = { actorID: me, level: 10 } as typeof GG.actorModel;
  GG.GangModel = { myGangInfo: {} } as typeof GG.GangModel;
  // `Chat.Send` is static and reaches the instance through `GG.Chat`, so both names must point to
  // the same object.
  GG.Chat = chat = new Chat();
});

/**
 * `rest` is spread last and can replace the default type and sender. Sender 20 is somebody other
 * than `me`.
 */
const line = (str: string, time: number, rest: Sproto['chat_data'] = {}) => ({
  chatData: { type: ChatType.Normal, id: 20, str, time, ...rest },
});
const hear = (...said: Parameters<typeof line>) => ui.server.push(S2cProtocol.sc_chat_new_msg, line(...said));
const sent = () => ui.server.requests(C2sProtocol.cs_chat_send_info);

test.each([
  ['the mixed tab speaks to the world', Chat.ALL_TYPE, 10, [{ type: 1, str: 'hi' }], []],
  ['other servers', Chat.KUAFU_TYPE, 10, [{ type: 5, str: 'hi' }], []],
  ['too low a level', Chat.WORLD_TYPE, 4, [], ['5级可发言']],
  ['no guild', Chat.GUILD_TYPE, 10, [], ['请先加入联盟']],
])('a line is sent where it belongs: %s', (_, channel, level, requests, toasts) => {
  GG.actorModel.level = level;
  let isDone = false;
  expect(Chat.Send(channel, ' ')).toBe(false);
  // The callback and the `true` are expected even when the level or the missing guild stops the
  // line: only a blank text gives `false`.
  expect(Chat.Send(channel, 'hi', () => (isDone = true))).toBe(true);
  expect([sent(), ui.toasts, isDone]).toEqual([requests, ['请输入聊天内容', ...toasts], true]);
});

test('each channel keeps its newest lines, the strip has those of this server, and whoever is silenced is gone', () => {
  const chatDatas = Array.from({ length: 60 }, (_, time) => line(`${time}`, time).chatData);
  ui.server.push(S2cProtocol.sc_chat_init_msg, { chatDatas });
  hear('new', 100);
  hear('late', 50, { type: ChatType.Kuafu, id: 21 });
  hear('later', 60, { type: ChatType.Kuafu });
  hear('notice', 99, { type: ChatType.Public, id: 0 });
  const { worldchatList: world, minichatList: mini, kuafuchatList: others } = chat;
  // The history of 60 is above the limit of 50, but it isn't cut down at once. 'new' pushes out
  // just the oldest line, '0', so 60 remain and '1' is last.
  expect([world.length, world.source[0]!.str, world.source.at(-1)!.str]).toEqual([60, 'new', '1']);
  expect(others.source.map(({ str }) => str)).toEqual(['later', 'late']);
  // The strip took times 59 to 30 from the history. Being full at 30, it dropped 15 when 'new'
  // came, which made 16, and the notice made 17. The two lines of type `Kuafu` never enter it.
  expect([mini.length, mini.source.slice(0, 3).map(({ str }) => str)]).toEqual([17, ['new', 'notice', '59']]);
  expect(chat.hasNewMsg).toBe(true);
  ui.server.push(S2cProtocol.sc_chat_filte_list, { filter: 20 });
  // 'late' came from sender 21 and the notice from 0, so both outlast the silencing of 20.
  expect([world.length, others.length, mini.source.map(({ str }) => str)]).toEqual([0, 1, ['notice']]);
  // Both have the same time, so sorting can't order them. The records come oldest first and are
  // reversed before a stable sort, which puts 'second' on top.
  const ofGuild = ['first', 'second'].map((content) => ({ type: 1, playerid: 30, time: 100, content }));
  chat.DoGuildMessagess(ofGuild);
  expect(chat.guildchatList.source.map(({ str }) => str)).toEqual(['second', 'first']);
  ui.server.push(S2cProtocol.player_guild_change, { guildID: 4 });
  expect(chat.guildchatList.length).toBe(0);
  ui.server.drop();
  expect([others.length, mini.length]).toEqual([0, 0]);
});

test('a link does only what its kind allows', () => {
  const calls: unknown[] = [];
  const note =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args]);
  GG.CrossBattleTeamModel = { SendJoin: note('join') } as never;
  GG.TaoFaMJModel = { selectCalled: (stage: number) => stage === 2 } as never;
  Object.assign(GG.ViewManager, { open: note('open'), Guide: note('go to') });
  const share = (shareId: number, shown: Sproto['client_chat_param'], id = 20) =>
    ChatInfoData.ofChat({ type: ChatType.NormalPublic, id, share: { shareId, showInfo: [shown] } });
  const team = { type: 4, value: 2, valueEx: 68 };
  followLink('15', share(15, team));
  followLink('15', share(15, team, me));
  followLink('15', share(15, { ...team, value: 9 }));
  // An empty text, broken JSON, an id that isn't a number and an array must all open nothing.
  for (const strvalue of ['', '{', '{"info":{"mPetId":"<b>"}}', '[]'])
    followLink('1', share(1, { type: 1, value: 3, strvalue }));
  followLink('1', share(1, { type: 1, value: 3, strvalue: '{"info":{"mPetId":3,"mstar":2}}' }));
  // The link names share 20 while the line carries share 15, so it is refused.
  expect(followLink('20', share(15, team))).toBe(false);
  // `1e9` would pass as a number in JavaScript, but ids in links may consist of digits only. It
  // must add nothing to `calls`.
  followLink('itemId:1e9', share(15, team));
  expect(calls).toEqual([
    ['join', 2, 20, 68],
    ['go to', 3230],
    // His own team; to the third he can't go yet.
    ['go to', 3230],
    ['open', 'GeneralSharePanel', expect.objectContaining({ info: expect.objectContaining({ mPetId: 3, mstar: 2 }) })],
  ]);
  // Row 1 of the tips has no `des`, so the text of the link falls back to the general's name.
  expect(chat.analyzeCn(share(1, { type: 1, value: 3 }))).toContain('关羽');
});
