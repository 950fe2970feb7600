import { expect, it } from 'vitest';
import { createTestServer, TestClient } from './testing';

const newClient = (server = createTestServer(), account = 'new') => {
  const client = new TestClient(server);
  client.request('checkAccount', { token: server.signIn(account), serverid: 1 });
  return client;
};

it('accepts only a token of its own, and only the latest of an account', () => {
  const server = createTestServer();
  const old = server.signIn('a');
  const token = server.signIn('a');
  const client = new TestClient(server);
  expect(client.request('checkAccount', { token: old })).toMatchObject({ result: 1 });
  expect(client.request('checkAccount', {})).toMatchObject({ result: 1 });
  expect(client.request('checkAccount', { token })).toMatchObject({ result: 0, actorid: 0 });
});

it.each([
  ['no name', {}, 10],
  ['a taken name', { actorname: '关羽' }, 5],
  ['markup in the name', { actorname: '<b>' }, 6],
  ['a long name', { actorname: '一二三四五六七八' }, 7],
  ['a forbidden word', { actorname: '系统通知' }, 8],
  ['a wrong sex', { actorname: '张飞', sex: 2 }, 4],
  ['a good name', { actorname: '张飞', sex: 1, job: 1 }, 0],
])('creates a role or tells why not: %s', (_, request, result) => {
  const server = createTestServer();
  newClient(server, 'other').request('CreateActor', { actorname: '关羽', sex: 0 });
  expect(newClient(server).request('CreateActor', request)).toMatchObject({ result });
});

it('offers random names that can be used', () => {
  const client = newClient();
  const { actorname } = client.request('RandName', { sex: 1 })!;
  expect(client.request('CreateActor', { actorname: actorname!, sex: 1 })).toMatchObject({ result: 0, actorname });
});

it('sends the state after the reply, once, and only to the owner of the role', () => {
  const server = createTestServer();
  const client = TestClient.enter(server, 'liubei');
  const id = client.last('sc_actor_base')!.actorid!;
  expect(client.last('sc_actor_base')).toMatchObject({ actorname: 'liubei', level: 1 });
  expect(client.last('sc_base_open_day')).toEqual({ serverRunDay: 1, loginDay: 1, mergeDay: 0 });

  const thief = newClient(server, 'thief');
  for (const other of [client, thief]) {
    other.pushes.length = 0;
    expect(other.request('EnterGame', { actorid: id })).toMatchObject({ result: 1 });
    expect(other.pushes).toEqual([]);
  }
});

it('lets the latest device win', () => {
  const server = createTestServer();
  const first = TestClient.enter(server);
  const second = TestClient.enter(server);
  expect(first.last('sc_base_replace_account')).toEqual({});
  expect([first.isClosed, second.isClosed]).toEqual([true, false]);
});

it('announces a new day to those in the game, and counts their days', () => {
  let now = new Date(2024, 4, 1, 23, 59).getTime();
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server);
  now += 120_000;
  server.tick();
  server.tick();
  expect(client.last('sc_base_open_day')).toMatchObject({ serverRunDay: 2, loginDay: 2 });
  expect(client.pushes.filter(({ name }) => name === 'sc_base_open_day')).toHaveLength(2);
});

it('obeys commands of game masters alone', () => {
  const server = createTestServer({ masters: ['chief'] });
  const chief = TestClient.enter(server, 'chief');
  chief.command('money 2 -100');
  expect(chief.last('gold_change')).toEqual({ type: 2, value: 400 });
  chief.command('money 2 -401');
  expect(chief.last('sc_error_code')).toEqual({ msg: '元宝不足' });

  const player = TestClient.enter(server, 'player');
  player.command('money 2 1000');
  expect(player.last('gold_change')).toBeUndefined();
  expect(player.last('sc_error_code')).toEqual({ msg: '没有权限' });
});

it('cuts a client that sends garbage and serves the others', () => {
  const errors: unknown[] = [];
  const server = createTestServer({ report: (error) => errors.push(error) });
  const good = TestClient.enter(server, 'good');
  const bad = TestClient.enter(server, 'bad');
  bad.sendRaw(new Uint8Array([255, 255, 1, 2, 3]));
  expect([bad.isClosed, errors.length]).toEqual([true, 1]);
  expect(good.request('cs_send_heart_beat')).toEqual({ ret: true });
});
