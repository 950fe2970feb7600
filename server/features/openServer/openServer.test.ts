import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../../testing';
import { growths } from '../growths/own';
import { mailbox } from '../mail/box';

const mount = 2;

function enter(server = createTestServer({ masters: ['one'] }), account = 'one') {
  const client = TestClient.enter(server, account);
  const player = server.findPlayer(account)!;
  const errors = () =>
    client.pushes.flatMap(({ name, body }) => (name === 'sc_error_code' ? [(body as { msg: string }).msg] : []));
  return { server, client, player, errors };
}

test('what was not reached, is locked, sold out or makes no sense is refused, and costs nothing', () => {
  const { client, player, errors } = enter();
  client.command('money 2 1000');
  const money = () => player.actor.slices['character'];
  const before = structuredClone(money());
  client.request('cs_kaifuRevelry_getTargetReward', { type: mount, id: 1 });
  client.request('cs_kaifuRevelry_getTargetReward', { type: 7, id: 1 });
  client.request('cs_advanced_charger_reward', { id: 1 });
  client.request('cs_advanced_buy', { id: 5, num: 1, typ: 3 });
  for (const num of [6, 0, -1]) client.request('cs_advanced_buy', { id: 2, num, typ: 3 });
  client.request('cs_welfare_lv_reward', { no: 9 });
  expect([errors().length, money()]).toEqual([8, before]);
});

test('a page that is still open after midnight buys nothing else than it shows', () => {
  const { client, errors } = enter();
  client.command('money 2 1000');
  client.command('day 1');
  client.request('cs_advanced_buy', { id: 2, num: 1, typ: 3 });
  expect(errors()).toEqual(['商品不存在']);
  client.request('cs_advanced_buy', { id: 12, num: 1, typ: 3 });
  expect(errors()).toHaveLength(1);
});

test('at midnight the best of the day are rewarded by mail, each by his place', () => {
  const { server, client, player } = enter();
  const other = enter(server, 'two');
  growths(player).ride.stage = 3;
  growths(other.player).ride.stage = 5;
  client.command('day 1');
  const places = [player, other.player].map((one) =>
    mailbox(one).mails.flatMap(({ text }) => /第\d名/.exec(text)?.[0] ?? []),
  );
  expect(places).toEqual([['第2名'], ['第1名']]);
});

test('of a gift for few, the next one finds nothing left', () => {
  const { server, client } = enter();
  client.command('level 80');
  expect(client.request('cs_welfare_lv_reward', { no: 9 })).toEqual({ ret: true, lvReward: 2 ** 9 });
  Object.assign(server.world.saved.shared['levelGifts'] as object, { 1: { 9: 5 } });
  const other = enter(server, 'two');
  Object.assign(other.player.actor.slices['character'] as object, { level: 80 });
  expect(other.client.request('cs_welfare_lv_reward', { no: 9 })).toEqual({ ret: false });
});
