/*
 * Drives the forge through a test client and checks what is pushed back. Before each test a player
 * gets level 5 and a few gems, so that the level cap and the stock in the bag are known numbers.
 * The tests cover raising all slots at once, the refusals, and the exchange of gems between bag
 * and sockets.
 */
import { beforeEach, expect, it } from 'vitest';
import { createTestServer, TestClient } from '../testing';

const [boost, refine, gems] = [0, 1, 2];
const [red, better, green, stone] = [4101, 4103, 4201, 200_002];
let client: TestClient;

const command = (cmd: string) => client.command(cmd);

beforeEach(() => {
  client = TestClient.enter(createTestServer({ masters: ['tester'] }));
  for (const cmd of ['level 5', `item ${red} 2`, `item ${better}`, `item ${green}`]) command(cmd);
  // The setup commands may push messages of their own, and the refusal test compares the whole
  // list of pushes.
  client.pushes.length = 0;
});

it('raises the lowest slots first, as far as the player has come and the copper lasts', () => {
  command('money 1 -9000');
  client.request('cs_equip_forge', { forgeType: boost, type: 2 });
  expect(client.last('sc_equip_forge')!.forgeLevel).toEqual([1, 1, 1, 1, 1, 1, 1, 1, 1, 1]);
  expect(client.last('gold_change')).toEqual({ type: 1, value: 0 });
  command('money 1 1000000');
  // The first press lifts all ten slots from 1 to 5. The second finds the lowest slot at the
  // player's level 5 and is refused.
  for (let press = 0; press < 2; press++) client.request('cs_equip_forge', { forgeType: boost, type: 2 });
  expect(client.last('sc_equip_forge')!.forgeLevel).toEqual(Array(10).fill(5));
  expect(client.last('sc_error_code')).toEqual({ msg: '锻造不能超过角色等级' });
});

it.each([
  ['without stones', () => client.request('cs_equip_forge', { forgeType: refine, type: 2 }), '精炼石数量不足'],
  ['a slot that there is not', () => client.request('cs_equip_forge', { forgeType: boost, slot: 12 }), '无法锻造'],
  ['what is no forging', () => client.request('cs_equip_forge', { forgeType: gems }), '无法锻造'],
  ['what is no gem', () => client.request('cs_gem_forge', { type: 1, index: stone }), '无法镶嵌'],
  ['a gem that is not there', () => client.request('cs_gem_forge', { type: 1, index: 4108 }), '8级红玉数量不足'],
  ['an empty socket', () => client.request('cs_gem_forge', { type: 2, index: red }), '尚未镶嵌'],
  ['a stage too early', () => client.request('cs_equip_forgeSuitLevel', { forgeType: gems }), '等级不足'],
])('refuses %s', (_, ask, msg) => {
  ask();
  expect(client.pushes).toEqual([{ name: 'sc_error_code', body: { msg } }]);
});

it('gives back the gem that makes room, and lets nobody have one gem twice', () => {
  client.request('cs_gem_forge', { type: 1, index: red, srot: 0 });
  // Slot 0 takes 4103 and 4201 and gives 4101 back, so the bag holds two of those again. Slot 1
  // then finds both gems gone and stays empty, without an error.
  for (const srot of [0, 1]) client.request('cs_gem_onekey', { index: [better, green, 0], srot });
  const told = client.pushes.flatMap(({ name, body }) => (name === 'sc_gem_onekey' ? [body] : []));
  expect(told).toMatchObject([{ result: [better, green, 0] }, { result: [0, 0, 0] }]);
  expect(client.last('sc_bag_update_item_data')).toMatchObject({ num: 2 });
  expect(client.last('sc_error_code')).toBeUndefined();
});
