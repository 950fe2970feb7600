import { expect, test } from 'vitest';
import { sampleTables } from '../../../../sample/build';
import { setTables } from '../../../config/testing';
import { setHostPage } from '../../../core/host/page';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { registerWindowClass } from '../../../ui/framework/windowClasses';
import { startUi } from '../../../ui/testing';
import { ChatType } from '../../constants/ChatType';
import { Chat } from '../Chat';
import type { ChatItem } from './ChatItem';
import { ChatPanel } from './ChatPanel';

const lineOf = (number: number) => ({
  type: number % 5 ? ChatType.Normal : ChatType.NormalPublic,
  id: 20 + (number % 7),
  name: `玩家${number}`,
  time: number,
  str: '桃园结义，共图大业！[a]'.repeat(1 + (number % 4)),
  share: number % 5 ? undefined : { shareId: 9, player: [{ guildid: 1 }] },
});

function start() {
  const ui = startUi();
  setTables(sampleTables);
  GG.actorModel = { actorID: 7, level: 10 } as typeof GG.actorModel;
  GG.FuliModel = { GetQQ: () => {} } as typeof GG.FuliModel;
  GG.GangModel = { myGangInfo: { mGangName: '桃园' } } as typeof GG.GangModel;
  GG.Chat = new Chat();
  registerWindowClass('ChatPanel', ChatPanel);
  return ui;
}

test('whoever reads among 1,000 lines stays on his line while new ones come, and few rows exist', () => {
  const ui = start();
  ui.server.push(S2cProtocol.sc_chat_init_msg, {
    chatDatas: Array.from({ length: 1000 }, (_, number) => lineOf(number)),
  });
  const { list } = ui.manager.open('ChatPanel', Chat.WORLD_TYPE)!;
  ui.stage.pass(300);
  const topOf = (row: ChatItem) => row.localToGlobal(0, 0).y;
  for (let step = 0; step < 30; step++) {
    list.scrollV -= 90;
    ui.stage.pass(20);
  }
  const middle = list.height / 2;
  const read = list.rows.find(({ y }) => y - list.scrollV <= middle)!;
  const { data } = read;
  const before = topOf(read as ChatItem);
  for (let second = 0; second < 60; second++) {
    ui.server.push(S2cProtocol.sc_chat_new_msg, { chatData: lineOf(1000 + second) });
    ui.stage.pass(17);
    const row = list.rows.find((one) => one.data === data)!;
    expect(Math.abs(topOf(row as ChatItem) - before)).toBeLessThan(1);
  }
  expect(list.rows.length).toBeLessThan(40);
  list.scrollV = 0;
  ui.stage.pass(20);
  expect(list.rows[0]!.data.name).toBe('玩家1059');
});

test.each([
  ['goes on writing', false],
  ['closes the chat', true],
])('a line that the host still checks is sent and gone also if the player %s', (_, isClosed) => {
  const ui = start();
  let answer = () => {};
  setHostPage({
    __CONFIG__: { __CLIENT_CONFIG_PARAM__: { checkMsgLct: true } },
    __CheckMessageLct__: (text, callback, owner) => {
      answer = () => callback.call(owner, true, text);
    },
  });
  const open = () => ui.manager.open('ChatPanel', Chat.GUILD_TYPE)!;
  const { input } = open();
  input.SetText('hello');
  ui.stage.tap(input.sendBtn);
  input.SetText('hello again');
  if (isClosed) ui.manager.close('ChatPanel');
  answer();
  ui.server.told();
  expect(ui.server.requests(C2sProtocol.cs_guild_sendchat)).toEqual([{ str: 'hello' }]);
  expect((isClosed ? open().input : input).input.text).toBe(' again');
});
