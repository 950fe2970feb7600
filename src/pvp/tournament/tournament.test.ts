import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { follow } from '../../core/events/follow';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { gainOf } from './betting';
import { latestMatch } from './latestMatch';
import { vlwsModel } from './vlwsModel';

let kernel: Kernel;
let model: vlwsModel;
let gains: unknown[];
let isFighting: boolean;

const calendar = { starttime: '20:30:00', weektimedf: 2, weektimekf: 5, firststarttime: 3, firstnoticetime: 1 };

beforeEach(() => {
  kernel = startKernel();
  setTables({ XianDuMatchBaseConfig: { ...calendar, playernumber: 100 } });
  gains = [];
  isFighting = false;
  GG.UserTips.showWon = (rewards) => void gains.push(...(rewards ?? []));
  GG.getFightModel = (() => ({ isInMap: () => isFighting })) as unknown as typeof GG.getFightModel;
  GG.actorModel = {} as typeof GG.actorModel;
  model = GG.vlwsModel = new vlwsModel();
  model.InitConfig();
});

const at = (day: number, hour = 12, minute = 0) => new Date(2027, 0, day, hour, minute).getTime();
function setTime(moment: number, openDay = 30): void {
  GameServer.setServerTime(moment / 1000);
  GameServer.serverOpenDay = openDay;
}

// The fourth is a Monday; the leagues play on Tuesdays and, for all servers, on Fridays.
test.each([
  { now: at(4), next: at(5, 20, 30), own: at(5, 20, 30), all: at(8, 20, 30) },
  { now: at(5, 22), next: at(5, 20, 30), own: at(5, 20, 30), all: at(8, 20, 30) },
  { now: at(6), next: at(8, 20, 30), own: at(12, 20, 30), all: at(8, 20, 30) },
  { now: at(9), next: at(12, 20, 30), own: at(12, 20, 30), all: at(15, 20, 30) },
  { now: at(10), next: at(12, 20, 30), own: at(12, 20, 30), all: at(15, 20, 30) },
  // A young server's first tournament comes on its third day, whichever weekday that is.
  { now: at(6), openDay: 1, next: at(8, 20, 30), own: at(8, 20, 30), all: at(8, 20, 30) },
  { now: at(9), openDay: 3, next: at(12, 20, 30), own: at(9, 20, 30), all: at(15, 20, 30), isFirst: true },
  { now: at(9), openDay: 4, next: at(12, 20, 30), own: at(12, 20, 30), all: at(15, 20, 30) },
])('the leagues play on their days: case %#', ({ now, openDay, next, own, all, isFirst = false }) => {
  setTime(now, openDay);
  expect([model.MatchStartTime(), model.MatchType(false), model.MatchType(true)]).toEqual([next, own, all]);
  expect(model.FirstOpen()).toBe(isFirst);
});

test.each([
  [7, 150, 10],
  [100, 115, 115],
  [3, 133, 3],
  [0, 200, 0],
])('a stake of %i at odds of %i hundredths brings %i', (stake, odds, gain) => {
  expect(gainOf(stake, odds)).toBe(gain);
});

test('the latest match of the knockout is shown before all others', () => {
  const [early, late, first, second] = [
    { matchid: 1, type: 0, round: 1 },
    { matchid: 2, type: 0, round: 3 },
    { matchid: 3, type: 1, round: 1 },
    { matchid: 4, type: 1, round: 1 },
  ];
  expect([latestMatch(undefined), latestMatch([early!, late!]), latestMatch([late!, first!, second!])]).toEqual([
    undefined,
    late,
    first,
  ]);
});

/** A round whose fights begin in 20 seconds and last for 20. */
function beginRound(): void {
  const now = GameServer.serverTime;
  const times = { readyTime: now + 10, guessTime: now + 20, fightTime: now + 40, overTime: now + 45 };
  kernel.server.push(S2cProtocol.sc_warriors_round, { ...times, round: 1 });
}
const offer = (result = 0) =>
  kernel.server.push(S2cProtocol.sc_warriors_guess_update, { matchid: 9, guess: true, odds: [150, 250], result });
const watched = () => kernel.server.sent.filter(({ id }) => id === C2sProtocol.cs_warriors_fight).length;

test.each([
  { who: 'watches once in each round', fights: 1 },
  { who: 'has closed the window', isOpen: false, fights: 0 },
  { who: 'takes part himself', matches: [{ matchid: 1 }], fights: 0 },
  { who: 'fights elsewhere', isBusy: true, fights: 0 },
])('when the fights begin, whoever $who', ({ isOpen = true, matches, isBusy = false, fights }) => {
  setTime(at(5, 20, 30));
  if (matches) kernel.server.push(S2cProtocol.sc_warriors_match_update, { list: matches });
  model.WinOpenState = isOpen;
  isFighting = isBusy;
  beginRound();
  beginRound();
  offer();
  kernel.advance(19_000);
  expect(watched()).toBe(0);
  kernel.advance(30_000);
  expect(watched()).toBe(fights);
  beginRound();
  kernel.advance(50_000);
  expect(watched()).toBe(2 * fights);
});

const bet = (accepted: boolean) => {
  const seen: number[] = [];
  const end = follow(() => void seen.push(GG.vlwsModel.YaState));
  model.Guess(9, 0, 100, 150);
  kernel.advance(20);
  expect(seen).toEqual([0, 1]);
  end();
  kernel.server.reply(C2sProtocol.cs_warriors_guess, { accepted });
};

test('a bet that was won is told once, though two messages tell of it', () => {
  setTime(at(5));
  beginRound();
  offer();
  bet(true);
  kernel.server.push(S2cProtocol.sc_warriors_pk_result, { result: 1 });
  offer(1);
  beginRound();
  expect([gains, model.YaState]).toEqual([[{ type: 0, id: 14, count: 150 }], 0]);
});

test('a refused bet leaves nothing behind, also after the next round has begun', () => {
  setTime(at(5));
  beginRound();
  offer();
  bet(false);
  offer(1);
  expect([gains, model.YaState]).toEqual([[], 0]);

  model.Guess(9, 0, 100, 150);
  beginRound();
  model.Guess(10, 1, 100, 250);
  kernel.server.reply(C2sProtocol.cs_warriors_guess, { accepted: false });
  expect(model.YaState).toBe(2);
});
