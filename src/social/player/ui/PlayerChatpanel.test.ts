import { expect, test } from 'vitest';
import { sampleTables } from '../../../../sample/build';
import { setTables } from '../../../config/testing';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { registerWindowClass } from '../../../ui/framework/windowClasses';
import { startUi, type TestUi } from '../../../ui/testing';
import { PlayerInfoModel } from '../PlayerInfoModel';
import { PlayerChatpanel } from './PlayerChatpanel';

const [me, yun, fei, bei] = [7, 20, 30, 40];

interface Talk {
  ui: TestUi;
  window: PlayerChatpanel;
}
type Step = (talk: Talk) => void;

const said = (id: number, str: string) => ({ id, str, name: `P${id}` });
const history =
  (id: number): Step =>
  ({ ui }) => {
    const chatData = [said(id, `I am ${id}`)];
    ui.server.push(S2cProtocol.sc_chat_private_init_msg, { session: `${me}:${id}`, chatData });
  };
const message =
  (id: number): Step =>
  ({ ui }) => {
    ui.server.push(S2cProtocol.sc_chat_private_new_msg, { session: `${me}:${id}`, chatData: said(id, 'hi') });
  };
const choose =
  (row: number): Step =>
  ({ ui, window }) =>
    ui.stage.tap(window.userList.getElementAt(row)!);
const close =
  (row: number): Step =>
  ({ ui, window }) => {
    const { closeBtn } = window.userList.getElementAt(row) as unknown as { closeBtn: PlayerChatpanel['input'] };
    ui.stage.tap(closeBtn);
  };

test.each<[string, number | undefined, Step[], number | undefined]>([
  ['whoever wrote last, when nobody is asked for', undefined, [], fei],
  ['the one who is read, though another one writes', yun, [message(fei)], yun],
  ['the one who is read, though somebody new writes', yun, [message(bei), history(bei)], yun],
  ['an older conversation that is opened again', yun, [history(yun)], yun],
  ['nobody before the history has come', bei, [message(fei)], undefined],
  ['somebody new after that', bei, [message(fei), history(bei)], bei],
  ['the one who is chosen', undefined, [choose(1)], yun],
  ['the next one after the first was closed', undefined, [close(0)], yun],
])('a message goes to %s, and it is his that are shown', (_, partner, steps, target) => {
  const ui = startUi();
  setTables(sampleTables);
  GG.actorModel = { actorID: me } as typeof GG.actorModel;
  const model = new PlayerInfoModel();
  GG.PlayerInfoModel = model;
  registerWindowClass('PlayerChatpanel', PlayerChatpanel);
  const talk = { ui } as Talk;
  for (const step of [history(yun), history(fei)]) step(talk);
  ui.stage.pass(100);
  talk.window = ui.manager.open('PlayerChatpanel', partner ? { id: partner } : undefined)!;
  ui.stage.pass(400);
  for (const step of steps) {
    step(talk);
    ui.stage.pass(100);
  }
  const { input, chatList } = talk.window;
  input.SetText('hello');
  ui.stage.tap(input.sendBtn);
  const sent = ui.server.requests(C2sProtocol.cs_chat_send_info).map((request) => request?.recId);
  expect([sent, ui.toasts]).toEqual(target ? [[target], []] : [[], ['没有私聊对象']]);
  expect(chatList.dataProvider).toBe(model.getChatListData()[`${me}:${target}`]);
  // What has arrived goes from the input, and what he types next stays.
  for (const [text, left] of [
    ['hello', target ? '' : 'hello'],
    ['and', 'and'],
  ]) {
    input.SetText(text!);
    GG.MessageCenter.dispatch(MessageDef.SEND_MSG_INFO_SUCCESS);
    ui.stage.pass(100);
    expect(input.input.text).toBe(left);
  }
  // What he has not sent waits for the one to whom he was writing.
  const reopen = (id: number) => {
    ui.manager.close('PlayerChatpanel');
    const window = ui.manager.open('PlayerChatpanel', { id })!;
    ui.stage.pass(400);
    return window.input.input.text;
  };
  if (target) expect([target === yun ? fei : yun, target].map(reopen)).toEqual(['', 'and']);
});
