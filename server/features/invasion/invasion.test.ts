/*
 * Plays the siege with two clients on a clock moved by hand: first a wave that both share, through
 * to the fall of the city, then bought damage and props, then a city left to the bots. Before each
 * test the event is announced for 600 seconds and both players join, while the first wave is still
 * to come. Battles are not fought out; `win` calls their hooks directly.
 */
import { beforeEach, expect, test } from 'vitest';
import { invasion as place } from '../../../sample/dungeons/invasion';
import { nanmanBaseConfig, nanmanCityConfig, nanmanMonConfig } from '../../../sample/tables/invasion';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { amountOf, setMoney } from '../actor';
import { announce } from '../schedule';
import { defenderOf, invasionOf } from './state';

const { pretime, guwuCount, guwuCost } = nanmanBaseConfig;
let now: number;
let server: GameServer;
let one: TestClient;
let other: TestClient;

/**
 * Moves in steps of two seconds with one tick each, so `wait(4)` is two ticks.
 */
const wait = (seconds: number) => {
  for (let passed = 0; passed < seconds; passed += 2) {
    now += 2000;
    server.tick();
  }
};
const playerOf = (name: string) => server.findPlayer(name)!;
const errorOf = (client: TestClient) => client.last('sc_error_code')?.msg;

beforeEach(() => {
  now = mondayNoon;
  server = createTestServer({ now: () => now });
  [one, other] = ['刘备', '曹操'].map((name) => TestClient.enter(server, name)) as [TestClient, TestClient];
  one.request('cs_nanminvade_can_involve');
  expect(errorOf(one)).toBe('活动暂未开启');
  announce(server, ActNoticeType.nmrq, server.time, server.time + 600);
  // The event begins in this tick; without it both players would still be refused.
  server.tick();
  for (const client of [one, other]) client.request('cs_nanminvade_can_involve');
});

/** The player has dealt that much when it ends. */
function win(client: TestClient, name: string, handle: number, damage: number): void {
  client.request('cs_nanminvade_join_fight', { handle });
  const battle = battleOf(playerOf(name))!;
  // This feeds the ranking, while the replaced `damageOf` feeds the settlement. Both are needed
  // for the two to agree.
  battle.kind.dealt!(playerOf(name).actor.id, damage);
  battle.damageOf = () => damage;
  // Each wave of the battle is a part of the troop.
  for (let round = 1; round < place.rounds; round++) battle.kind.next!();
  battle.end(true);
  // The player has to leave the finished battle before he can ask for another.
  client.request('cs_raid_exit_raid');
}

test('a wave comes to all who are there, and what one player beats is gone for both', () => {
  expect(one.last('sc_map_enter')?.mapid).toBe(place.map);
  one.request('cs_nanminvade_join_fight', { handle: 1 });
  expect(errorOf(one)).toBe('活动未开启');
  wait(pretime);
  const isWarned = ({ pushes }: TestClient) => pushes.some(({ name }) => name === 'sc_nanminvade_refresh');
  expect([one, other].map(isWarned)).toEqual([true, true]);
  // The warning has come, but the troops follow one tick later.
  expect(one.last('sc_nanmaninvade_genmons')?.mons ?? []).toEqual([]);
  wait(2);
  const troops = () => other.last('sc_nanmaninvade_genmons')!.mons!;
  expect(one.last('sc_nanminvade_info')!.curRound).toBe(1);
  expect(new Set(troops().map(({ cityid }) => cityid))).toEqual(new Set([1, 2, 3, 4, 5]));

  const { handler } = troops()[0]!;
  win(one, '刘备', handler!, 1e9);
  expect(one.last('sc_nanminvade_reward_settlement')).toMatchObject({ clearround: 3, damagevalue: 1e9 });
  one.request('cs_nanminvade_join_fight', { handle: troops()[1]!.handler });
  // The clock has stood still since the battle began, so the whole cooldown is left.
  expect(errorOf(one)).toBe('5秒后可挑战');
  wait(2);
  expect(troops().some((troop) => troop.handler === handler)).toBe(false);
  expect(other.last('sc_nanminvade_rank')!.attackinfos![0]).toMatchObject({ name: '刘备', injure: 1e9 });

  // When the city itself has fallen, all is over, and the places are rewarded.
  const before = amountOf(playerOf('刘备'), MoneyConst.yuanbao);
  // One bite in wave 1 is 12, so the first tick brings this to 0 and the second finds home fallen
  // and finishes.
  invasionOf(server).life[0] = 1;
  wait(4);
  // The 200 are the reward for first place, which the damage of 1e9 has secured against the bots.
  expect(amountOf(playerOf('刘备'), MoneyConst.yuanbao)).toBe(before + 200);
  other.request('cs_nanminvade_can_involve');
  expect(errorOf(other)).toBe('活动暂未开启');
});

test('more damage is sold, and props work on buildings that stand', () => {
  // Enough for one more than may be bought, so it is the limit that stops the last purchase, and
  // the price left over shows that a refusal costs nothing.
  setMoney(playerOf('刘备'), MoneyConst.yuanbao, guwuCost[0]!.count * (guwuCount + 1));
  const bought = Array.from({ length: guwuCount + 1 }, () => one.request('cs_nanminvade_inspire'));
  expect(bought.map((reply) => reply!.ret ?? false)).toEqual([...Array(guwuCount).fill(true), false]);
  expect(amountOf(playerOf('刘备'), MoneyConst.yuanbao)).toBe(guwuCost[0]!.count);

  wait(pretime + 2);
  const event = invasionOf(server);
  const use = (index: number, buidingId: number) => one.request('cs_nanminvade_use_prop', { index, buidingId })!.ret;
  // The building stands, but he has no such prop yet.
  expect(use(2, 2)).toBeFalsy();
  defenderOf(playerOf('刘备')).props = [1, 2, 1];
  // Building 3 has fallen, so the repair there is refused although he has two of them.
  Object.assign(event, { life: [20_000, 1000, 0, 8000, 8000] });
  expect([use(2, 3), use(2, 2), use(3, 2), use(1, 4)].map(Boolean)).toEqual([false, true, true, true]);
  // The other player is told of the repair too, without a tick in between.
  expect(other.last('sc_nanminvade_update_hp')!.cityHp![1]).toBe(1000 + 0.3 * nanmanCityConfig[2]!.hp);
  const besiegers = event.troops.filter(({ cityid }) => cityid === 4);
  expect(besiegers.every(({ hp }) => hp <= 0.7 * nanmanMonConfig[1]!.hp)).toBe(true);
  wait(10);
  // Five ticks have passed, but the shield lasts 60 seconds, so the repaired 3400 is untouched
  // while home has lost life.
  expect(event.life[1]).toBe(3400);
  expect(event.life[0]).toBeLessThan(20_000);
});

test('without any player the city holds out long enough', () => {
  const event = invasionOf(server);
  wait(300);
  expect(event.isOn).toBe(true);
  expect(event.wave).toBeGreaterThan(4);
  // Now 700 seconds have passed, more than the event's 600. That home still has life shows that
  // its fall was not what ended it.
  wait(400);
  expect(event.isOn).toBe(false);
  expect(event.life[0]).toBeGreaterThan(0);
});
