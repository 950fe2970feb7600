/*
 * Plays the handbook's requests through a test client on a fresh server and checks the messages
 * that come back. Commands supply the level and the items that the steps pay with. The last test
 * is a table whose rows name a refusal, the request that provokes it and the text expected. Since
 * `last` gives the newest message of a kind, an update from before a refused step can still be
 * read after it.
 */
import { beforeEach, expect, test } from 'vitest';
import { relicOf, traveller } from '../../../sample/handbook';
import { createTestServer, TestClient } from '../../testing';

/** Cards of the first type, and one of a type that opens later. */
const [gate, cliff, horse] = [101, 102, 401];

let client: TestClient;
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  // Enough for the first type, but short of the 40 that the type of `horse` asks for.
  command('level 20');
});

const command = (cmd: string) => client.command(cmd);
const have = (id: number, count = 1) => command(`item ${id} ${count}`);
const activate = (id: number) => client.request('cs_herocard_active', { id });
const upStar = (id: number) => client.request('cs_herocard_upstar', { id });
const raise = (type: number) => client.request('cs_herocard_updashi', { type });
const use = (id: number) => client.request('cs_bag_use_item', { id, count: 1, selectIdx: 0 });
const refusal = () => client.last('sc_error_code')?.msg;

test('a card is activated and gains stars up to its quality, and with them its type rises', () => {
  have(relicOf({ id: gate }));
  activate(gate);
  expect(client.last('sc_herocard_update')?.card).toEqual({ id: gate, star: 0 });
  have(traveller, 100);
  for (let star = 0; star < 5; star++) upStar(gate);
  expect(client.last('sc_herocard_update')?.card).toEqual({ id: gate, star: 5 });
  upStar(gate);
  expect(refusal()).toBe('已达到最高星级');
  // Five stars carry the type to level 2. The third try is refused and sends no update, so the
  // last one still shows 2.
  for (let level = 0; level < 3; level++) raise(1);
  expect([client.last('sc_herocard_suit_update')?.suitlv, refusal()]).toEqual([[2, 0, 0, 0], '总星级条件不足!']);
});

test('what is found of a card again becomes travel notes, but not before the card is activated', () => {
  // One relic pays for the activation, the other is left over to become notes.
  have(relicOf({ id: gate }), 2);
  use(relicOf({ id: gate }));
  expect(client.last('sc_bag_user_item_back')).toEqual({ tipIndex: 2 });
  activate(gate);
  use(relicOf({ id: gate }));
  expect(client.last('sc_bag_user_item_back')).toMatchObject({ rewards: [{ id: traveller, count: 15 }] });
});

test.each<[string, () => unknown, string]>([
  ['a card that he cannot pay', () => activate(cliff), '风物·赤壁数量不足'],
  ['a card that nobody knows', () => activate(999), '无法激活'],
  ['stars for a card that he lacks', () => upStar(gate), '卡片未激活'],
  ['a card of a type that is closed', () => activate(horse), '40级开启'],
  ['a type that nobody knows', () => raise(9), '已达到最高等级'],
])('the player is refused %s', (_, ask, reason) => {
  // Refusals come before any change, so a client that has just entered has seen no card update.
  ask();
  expect([refusal(), client.last('sc_herocard_update')]).toEqual([reason, undefined]);
});
