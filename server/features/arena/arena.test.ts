/*
 * Plays the arena and the ladder through test clients, against a server whose clock the tests set.
 * The clock, the server and the first client are shared variables, built anew before each test.
 * Opponents are drawn at random, so the tests ask for the info first and then challenge somebody
 * from its answer, while places and counts that would take long to reach are written straight into
 * the standing.
 */
import { beforeEach, expect, test } from 'vitest';
import { arena, powerOfPlace } from '../../../sample/dungeons/arena';
import {
  ArenaConfig,
  ArenaMarkTargetConfig,
  ArenaRankReward2Config,
  ArenaRankRewardConfig,
  OverlordPromotionconfig,
} from '../../../sample/tables/arena';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { battleOf } from '../../battle/hall';
import { rivalWith } from '../../battle/rivals';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, TestClient } from '../../testing';
import { amountOf } from '../actor';
import { character } from '../character';
import { powerOf } from '../strength';
import { standing } from './standing';

/**
 * The server gets a function that reads this variable, so assigning it moves the time at once.
 * What happens on a tick still needs a call of server.tick().
 */
let now: number;
let server: GameServer;
let client: TestClient;

/** A Wednesday at noon. */
beforeEach(() => {
  now = new Date(2027, 0, 6, 12).getTime();
  server = createTestServer({ now: () => now });
  client = enter('刘备');
});

function enter(name: string): TestClient {
  const entered = TestClient.enter(server, name);
  character(server.findPlayer(name)!).level = 40;
  return entered;
}

const playerOf = (name = '刘备') => server.findPlayer(name)!;
const money = (id: number) => amountOf(playerOf(), id);

/**
 * Plays one whole fight: the battle is ended by hand with the wanted result, then the rewards are
 * taken and the dungeon is left, so that the next challenge does not find him still fighting. The
 * name must be that of the client's own player, because the battle is looked up by it.
 */
function fight(one: TestClient, name: string, rank: number, isWin = true): void {
  one.request('cs_arena_pk', { rank });
  battleOf(playerOf(name))!.end(isWin);
  one.request('cs_arena_get_reward');
  one.request('cs_raid_exit_raid');
}

test('whoever wins takes the place, also that of another player, and both read of it', () => {
  // The first three targets are the podium, which is only shown. From place 500 the stretches are
  // 20 long, so the first opponent after them holds a place from 380 to 399.
  const [first] = client.request('cs_arena_info')!.targets!.slice(3);
  fight(client, '刘备', first!.rank!);
  expect(client.last('sc_arena_pk_result')).toMatchObject({ rank: first!.rank, lastrank: 500, maxrank: first!.rank });

  const other = enter('曹操');
  const place = first!.rank! + 1;
  Object.assign(standing(playerOf('曹操')), { place, best: place });
  // Opponents ahead of the player are drawn at random.
  let targets = other.request('cs_arena_info')!.targets!;
  // The last stretch ends right ahead of the player, where 刘备 stands. It is 15 or 16 places long
  // here, so the loop finds him after some draws.
  while (!targets.slice(3).some(({ name }) => name === '刘备')) targets = other.request('cs_arena_info')!.targets!;
  fight(other, '曹操', first!.rank!);
  // The two have swapped: the loser gets the place from which the winner came.
  expect([standing(playerOf()).place, standing(playerOf('曹操')).place]).toEqual([place, first!.rank]);
  expect(client.request('cs_arena_getrecord')!.record!.at(-1)).toMatchObject({
    name: '曹操',
    iswin: false,
    initiative: false,
    rank: place,
    orank: first!.rank,
  });
  // Only two players hold places, so bots must fill the rest of the 50 rows.
  expect(other.request('cs_arena_rank')!.ranklist!.map(({ rank }) => rank)).toEqual(
    Array.from({ length: 50 }, (_, at) => at + 1),
  );
});

test('two who fight for one place at once do not both hold it', () => {
  const other = enter('曹操');
  const names = ['刘备', '曹操'];
  // From places 4 and 5 the first stretch is places 1 and 2, so each draw offers place 2 with a
  // chance of one half.
  for (const [at, name] of names.entries()) Object.assign(standing(playerOf(name)), { place: 4 + at, best: 4 + at });
  for (const one of [client, other]) {
    // The offered opponents are drawn at random.
    let offered: (number | undefined)[];
    do
      offered = one
        .request('cs_arena_info')!
        .targets!.slice(3)
        .map(({ rank }) => rank);
    while (!offered.includes(2));
  }
  // Both battles begin while a bot still holds place 2, so neither challenge is refused.
  for (const one of [client, other]) one.request('cs_arena_pk', { rank: 2 });
  for (const name of names) battleOf(playerOf(name))!.end(true);
  // 刘备 wins first and moves from 4 to 2. Then 曹操 wins from 5, takes 2 and sends him to 5, although
  // his own battle was against the bot.
  expect(names.map((name) => standing(playerOf(name)).place)).toEqual([5, 2]);
});

test('whoever was shown is fought, or nobody', () => {
  const { rank } = client.request('cs_arena_info')!.targets!.at(-1)!;
  enter('曹操');
  // The place now belongs to somebody other than the bot that was offered, so the challenge is
  // refused before a battle exists.
  Object.assign(standing(playerOf('曹操')), { place: rank, best: rank });
  client.request('cs_arena_pk', { rank });
  expect([client.refusals(), battleOf(playerOf())]).toEqual([['对手已变更'], undefined]);
});

test.each([1, 2, 30])('from place %d he finds six others, new ones when he asks again', (place) => {
  const own = Object.assign(standing(playerOf()), { place, best: place });
  const offers = Array.from({ length: 20 }, () => {
    const { targets } = client.request('cs_arena_info')!;
    return targets!.slice(3).map(({ rank }) => rank!);
  });
  // Six different places and his own make seven, so no offer repeats a place or names himself.
  for (const offer of offers) expect(new Set([...offer, place]).size).toBe(7);
  // At all three places the stretches are 2 long, which leaves 12 candidates for the 20 offers.
  expect(new Set(offers.flat()).size).toBeGreaterThan(8);
  // Whoever beats one behind him stays where he is.
  const last = offers.at(-1)!.at(-1)!;
  // Only the latest offer counts, hence the last one of the list. From places 1 and 2 this
  // opponent stands behind him, from place 30 ahead of him.
  fight(client, '刘备', last);
  expect([own.place, own.fought]).toEqual([Math.min(place, last), 1]);
});

test('nobody is challenged who was not offered, and challenges run out, come back and are sold', () => {
  client.request('cs_arena_info');
  // Place 1 is shown on the podium, but from place 500 it is never among those who may be
  // challenged.
  client.request('cs_arena_pk', { rank: 1 });
  expect(client.last('sc_error_code')?.msg).toBe('对手已变更');
  // Nothing can be bought while the count is still full.
  expect(client.request('cs_buy_pk')).toMatchObject({ ret: false, pkcount: 10 });
  for (let fights = 0; fights < ArenaConfig.normalPKCount; fights++) {
    const { targets } = client.request('cs_arena_info')!;
    // He loses on purpose: so he stays at place 500, and only the count changes.
    fight(client, '刘备', targets!.at(-1)!.rank!, false);
  }
  const rank = client.request('cs_arena_info')!.targets!.at(-1)!.rank!;
  // This opponent was offered just now, so only the used up count can be the reason for the
  // refusal.
  client.request('cs_arena_pk', { rank });
  expect(client.last('sc_error_code')?.msg).toBe('挑战次数不足');
  const ingots = money(MoneyConst.yuanbao);
  expect(client.request('cs_buy_pk')).toEqual({ ret: true, pkcount: 2, buycount: 1 });
  expect(money(MoneyConst.yuanbao)).toBe(ingots - ArenaConfig.pkCountPrice);
  // Half an hour brings back one challenge, on top of the two that were bought. The count of the
  // week stays at the ten that were fought.
  now += 1_800_000;
  expect(client.request('cs_arena_info')).toMatchObject({ pkcount: 3, weekpkcount: 10 });
});

test('goals are rewarded once, and places every evening', () => {
  const claim = (id: number, rewardtype: number) =>
    client.request('cs_arena_maxrank_get_reward', { id, rewardtype })?.rewardvis;
  expect([claim(1, 0), claim(1, 1), claim(99, 0)]).toEqual([undefined, undefined, undefined]);
  // This begins the week in his standing. Without it the first claim would begin it and wipe the
  // 12 fights set below.
  client.request('cs_arena_info');
  Object.assign(standing(playerOf()), { place: 3, best: 3, fought: 12 });
  expect([claim(2, 0), claim(3, 0), claim(3, 0), claim(2, 1)]).toEqual([undefined, [0, 0, 1], undefined, [0, 1]]);

  const medals = money(MoneyConst.Grading);
  // At noon this evening's reward is not due yet, so this tick pays nothing. After 21:01 the first
  // tick pays and the second must not pay again.
  server.tick();
  now = new Date(2027, 0, 6, 21, 1).getTime();
  server.tick();
  server.tick();
  client.takeMail();
  const worth = ArenaRankRewardConfig[3]!.rankReward[0]!.count;
  expect(money(MoneyConst.Grading)).toBe(medals + worth);
  // An evening that the server missed is made up for.
  now = new Date(2027, 0, 8, 9).getTime();
  server.tick();
  server.tick();
  client.takeMail();
  expect(money(MoneyConst.Grading)).toBe(medals + 2 * worth);
  // So is a week whose Sunday it missed. Its first goal was not taken.
  now = new Date(2027, 0, 12, 9).getTime();
  // Friday to Monday are four missed evenings, yet the daily prize comes once. Sunday is among
  // them, so the prize of the week is added.
  server.tick();
  client.takeMail();
  const goal = ArenaMarkTargetConfig[1]!.markReward![0]!.count;
  expect(money(MoneyConst.Grading)).toBe(medals + 3 * worth + ArenaRankReward2Config[3]!.rankReward[0]!.count + goal);
});

test('rivals have the power of their place', () => {
  // The last place itself is shared by all who have not won, so the lowest one with a holder is
  // the one before it.
  const places = [1, 10, 100, arena.lastPlace - 1];
  for (const place of places) {
    const power = powerOfPlace(place);
    expect(Math.abs(powerOf(rivalWith(power, place)) / power - 1)).toBeLessThan(0.08);
  }
});

test('the ladder: a match is found, fought and counted; a victory leads up, and the season ends on Monday', () => {
  const last = () => client.last('sc_arenaking_info')!;
  client.request('cs_arenaking_fight');
  expect(client.last('sc_error_code')?.msg).toBe('请先匹配对手');
  for (let match = 1; match <= 5; match++) {
    client.request('cs_arenaking_match');
    const found = client.last('sc_arenaking_match_back')!;
    expect(found).toMatchObject({ success: true, owner: { name: '刘备' } });
    // Neither asking again nor a broken line brings another one.
    if (match === 1) {
      client.close();
      client = TestClient.enter(server, '刘备');
    }
    client.request('cs_arenaking_match');
    expect(client.last('sc_arenaking_match_back')!.enemy).toEqual(found.enemy);
    client.request('cs_arenaking_fight');
    battleOf(playerOf())!.end(true);
    client.request('cs_raid_exit_raid');
    expect(last()).toMatchObject({ matchnum: match, win: match });
    // The window shows what belongs to the stage that it names.
    const { owner, rewards } = client.last('sc_arenaking_pk_result')!;
    expect(rewards).toEqual(OverlordPromotionconfig[owner!.stage!]!.winreward);
  }
  const { stage = 0, score = 0 } = last();
  expect(stage).toBeGreaterThan(2);
  expect(score).toBeGreaterThanOrEqual(OverlordPromotionconfig[stage]!.VictoryIntegral);
  // All five matches are used up by now. Buying more raises buynum, while matchnum goes on
  // counting those already fought.
  client.request('cs_arenaking_match');
  expect(client.last('sc_error_code')?.msg).toBe('匹配次数不足');
  client.request('cs_arenaking_op', { type: 1 });
  expect(last()).toMatchObject({ matchnum: 5, buynum: 5 });

  // The frame that his level has won.
  server.tick();
  client.request('cs_change_avatar', { avatarid: 1 });
  // Five days lead from Wednesday noon to Monday noon, when the season has ended.
  now += 5 * 86_400_000;
  server.tick();
  expect(last()).toMatchObject({ lastscore: score, matchnum: 0 });
  expect(last().stage).toBeLessThan(stage);
  client.request('cs_arenaking_op', { type: 5 });
  const ranked = client.last('sc_arenaking_rank_list')!.list!.find((one) => one.name === '刘备');
  expect(ranked).toMatchObject({ score, avatarid: 1 });
});
