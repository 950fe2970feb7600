import { beforeEach, expect, it } from 'vitest';
import { item } from '../../sample/entries';
import { holdRewards } from '../battle/spoils';
import { mailbox } from '../features/mail/box';
import { Refusal } from '../game/Player';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { freeCells, itemCount } from './bag';
import { exchange, give, pay } from './trade';

const [stone, refineStone, pouch, fragments, card] = [200001, 200002, 200011, 241111, 231111];
const clothes = 100100;
const gold = (count: number) => ({ type: 0, id: 1, count });

let now = mondayNoon;
let client: TestClient;
const player = () => [...client.server.players][0]!;
const command = (cmd: string) => client.command(cmd);
const use = (id: number, count: number, selectIdx = 0) => {
  client.request('cs_bag_use_item', { id, count, selectIdx });
  return client.last('sc_bag_user_item_back');
};

beforeEach(() => {
  now = mondayNoon;
  client = TestClient.enter(createTestServer({ masters: ['tester'], now: () => now }));
  client.pushes.length = 0;
});

it.each([
  ['a currency', [item(stone, 1), gold(10001)], [], 1, '铜钱不足'],
  ['an item', [gold(1), item(stone, 4)], [], 1, '强化石数量不足'],
  ['enough for all times', [item(stone, 2)], [item(refineStone, 1)], 2, '强化石数量不足'],
  ['room', [item(stone, 1)], [gold(1), item(clothes, 91)], 1, '背包满了'],
  ['a sensible number', [gold(1)], [item(stone, 1)], -5, '数量不足'],
  ['a whole number', [gold(1)], [item(stone, 1)], 0.5, '数量不足'],
])('takes and gives nothing without %s', (_, costs, goods, times, reason) => {
  give(player(), [item(stone, 3)]);
  client.pushes.length = 0;
  expect(() => exchange(player(), costs, goods, times)).toThrow(new Refusal(reason));
  expect(client.pushes).toEqual([]);
});

it('piles up what is alike, and keeps pieces apart', () => {
  give(player(), [item(stone, 3), item(clothes, 2), gold(5), item(stone, 1), item(101, 7)]);
  expect(client.pushes).toMatchObject([
    { name: 'sc_bag_deal_add_item', body: { data: { id: stone, count: 4 } } },
    { name: 'sc_bag_deal_add_item', body: { data: { id: clothes, count: 1 } } },
    { name: 'sc_bag_deal_add_item', body: { data: { id: clothes, count: 1 } } },
    { name: 'gold_change', body: { type: 1, value: 10012 } },
  ]);
  pay(player(), [item(stone, 1)], 4);
  expect(client.pushes.at(-1)!.name).toBe('sc_bag_deal_delete_item');
});

it.each([
  ['a pouch twice', pouch, 2, 0, { tipIndex: 0, rewards: [{ type: 0, id: 1, count: 20000 }] }],
  ['more than there are', pouch, 6, 0, { tipIndex: 5 }],
  ['a negative number', pouch, -1, 0, { tipIndex: 5 }],
  ['what is no box', stone, 1, 0, { tipIndex: 2 }],
  ['fragments for two generals', fragments, 60, 0, { tipIndex: 0, rewards: [{ type: 1, id: card, count: 2 }] }],
  ['fragments for half a general', fragments, 15, 0, { tipIndex: 2 }],
  ['a choice that does not exist', 200031, 1, 9, { tipIndex: 2 }],
  ['a choice', 200031, 2, 2, { tipIndex: 0, rewards: [{ type: 1, id: 200002, count: 100 }] }],
])('uses %s', (_, id, count, choice, answer) => {
  for (const cmd of [`item ${pouch} 5`, `item ${fragments} 60`, `item ${stone}`, 'item 200031 5']) command(cmd);
  expect(use(id, count, choice)).toEqual(answer);
});

it('lets things end, the soonest to end is spent first', () => {
  const limited = 200021;
  command(`item ${limited} 2`);
  now += 86400_000;
  command(`item ${limited} 2`);
  pay(player(), [item(limited, 1)]);
  now += 6 * 86400_000;
  expect([use(limited, 3), itemCount(player(), limited)]).toMatchObject([{ tipIndex: 5 }, 2]);
  client.server.tick();
  expect(client.last('sc_bag_deal_delete_item')).toBeDefined();
  now += 86400_000;
  expect(use(limited, 1)).toEqual({ tipIndex: 6 });
});

it('sells rows of cells', () => {
  const before = freeCells(player());
  client.request('cs_bag_add_grid', { bagNum: 2 });
  expect([client.last('gold_change'), freeCells(player()) - before]).toEqual([{ type: 2, value: 450 }, 10]);
  for (const bagNum of [0, -1, 99]) {
    client.request('cs_bag_add_grid', { bagNum });
    expect(client.last('sc_error_code')).toEqual({ msg: '格子不能继续扩张' });
  }
  const again = TestClient.enter(client.server);
  expect(again.last('sc_actor_base')!.bagnum).toBe(2);
});

it('gives what a battle has brought as far as there is room, and sends the rest', () => {
  command(`item ${clothes} 200`);
  const before = itemCount(player(), clothes);
  holdRewards(player(), [gold(5), item(clothes, 1)]);
  client.request('cs_raid_get_boss_reward');
  client.request('cs_raid_get_boss_reward');
  expect([client.last('gold_change'), itemCount(player(), clothes)]).toEqual([{ type: 1, value: 10005 }, before]);
  expect(mailbox(player()).mails.map(({ rewards }) => rewards)).toEqual([[item(clothes, 1)]]);
});

it('makes a general of a card', () => {
  command(`item ${card}`);
  expect(client.request('cs_pet_active', { id: card })).toEqual({ ret: true });
  expect(client.last('sc_pet_update')!.petinfo).toMatchObject({ petid: 1111, dbid: 100_004, level: 1 });
  expect(client.request('cs_pet_active', { id: card })).toEqual({ ret: false });
  expect(client.request('cs_pet_active', { id: stone })).toEqual({ ret: false });
});
