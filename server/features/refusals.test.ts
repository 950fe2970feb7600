/*
 * Checks what the server does with requests it must turn down or answer only once: melting,
 * changing lines, acting without a role, and taking the first reward. Each test looks at the error
 * and also at what must not have happened, through the pushes of one or more clients.
 */
import { expect, it } from 'vitest';
import { createTestServer, TestClient } from '../testing';
import { settleOrder } from './orders';

it('melts equipment only, and nothing while one of the pieces is not there', () => {
  const client = TestClient.enter(createTestServer());
  const { datas = [] } = client.last('sc_bag_init_data')!;
  const handleOf = (id: number) => datas.find((item) => item.id === id)!.handle!;
  const [piece, nameCard] = [datas[0]!.handle!, handleOf(8051)];
  // In turn: a handle that nobody has, the same piece twice, and an item that is not equipment.
  // The good piece in the first two lists must survive, which the missing delete push shows below.
  for (const itemHandle of [[piece, 999], [piece, piece], [nameCard]]) {
    client.request('cs_bag_smelt', { itemHandle });
    expect(client.last('sc_error_code')).toEqual({ msg: '无法熔炼' });
  }
  expect(client.last('sc_bag_deal_delete_item')).toBeUndefined();
  client.request('cs_bag_smelt', { itemHandle: [piece] });
  expect(client.last('sc_bag_deal_smelt_result')).toMatchObject({ state: 1, len: 1 });
});

it('leaves a player in his line of the city when the other one does not exist', () => {
  const server = createTestServer();
  const [first, second] = ['a', 'b'].map((account) => TestClient.enter(server, account)) as [TestClient, TestClient];
  for (const client of [first, second]) client.request('cs_maincity_entity_changeline', { line: 1 });
  first.request('cs_maincity_entity_changeline', { line: 9 });
  first.request('cs_maincity_entity_move', { dir: 4, x: 100, y: 200 });
  expect(second.last('sc_maincity_entity_move')).toMatchObject({ x: 100, y: 200 });
});

it('lets nobody into the game without a role, and keeps his line alive', () => {
  const server = createTestServer();
  // Connected, but never entered, so there is no role yet. The heartbeat is answered all the same,
  // while other requests get an empty answer and an error.
  const stranger = new TestClient(server);
  expect(stranger.request('cs_send_heart_beat')).toEqual({ ret: true });
  expect(stranger.request('cs_team_create', { raidtype: 11, level: 1 })).toEqual({});
  expect(stranger.last('sc_error_code')).toEqual({ msg: '请先进入游戏' });
  const player = TestClient.enter(server);
  player.request('cs_team_list', { raidtype: 11, level: 1 });
  expect(player.last('sc_team_list')).toEqual({ raidtype: 11, level: 1 });
});

it('gives what the first battle shows once, and only when it is taken', () => {
  const server = createTestServer({ firstBattle: true });
  const client = TestClient.enter(server);
  const count = (of: TestClient, push: string) => of.pushes.filter(({ name }) => name === push).length;
  // Entering announces the battle but pays nothing yet.
  expect([count(client, 'first_register'), count(client, 'gold_change')]).toEqual([1, 0]);
  client.request('cs_raid_get_boss_reward');
  client.request('cs_raid_get_boss_reward');
  expect(count(client, 'gold_change')).toBe(1);
  expect(client.last('gold_change')).toEqual({ type: 1, value: 15000 });
  expect(client.last('sc_bag_deal_add_item')!.data).toMatchObject({ id: 200012, count: 1 });
  // The same account enters again: neither the announcement nor the reward may come a second time.
  const again = TestClient.enter(server);
  again.request('cs_raid_get_boss_reward');
  expect([count(again, 'first_register'), count(again, 'gold_change')]).toEqual([0, 0]);
});

it('hears of payments while somebody is still signing in', () => {
  const server = createTestServer();
  // This client stays connected without a player, and looking for the role of the order must pass
  // over it and find nobody.
  new TestClient(server);
  expect(settleOrder(server, { roleId: 1 })).toBe(false);
});
