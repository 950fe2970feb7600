/*
 * Plays the soul requests through a test client, with a fresh server for each test. The first test
 * takes one soul through activation and its five ways of growing, and notes the pushed power after
 * each stage. The table then sends requests that must fail and compares the last error text with
 * the expected one.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { souls, tokenOf } from '../../sample/souls';
import { createTestServer, TestClient } from '../testing';

const [jade, castStone, stoneDust, book] = [1002011, 1002012, 1002013, 1002014];
const [lianpo, , baiqi] = souls;
const id = lianpo!.id;

let client: TestClient;
// The token of the third soul is left out, so that activating it fails for want of its price. The
// client must stand before the first command, since the commands go through it.
beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  for (const item of [tokenOf(lianpo!), jade, castStone, stoneDust, book]) command(`item ${item} 1000`);
});

const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const soul = () => client.last('sc_generalSoul_update')?.info;
const power = () => client.last('sub_role_att_change')!.power!;
const learn = (teletnid: number) => client.request('cs_generalSoul_telent_upgrade', { id, teletnid });
const raise = (stone: number) => client.request('cs_generalSoul_StoneUp', { id, index: stone });

it('an activated soul grows in each of its ways, and the player with it', () => {
  expect(client.request('cs_generalSoul_activate', { id })).toEqual({ ret: true });
  const powers = [power()];
  const grow = (...steps: (() => unknown)[]) => {
    for (const step of steps) step();
    powers.push(power());
  };
  const level = () => client.request('cs_generalSoul_level_upgrade', { id });
  // Three steps fill level 0: after two the record shows exp 2, and the third turns them into
  // level 1 with exp 0.
  grow(level, level);
  expect(soul()!.levelData).toEqual({ level: 0, exp: 2 });
  grow(level);
  expect(soul()!.levelData).toEqual({ level: 1, exp: 0 });
  grow(() => client.request('cs_generalSoul_zhuhun', { id }));
  grow(() => client.request('cs_generalSoul_shengxing', { id }));
  grow(() => learn(101));
  grow(() => raise(1));
  expect(soul()).toMatchObject({
    zhuhuenData: { level: 1 },
    shengxingData: { level: 0, exp: 1 },
    telentData: [{ skillId: 101, level: 1 }],
    StoneData: [{ id: 1, level: 1 }],
  });
  // Equal only if the power rose at every stage: a repeated value is lost in the set, and a fall
  // is moved by the sorting.
  expect(powers).toEqual([...new Set(powers)].sort((one, other) => one - other));
});

// The requests are wrapped in functions because the table is built before a client exists.
test.each<[string, () => unknown, string]>([
  ['a soul twice', () => client.request('cs_generalSoul_activate', { id }), '无法激活'],
  ['a soul without its price', () => client.request('cs_generalSoul_activate', { id: baiqi!.id }), '白起魂印数量不足'],
  ['steps of a soul that is not there', () => client.request('cs_generalSoul_zhuhun', { id: 2 }), '将魂未激活'],
  ['such a soul in battle', () => client.request('cs_generalSoul_outbound', { id: 2 }), '将魂未激活'],
  ['a talent without a point', () => learn(101), '天赋点不足,无法升级'],
  ['a talent before those that lead there', () => learn(102), '天赋尚未解锁'],
  ['a talent of another tree', () => learn(201), '没有这个天赋'],
  ['a stone too many', () => raise(3), '没有这块符石'],
  ['a stone further than the stars let it', () => Array.from({ length: 6 }, () => raise(1)), '需提升将魂星级'],
])('refuses %s', (_, act, reason) => {
  // The first row relies on this: its own request is then the second activation.
  client.request('cs_generalSoul_activate', { id });
  act();
  expect(refusal()).toBe(reason);
});
