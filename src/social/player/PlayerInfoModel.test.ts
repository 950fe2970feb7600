/*
 * Runs `PlayerInfoModel` together with its `DetailsData` against a test kernel: messages are
 * pushed as if by the server, the clock is moved on, and then the model's state and the requests
 * it sent are compared. The helpers `hear` and `learn` stand for a single new message and for a
 * whole history. Each test starts from a new kernel and a new model, so no conversation carries
 * over.
 */
import { beforeEach, expect, test } from 'vitest';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { PlayerInfoModel } from './PlayerInfoModel';

const [me, yun, fei, bei] = [7, 20, 30, 40];
/**
 * The own id 7 stands first in two keys and last in one, so the partner must be found by comparing
 * ids, not by position.
 */
const [withYun, withFei, withBei] = ['7:20', '30:7', '7:40'];

let kernel: Kernel;
let model: PlayerInfoModel;

const said = (id: number, str: string) => ({ id, str, name: `P${id}` });

function hear(session: string, id: number, str = ''): void {
  kernel.server.push(S2cProtocol.sc_chat_private_new_msg, { session, chatData: said(id, str) });
  // Messages dispatched inside the client reach their listeners as the clock moves on, so the
  // effects can be read after this step.
  kernel.advance(50);
}

function learn(session: string, ...messages: ReturnType<typeof said>[]): void {
  kernel.server.push(S2cProtocol.sc_chat_private_init_msg, { session, chatData: messages });
  kernel.advance(50);
}

const asked = () => kernel.server.requests(C2sProtocol.cs_chat_private_send_init).map((request) => request?.targetId);
/**
 * Gives undefined for a conversation whose history has not arrived, which differs from an empty
 * one.
 */
const texts = (session: string) => model.getChatListData()[session]?.source.map(({ str }) => str);
const people = () => model.getchatUserListData().source.map(({ info }) => info.id);

beforeEach(() => {
  // The kernel comes first, since the model registers its listeners while it is constructed. The
  // own id must be there before messages arrive, because it tells the partner from the player.
  kernel = startKernel();
  GG.actorModel = { actorID: me } as typeof GG.actorModel;
  GG.PlayerInfoModel = model = new PlayerInfoModel();
});

test.each([
  ['somebody new writes', withFei, fei, true],
  ['the own message comes back to a closed conversation', withYun, yun, false],
])('%s: the other is asked for, and the talk begins with its history', (_, session, partner, isHis) => {
  const sender = isHis ? partner : me;
  hear(session, sender, 'hi');
  // The message itself is not stored yet: it asks for the history, which will contain it.
  expect([asked(), texts(session)]).toEqual([[partner], undefined]);
  expect(model.isNewHavePrivateChat).toBe(isHis);
  learn(session, said(me, 'before'), said(sender, 'hi'));
  // The history arrives with the oldest first and is kept with the newest first, so 'before' moves
  // to the end.
  expect([texts(session), people(), model.detailsData.detailsUserIdArr]).toEqual([
    ['hi', 'before'],
    [partner],
    [partner],
  ]);
});

test('a conversation is named after its other, whomever the player is talking with', () => {
  model.setUserDate({ id: yun, name: 'Yun' });
  learn(withFei, said(me, 'a'), said(fei, 'b'));
  learn(withYun, said(me, 'c'));
  // Yun's history holds just the player's own words, so his name comes from the selected player;
  // Fei's comes from his message. Yun stands first because his talk began last.
  expect(model.getchatUserListData().source.map(({ info }) => info.name)).toEqual(['Yun', 'P30']);
  hear(withFei, fei, 'd');
  expect(model.getUserDate().id).toBe(yun);
});

test('whoever was known by his id alone gets his name as soon as he speaks', () => {
  // Nobody is selected and Bei has said nothing, so his record starts as `{ id: 40 }`, without a
  // name.
  learn(withBei, said(me, 'a'));
  hear(withBei, bei, 'b');
  expect(model.getchatUserListData().source.map(({ info }) => info.name)).toEqual(['P40']);
});

test('known conversations keep who it is and what is unread; only the other makes them unread; the oldest goes', () => {
  learn(withYun, said(yun, 'a'));
  const [talk] = model.getchatUserListData().source;
  talk!.newMsg = false;
  hear(withYun, me, 'mine');
  // The history runs from '0' to '49' and none of it is Yun's. It replaces the messages but leaves
  // the conversation object, and with it the name and the read mark.
  learn(withYun, ...Array.from({ length: 50 }, (_, index) => said(me, `${index}`)));
  expect([talk!.newMsg, talk!.info.name, people()]).toEqual([false, 'P20', [yun]]);
  // This makes 51 messages, one over the limit of 50: '0' drops out and '1' becomes the last.
  hear(withYun, yun, 'new');
  expect([talk!.newMsg, texts(withYun)!.length, texts(withYun)![0], texts(withYun)!.at(-1)]).toEqual([
    true,
    50,
    'new',
    '1',
  ]);
});

test('after one was closed the first of the others follows; who is online is told by id', () => {
  for (const [session, id] of [
    [withYun, yun],
    [withFei, fei],
    [withBei, bei],
  ] as const)
    learn(session, said(id, ''));
  // The ids go out in the order Bei, Fei, Yun, the latest conversation first.
  model.sendonLine();
  const heard: unknown[] = [];
  GG.MessageCenter.addListener(MessageDef.PLAYER_PREVITE_CLOSE, ({ session }) => heard.push(session), heard);
  model.detailsData.remove(withBei);
  kernel.advance(50);
  kernel.server.reply(C2sProtocol.cs_chat_check_online, { onlineStatus: [true, false, true] });
  // The reply is matched with the ids as they were asked: Fei is second and false, Yun third and
  // true. Matched with the list left after the removal, the two would be swapped.
  expect([yun, fei, 99].map((id) => model.detailsData.isOnline(id))).toEqual([true, false, undefined]);
  // Both removals happen before the clock moves, so both messages find an empty list and report no
  // successor.
  for (const session of [withFei, withYun]) model.detailsData.remove(session);
  kernel.advance(50);
  expect([heard, model.getUserDate()]).toEqual([[withFei, undefined, undefined], {}]);
  model.sendonLine();
  // With no conversation left nothing is sent, so the count stays at the one earlier request.
  expect(kernel.server.requests(C2sProtocol.cs_chat_check_online).length).toBe(1);
});

test('the frame of the head changes when the server says so', () => {
  kernel.server.push(S2cProtocol.sc_avatar_info, { useid: 1, avatars: [{ avatarid: 1 }, { avatarid: 3 }] });
  model.sendChangeHead(3);
  // The request alone changes nothing: frame 1 stays in use until the server agrees.
  expect([model.curHeadKuangId, Object.keys(model.headKuangInfo)]).toEqual([1, ['1', '3']]);
  kernel.server.reply(C2sProtocol.cs_change_avatar, { ret: true });
  model.sendChangeHead(1);
  kernel.server.reply(C2sProtocol.cs_change_avatar, { ret: false });
  expect(model.curHeadKuangId).toBe(3);
});
