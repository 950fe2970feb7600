import { beforeEach, expect, test } from 'vitest';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { GameServer } from '../../game/GameServer';
import { freeCells, putItem } from '../../goods/bag';
import { ingots, item } from '../../goods/trade';
import { createTestServer, TestClient } from '../../testing';
import { amountOf } from '../actor';
import { sendMail } from './box';

let now: number;
let server: GameServer;
let client: TestClient;

const actor = () => server.world.saved.actors[0]!;
const owned = () => amountOf(server.findPlayer('tester')!, MoneyConst.yuanbao);
const handles = () => client.last('sc_mail_init_info')!.mailData?.map(({ handle }) => handle);

beforeEach(() => {
  now = new Date(2027, 0, 6, 12).getTime();
  server = createTestServer({ now: () => now });
  client = TestClient.enter(server);
});

test('mail reaches a player who is away, and its gifts are given once', () => {
  client.close();
  sendMail(server, actor(), { title: '奖励', text: '请查收', rewards: [ingots(30), ingots(0)] });
  client = TestClient.enter(server);
  expect(client.last('sc_mail_init_info')!.mailData).toMatchObject([{ handle: 1, title: '奖励', type: 0, receive: 0 }]);
  client.request('cs_mail_get_content', { handle: 1 });
  expect(client.last('sc_mail_detailed_info')).toMatchObject({
    mailData: { type: 1, receive: 0 },
    text: '请查收',
    rewardData: [{ type: 0, id: MoneyConst.yuanbao, count: 30 }],
  });
  const before = owned();
  client.request('cs_mail_get_reward', { handle: [1, 1, 99] });
  client.request('cs_mail_get_reward', { handle: [1] });
  expect(owned()).toBe(before + 30);
  client.request('cs_mail_get_content', { handle: 99 });
  expect(client.last('sc_error_code')?.msg).toBe('邮件不存在');
});

test('gifts for which the bag has no room stay, the others are given', () => {
  const player = server.findPlayer('tester')!;
  sendMail(server, actor(), { title: '剑', text: '', rewards: [item(100100), ingots(5)] });
  sendMail(server, actor(), { title: '元宝', text: '', rewards: [ingots(7)] });
  while (freeCells(player)) putItem(player, 100100, 1);
  const before = owned();
  client.request('cs_mail_get_reward', { handle: [1, 2] });
  expect(owned()).toBe(before + 7);
  const { updateData, showWarnBagSpace } = client.last('sc_mail_update_info')!;
  expect([updateData?.map(({ handle }) => handle), showWarnBagSpace]).toEqual([[2], true]);
});

test('a mail is gone after thirty days, read or not, unless its gifts were not taken', () => {
  sendMail(server, actor(), { title: '旧', text: '' });
  sendMail(server, actor(), { title: '礼', text: '', rewards: [ingots(30)] });
  now += 20 * 86_400_000;
  sendMail(server, actor(), { title: '新', text: '' });
  now += 10 * 86_400_000;
  server.tick();
  expect(client.last('sc_mail_delete')).toEqual({ handle: 1 });
  client.close();
  client = TestClient.enter(server);
  // A month brings other mails, too.
  expect(handles()).toEqual(expect.arrayContaining([2, 3]));
  expect(handles()).not.toContain(1);
  client.request('cs_mail_get_reward', { handle: [2] });
  now += 86_400_000;
  server.tick();
  expect(client.last('sc_mail_delete')).toEqual({ handle: 2 });
});

test('the first mail welcomes a newcomer, once', () => {
  server = createTestServer({ now: () => now, firstBattle: true });
  TestClient.enter(server).close();
  client = TestClient.enter(server);
  expect(handles()).toEqual([1]);
});
