import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../../testing';
import { amountOf } from '../actor';
import { mailbox } from '../mail/box';

const ingotsId = 2;

function enter(timetable = false) {
  let now = new Date(2026, 4, 1, 12).getTime();
  const server = createTestServer({ masters: ['tester'], now: () => now, timetable });
  const client = TestClient.enter(server);
  const player = server.findPlayer('tester')!;
  const command = (cmd: string) => client.command(cmd);
  const ask: TestClient['refusalOf'] = (name, body) => client.refusalOf(name, body);
  const ingots = () => amountOf(player, ingotsId);
  return { client, player, command, ask, ingots, pass: (minutes: number) => (now += minutes * 60_000) };
}

/** Ingots stand in for what cannot be sold any more: ten for each yuan. */
test.each([
  ['the whole pack after a part of it', 'assistancePacks', [3322, 3321], 680],
  ['a part after the whole pack', 'assistancePacks', [3321, 3322], 180],
  ['a part twice', 'assistancePacks', [3322, 3322], 180],
  ['two parts', 'assistancePacks', [3322, 3323], 0],
  ['a second part for the same stars', 'starPacks', [3331, 3332], 300],
  ['an offer twice', 'conditionGifts', [3302, 3302], 300],
  ['what was never on offer', 'none', [3302], 300],
])('whoever pays for %s loses nothing', (_, kind, payIds, instead) => {
  const { command, ingots } = enter();
  command(`${kind} 60`);
  const before = ingots();
  for (const payId of payIds) command(`buy ${payId}`);
  expect(ingots() - before).toBe(instead);
});

test('what was bought is taken once; when the time is over it comes by mail', () => {
  const { player, command, ask, ingots, pass } = enter();
  command('conditionGifts 60');
  const take = (type: number) => ask('cs_condition_getreward', { index: 1, type });
  expect(take(1)).toBe('没有可领取的奖励');
  command('buy 3301');
  command('buy 3302');
  const before = ingots();
  expect([take(1), take(1), take(9), ingots() - before]).toEqual([undefined, '没有可领取的奖励', '没有这个礼包', 180]);
  pass(61);
  // What is left is sent with the next request, whichever it is.
  expect([take(1), mailbox(player).mails.length, ingots() - before]).toEqual(['没有可领取的奖励', 0, 180 + 900]);
});

test('parts of growth packs cost ingots or money, once', () => {
  const { command, ask, ingots, pass } = enter();
  command('growthPacks 60');
  command('money 2 300');
  const buy = (index: number) => ask('cs_gift_bag_buy', { id: 1, index });
  const before = ingots();
  expect([buy(1), buy(1), buy(2), ingots() - before]).toEqual([undefined, '已购买', '请先购买礼包', -288]);
  pass(61);
  expect(ask('cs_gift_bag_buy', { id: 2, index: 1 })).toBe('活动已过期');
});

test('whoever comes back hears of growth packs for as long as they last', () => {
  const { player, command, pass } = enter();
  command('growthPacks 60');
  const told = () => TestClient.enter(player.server).last('sc_gift_bag_init')?.list?.length;
  expect(told()).toBe(3);
  pass(61);
  expect(told()).toBeUndefined();
});

test('packs come by themselves, once, to whoever has come far enough', () => {
  const { client, command } = enter(true);
  const told = () => client.pushes.filter(({ name }) => name === 'sc_condition_update').length;
  expect(told()).toBe(0);
  command('level 22');
  command('level 23');
  expect([told(), client.last('sc_condition_update')?.datas]).toMatchObject([
    1,
    [{ index: 1, type: 1, newgift: true }],
  ]);
});
