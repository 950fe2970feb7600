/*
 * Plays the daily dungeons through a test client and checks refusals, counts and rewards. Before
 * each test a new server is made whose clock is a variable here, so a test passes hours by adding
 * to it and then ticking or asking again. Most steps read the refusal of a request, where
 * undefined means that it went through.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { battleOf } from '../../../battle/hall';
import type { GameServer } from '../../../game/GameServer';
import { createTestServer, landBlow, mondayNoon, TestClient } from '../../../testing';
import { character } from '../../character';

const minute = 60_000;
/**
 * In milliseconds. The server reads it through a closure, so a new value takes effect at once.
 */
let now = 0;
let server: GameServer;
let client: TestClient;

const player = () => server.findPlayer('tester')!;
const command = (text: string) => server.runCommand(player(), text);
/**
 * type 1 fights and type 2 sweeps.
 */
const use = (type: number, fbid: number, fbindex: number) =>
  client.refusalOf('cs_material_challenge', { type, fbid, fbindex });
function win(fbid: number, fbindex: number): void {
  use(1, fbid, fbindex);
  battleOf(player())!.end(true);
  client.request('cs_raid_get_boss_reward');
  client.request('cs_raid_exit_raid');
}

beforeEach(() => {
  now = mondayNoon;
  server = createTestServer({ now: () => now, masters: ['tester'] });
  client = TestClient.enter(server);
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => vi.restoreAllMocks();
});

it('a dungeon is for players who are far and strong enough, one difficulty after the other', () => {
  expect(use(1, 1, 1)).toBe('15级开启');
  command('level 16');
  // One refusal for each check in turn: level, dungeon, difficulty, order of difficulties, and a
  // sweep before the first victory.
  expect([use(1, 3, 1), use(1, 77, 1), use(1, 1, 9), use(1, 1, 2), use(2, 1, 1)]).toEqual([
    '主角达到22级开启',
    '没有这个副本',
    '没有这个副本',
    '需通关前一难度',
    '尚未通关，无法扫荡',
  ]);
  win(1, 1);
  expect(client.last('sc_material_playerinfo')?.layerlist).toEqual([{ fbid: 1, count: 1 }]);
  expect([use(1, 1, 1), use(1, 1, 2)]).toEqual(['已通关，可直接扫荡', '战力不足']);
});

it('two uses a day are free, a third one is paid for, and there are no more until the next day', () => {
  command('level 16');
  // The victory is the first use, so the sweep after it is the second and still free.
  win(1, 1);
  expect([use(2, 1, 1), client.last('gold_change')?.type]).toEqual([undefined, 1]);
  command('money 2 -490');
  expect(use(2, 1, 1)).toBe('元宝不足');
  command('money 2 10');
  expect(use(2, 1, 1)).toBeUndefined();
  expect(client.last('sc_material_playerinfo')?.countlist).toEqual([{ fbid: 1, count: 3 }]);
  // Money is added first, so that the refusal can come from the count alone.
  command('money 2 100');
  expect(use(2, 1, 1)).toBe('挑战次数不足');
  now += 24 * 60 * minute;
  server.tick();
  // The emptied list reaches the client as undefined.
  expect([client.last('sc_material_playerinfo')?.countlist, use(2, 1, 1)]).toEqual([undefined, undefined]);
});

it('tries for experience come from money and tickets; the factor is raised in the battle alone', () => {
  command('level 18');
  expect(client.refusalOf('cs_material_exp_level_up')).toBe('不在经验副本中');
  expect(client.refusalOf('cs_material_exp_buy_ticket')).toBe('演武令数量不足');
  command('item 200008');
  expect([client.refusalOf('cs_material_exp_buy_ticket'), client.refusalOf('cs_material_exp_buy_count')]).toEqual([
    undefined,
    undefined,
  ]);
  expect(client.refusalOf('cs_material_exp_buy_count')).toBe('购买次数已达上限');
  // Four tries: the free ones, those from the single purchase, and one from the ticket.
  for (let tries = 4; tries > 0; tries--) {
    expect(client.refusalOf('cs_material_exp_challenge')).toBeUndefined();
    landBlow(player());
    client.request('cs_raid_exit_raid');
  }
  expect(client.refusalOf('cs_material_exp_challenge')).toBe('挑战次数不足');
});

it.each([
  ['leaves', () => client.request('cs_raid_exit_raid')],
  ['is cut off', () => client.close()],
])('whoever %s before the last wave keeps what the others have brought', (_, leave) => {
  command('level 18');
  client.request('cs_material_exp_challenge');
  const own = character(player());
  // The number is copied before the fight, while own is kept to be read after the player has left.
  const { exp } = own;
  const battle = battleOf(player())!;
  landBlow(player());
  // Fighters without an owner are the foes; removing them beats the wave without a real fight.
  for (const [handler, { owner }] of battle.fighters) if (!owner) battle.fighters.delete(handler);
  battle.report(player(), []);
  // Ten seconds carry the battle over the pause, and the next wave brings the reward for the one
  // before.
  now += minute / 6;
  battle.tick();
  const [gained] = client.last('sc_material_exp_update_exp')!.rewards!;
  leave();
  expect(own.exp - exp).toBe(gained!.count);
});

it('tries of the hunt come back one by one and can be bought while some are missing', () => {
  command('level 60');
  const hunt = (index: number) => client.refusalOf('cs_wild_challenge', { index });
  // There are three opponents, so a fourth does not exist, and nothing can be bought while no try
  // is missing.
  expect([hunt(4), client.refusalOf('cs_wild_buy_challenge_count')]).toEqual(['对手已变更', '挑战次数已达上限']);
  for (let tries = 10; tries > 0; tries--) {
    expect(hunt(1)).toBeUndefined();
    landBlow(player());
    client.request('cs_raid_exit_raid');
    client.request('cs_wild_get_info');
  }
  expect([hunt(1), client.refusalOf('cs_wild_buy_challenge_count')]).toEqual(['挑战次数不足', undefined]);
  // 61 minutes are 3660 seconds, enough for two recoveries of 1800. With the bought try that makes
  // 3.
  now += 61 * minute;
  client.request('cs_wild_get_info');
  expect(client.last('sc_wild_init_info')).toMatchObject({ leftcount: 3, buycount: 1 });
});

it('a boss of his own is fought until he is beaten, once a day, and swept from then on', () => {
  command('level 80');
  const fight = (type: number) => client.refusalOf('cs_private_boss_challenge', { type, fbid: 1 });
  // The second round shows that a defeat neither uses up the day's fight nor opens the sweep.
  for (const isWin of [false, true]) {
    expect([fight(1), fight(0)]).toEqual(['尚未击败，无法扫荡', undefined]);
    battleOf(player())!.end(isWin);
    client.request('cs_raid_exit_raid');
  }
  expect(fight(0)).toBe('挑战次数不足');
  now += 24 * 60 * minute;
  expect([fight(1), fight(1)]).toEqual([undefined, '挑战次数不足']);
});
