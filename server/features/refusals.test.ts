import { expect, it } from 'vitest';
import { createTestServer, TestClient } from '../testing';

it('melts equipment only, and nothing while one of the pieces is not there', () => {
  const client = TestClient.enter(createTestServer());
  const { datas = [] } = client.last('sc_bag_init_data')!;
  const handleOf = (id: number) => datas.find((item) => item.id === id)!.handle!;
  const [piece, nameCard] = [datas[0]!.handle!, handleOf(8051)];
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

it('hears of payments while somebody is still signing in', () => {
  const server = createTestServer();
  new TestClient(server);
  expect(server.pay({ roleId: 1 })).toBe(false);
});
