/*
 * Plays tournaments on a test server through client requests, with a clock that the tests move
 * themselves. Each test gets a new server with one player whose level is that of the feature and
 * who has 1000 to bet. A contest begins by command or by the calendar, time passes in ticks, and
 * then messages, balances and places are compared. Winners are drawn at random, so expectations
 * are read from the contest or do not depend on the draw.
 */
import { beforeEach, expect, test } from 'vitest';
import { tournament } from '../../../sample/dungeons/tournament';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, mondayNoon, TestClient } from '../../testing';
import { amountOf, setMoney } from '../actor';
import { standing as arenaStanding } from '../arena/standing';
import { character } from '../character';
import { contestOf, standing } from './leagues';

let now: number;
let server: GameServer;
let client: TestClient;

const player = (name = '刘备') => server.findPlayer(name)!;
const contest = () => contestOf(player())!;
const money = () => amountOf(player(), MoneyConst.ArenaKing);

function enter(name: string): TestClient {
  const entered = TestClient.enter(server, name);
  character(player(name)).level = tournament.level;
  setMoney(player(name), MoneyConst.ArenaKing, 1000);
  return entered;
}

/** A Monday at noon. */
beforeEach(() => {
  now = mondayNoon;
  server = createTestServer({ now: () => now, masters: ['刘备'] });
  client = enter('刘备');
});

function pass(seconds: number): void {
  // Small steps are needed: a tick ends one round at most, and the next one counts from that tick.
  for (let passed = 0; passed < seconds; passed += 2) {
    now += 2000;
    server.tick();
  }
}

/** Phases last 10, 20 and 20 seconds; a round ends 4 seconds later. */
const begin = () => server.runCommand(player(), 'tournament 0 10');
/**
 * A refused request brings no `accepted` and counts as false.
 */
const bet = (one: TestClient, target: number, stake: number, matchid = contest().offered) =>
  one.request('cs_warriors_guess', { matchid, target, money: stake, cross: false })?.accepted ?? false;

test('rounds lead to the champion; the player’s place is kept and rewarded', () => {
  arenaStanding(player()).place = 1;
  begin();
  const own = contest().contenders[0]!;
  // So strong that nobody stands a chance; the lots of the first round were drawn before.
  own.power = 1e9;
  // The points are to keep him among the 32 who reach the knockout even if he lost the first
  // fight.
  own.score = 100;
  const rounds: string[] = [];
  while (!contest().isOver) {
    const { type, round } = contest();
    if (rounds.at(-1) !== `${type}.${round}`) rounds.push(`${type}.${round}`);
    pass(2);
  }
  expect(rounds).toEqual(['0.1', '0.2', '0.3', '1.1', '1.2', '1.3', '1.4', '1.5']);
  // The champion wins 5 rounds, the loser of the final 4, those of the semifinals 3 and those of
  // the quarterfinals 2.
  expect([...contest().won].sort((one, other) => other - one).slice(0, 8)).toEqual([5, 4, 3, 3, 2, 2, 2, 2]);
  expect(client.last('sc_warriors_final_top')?.list?.[0]).toMatchObject({ name: '刘备' });
  expect([standing(player()).last, standing(player()).best]).toEqual([1, 1]);
  client.takeMail();
  // The reward for the first place comes by mail, so it counts only once that is taken.
  expect(money()).toBe(1000 + 5000);
  client.request('cs_warriors_last_rank', { cross: false });
  expect(client.last('sc_warriors_last_rank')?.list).toHaveLength(32);
  client.request('cs_warriors_query', { cross: false, id: 1, round: 1 });
  expect(client.last('sc_warriors_knockout_detail')).toMatchObject({ id: 1, round: 1, owner: { name: '刘备' } });
});

test('bets are paid by their odds, also to whoever has left', () => {
  const other = enter('曹操');
  begin();
  pass(12);
  const { matches, offered, odds } = contest();
  const { winner } = matches.find(({ id }) => id === offered)!;
  // Targets count from 0 and winners from 1: with winner 2, the first player bets on 1 and the
  // other on 0.
  expect([bet(client, winner - 1, 300), bet(other, 2 - winner, 300), money()]).toEqual([true, true, 700]);
  expect(client.last('sc_warriors_info')).toMatchObject({ money: 700 });
  client.close();
  // 52 seconds in all: the fights end at 50, and the next round would begin at 54.
  pass(40);
  expect(other.last('sc_warriors_pk_result')).toEqual({ result: winner });
  expect(amountOf(player('曹操'), MoneyConst.ArenaKing)).toBe(700);
  TestClient.enter(server, '刘备').takeMail();
  // The gain includes the stake: odds of 190 would give 700 + 570 = 1270.
  expect(money()).toBe(700 + Math.floor((300 * odds[winner - 1]!) / 100));
});

test.each([
  ['before the time for bets', { wait: 4 }],
  ['after it', { wait: 34 }],
  ['more than he has', { stake: 1001 }],
  ['nothing', { stake: 0 }],
  ['less than nothing', { stake: -5 }],
  ['on a third side', { target: 2 }],
  ['on another match', { matchid: 999 }],
  ['twice', { isSecond: true }],
])(
  'nobody bets %s',
  (_, { wait = 12, stake = 100, target = 0, matchid, isSecond }: Record<string, number | boolean>) => {
    begin();
    pass(Number(wait));
    if (isSecond) expect(bet(client, 1, 100)).toBe(true);
    const before = money();
    expect(bet(client, Number(target), Number(stake), matchid ? Number(matchid) : undefined)).toBe(false);
    expect([money(), contest().bets.length]).toEqual([before, isSecond ? 1 : 0]);
  },
);

test('whoever has no match of his own watches the offered one while it is fought', () => {
  begin();
  const watch = () =>
    client.request('cs_warriors_fight', { cross: false, matchid: contest().offered, type: contest().type });
  pass(12);
  watch();
  expect(battleOf(player())).toBeUndefined();
  // At 32 seconds the bets, which end at 30, have given way to the fights.
  pass(20);
  watch();
  expect(battleOf(player())).toBeDefined();
});

test('the leagues begin by themselves on their evenings, and are announced before', () => {
  // A Wednesday; months count from 0.
  now = new Date(2027, 0, 6, 20, 10).getTime();
  server.options.timetable = true;
  // The server is old enough for its own league to play on Wednesdays.
  server.world.saved.openedAt -= 30 * 86_400;
  server.tick();
  // The first tick only announces, as the beginning is still ahead but within half an hour.
  expect(contestOf(player())).toBeUndefined();
  expect(client.last('sc_announce_update')).toMatchObject({ noticeid: 1, type: 0 });
  pass(1210);
  expect(contest()).toMatchObject({ isCross: false, isOver: false, round: 1 });
});
