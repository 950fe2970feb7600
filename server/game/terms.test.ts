import { beforeEach, expect, test } from 'vitest';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import type { GameServer } from './GameServer';
import { slice } from './Player';
import { dailySlice, holdTerms, keepBought, nothingOwed, releaseTerms, renewing } from './terms';

const noted: unknown[] = [];
const points = dailySlice('testPoints', () => ({ count: 0 }), nothingOwed);
const box = dailySlice(
  'testBox',
  () => ({ taken: 0 }),
  (owner, { taken }, day) => void noted.push([owner.actor.name, day, points(owner).count - taken]),
);
const broken = dailySlice(
  'testFault',
  () => ({ count: 0 }),
  () => {
    throw new Error('a fault');
  },
);
/** Begins anew on each second day. */
const pairOf = (openDay: number) => Math.ceil(openDay / 2);
const pair = renewing(
  slice('testPair', () => ({ pair: 0 })),
  {
    isOver: (own, { server: { openDay } }) => own.pair !== pairOf(openDay),
    begin: (own, { server: { openDay } }) => Object.assign(own, { pair: pairOf(openDay) }),
    owed: (_owner, own, day) => void noted.push([own.pair, day]),
  },
);
const tries = dailySlice('testTries', () => ({ used: 0, bought: 0 }), keepBought(3));

let now: number;
let server: GameServer;
const faults: unknown[] = [];
const player = () => server.findPlayer('tester')!;
function passDays(days: number): void {
  now += days * 86_400_000;
  server.tick();
}

beforeEach(() => {
  now = mondayNoon;
  noted.length = faults.length = 0;
  server = createTestServer({ now: () => now, report: (fault) => faults.push(fault) });
  TestClient.enter(server);
});

test('what a day owes is said once, also for who is away, while everything else of that day can still be read', () => {
  points(player()).count = 5;
  box(player()).taken = 2;
  const { actor } = player();
  server.drop(player());
  passDays(3);
  passDays(1);
  expect(noted).toEqual([['tester', 1, 3]]);
  expect([points({ server, actor }).count, box({ server, actor }).taken]).toEqual([0, 0]);
});

test('a term that ends while the server is down owes what its last day did, once', () => {
  pair(player());
  now += 5 * 86_400_000;
  for (let restarts = 0; restarts < 2; restarts++) {
    const { saved } = server.world;
    server = createTestServer({ now: () => now });
    Object.assign(server.world.saved, JSON.parse(JSON.stringify(saved)));
    server.tick();
  }
  expect(noted).toEqual([[1, 2]]);
});

test('for whoever fights over midnight the day ends with the battle, or with the server', () => {
  const start = (saved?: object) => {
    server = createTestServer({ now: () => now });
    Object.assign(server.world.saved, JSON.parse(JSON.stringify(saved ?? {})));
    TestClient.enter(server);
  };
  const battle = (isOver: boolean) => (isOver ? releaseTerms : holdTerms)(player());
  for (const isCutOff of [false, true]) {
    start();
    battle(false);
    points(player()).count = 5;
    passDays(1);
    points(player()).count++;
    expect([points(player()).count, player().server.openDay]).toEqual([6, 1]);
    if (isCutOff) start(server.world.saved);
    else battle(true);
    expect([points(player()).count, player().server.openDay]).toEqual([0, 2]);
  }
});

test('a battle that begins after midnight belongs to the new day, even if nobody has noticed it yet', () => {
  now += 86_400_000;
  holdTerms(player());
  server.tick();
  expect(player().server.openDay).toBe(2);
});

test('a fault in one feature keeps none from beginning anew', () => {
  points(player()).count = broken(player()).count = 5;
  box(player());
  passDays(1);
  expect([faults.length, noted.length, points(player()).count, broken(player()).count]).toEqual([1, 1, 0, 0]);
});

test.each([
  ['all of them', 0, 2],
  ['after the free ones were used', 3, 2],
  ['those that are left', 4, 1],
  ['none that was used', 5, 0],
])('tries that were bought stay: %s', (_, used, left) => {
  Object.assign(tries(player()), { used, bought: 2 });
  passDays(1);
  passDays(1);
  expect(tries(player())).toEqual({ used: 0, bought: left });
});
