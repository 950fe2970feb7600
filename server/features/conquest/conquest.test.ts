/*
 * Plays the fight for the cities with two clients on a server whose clock the tests set by hand.
 * Both have entered before each test. Refusals are compared by their message, which shows which of
 * the checks stopped a request; standings and amounts are partly read straight from the server.
 */
import { beforeEach, expect, it } from 'vitest';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import { createTestServer, TestClient } from '../../testing';
import { amountOf } from '../actor';
import { guildOf } from '../guild/own';
import { standing } from './standing';

let now: Date;
let server: GameServer;
let one: TestClient;
let other: TestClient;
const player = (account: string) => server.findPlayer(account)!;

beforeEach(() => {
  // A Monday.
  now = new Date(2027, 0, 4, 12);
  // The server asks for the time through this function, so giving now a new value moves its clock.
  server = createTestServer({ masters: ['one', 'other'], now: () => now.getTime() });
  [one, other] = ['one', 'other'].map((account) => TestClient.enter(server, account)) as [TestClient, TestClient];
  for (const client of [one, other]) {
    client.command('level 60');
    client.request('cs_plunderCity_enter');
  }
});

/** What the server says to something that it refuses. */
function operate(client: TestClient, type: number, ...id: number[]): string | undefined {
  // Without this an earlier refusal would be taken for the answer to this request.
  client.pushes.length = 0;
  client.request('cs_plunderCity_operator', { type, id });
  return client.last('sc_error_code')?.msg;
}

it('a march goes over real roads and costs grain; everybody sees who holds what', () => {
  // Both start in city 1. The first way has no road from 1 to 5, the second does not begin where
  // he stands, the third is empty; the last tries to hold a place in the base.
  expect([operate(one, 1, 1, 5), operate(one, 1, 2, 5), operate(one, 1), operate(one, 2, 1)]).toEqual([
    '道路不通',
    '道路不通',
    '道路不通',
    '已经占领一座内城，不可占领新的内城',
  ]);
  expect(operate(one, 1, 1, 2, 5)).toBeUndefined();
  expect(one.last('sc_plunderCity_updatePerson')).toMatchObject({ id: 5, person: { grain: 280 } });
  // Place 99 does not exist and gets the same answer as a place that is taken. After he holds 6, a
  // second place is refused.
  expect([operate(one, 2, 99), operate(one, 2, 1), operate(one, 2, 6), operate(one, 2, 7)]).toEqual([
    '内城已被占领',
    '内城已被占领',
    undefined,
    '已经占领一座内城，不可占领新的内城',
  ]);
  const seen = other.last('sc_plunderCity_updateCity')!.city!;
  expect(seen.innerList!.find(({ id }) => id === 6)?.data?.name).toBe('one');
});

it('who wins throws the other out and takes his place; both have a record of it', () => {
  for (const client of [one, other]) operate(client, 1, 1, 2);
  operate(other, 2, 5);
  const rival = player('other').actor;
  for (const account of ['one', 'other']) Object.assign(guildOf(player(account)), { id: 8, name: '白马义从' });
  expect(operate(one, 3, rival.id)).toBe('同联盟要和气生财');
  Object.assign(guildOf(player('other')), { id: 9, name: '虎贲营' });
  // Nobody with the id 1 stands in the city, which is answered like a rival who has left.
  expect([operate(one, 3, 1), operate(one, 3, rival.id)]).toEqual(['对方已离开', undefined]);
  // While the battle runs he cannot march away.
  expect(operate(one, 1, 2, 1)).toBe('副本战斗中...');
  battleOf(player('one'))!.end(true);
  one.request('cs_raid_exit_raid');
  // The winner had no place of his own, so he gets number 5; the loser is back at the base.
  expect([standing(player('one')).inner, standing(player('other')).city]).toEqual([5, 1]);
  expect(other.last('sc_plunderCity_updatePerson')).toMatchObject({ id: 1, person: { forces: 70 } });
  // He began with 100 forces and 10 orders: the victory cost 10 forces, the attack one order.
  expect(one.last('sc_plunderCity_updatePerson')).toMatchObject({ person: { forces: 90, order: 9, challenNum: 1 } });
  const [record] = other.request('cs_plunderCity_getrecord')!.record!;
  // Both records carry the result of the attacker, so iswin is true for the loser here; initiative
  // tells the two sides apart.
  expect(record).toMatchObject({ iswin: true, initiative: false, name: 'one' });
});

it('supplies have their price and their limit; forces come only at the base', () => {
  one.command('money 2 100000');
  const ingots = amountOf(player('one'), MoneyConst.yuanbao);
  const results = [
    one.request('cs_plunderCity_getForces', { count: 100 }),
    one.request('cs_plunderCity_getForces', { count: 1 }),
    one.request('cs_plunderCity_getOrder', { count: 2 }),
    one.request('cs_plunderCity_getOrder', { count: -2 }),
  ].map((reply) => reply?.ret ?? false);
  expect(results).toEqual([true, false, true, false]);
  const { FORCES, GRAIN, ARMYORDER, yuanbao } = MoneyConst;
  const held = [FORCES, GRAIN, ARMYORDER, yuanbao].map((id) => amountOf(player('one'), id));
  // Forces are paid in grain, orders in ingots: two of them for 40. The refused requests have cost
  // nothing.
  expect(held).toEqual([200, 100, 12, ingots - 40]);
  operate(one, 1, 1, 2);
  one.request('cs_plunderCity_getForces', { count: 1 });
  expect(one.last('sc_error_code')?.msg).toBe('只有在据点城中，才可补充兵力');
});

it('cities bring in something every twenty minutes; a task is paid once; the next week begins anew, with rewards', () => {
  const take = () => one.request('cs_plunderCity_getProduce')?.ret ?? false;
  const claim = (id: number) => one.request('cs_plunderCity_getTask', { id })?.ret ?? false;
  expect([take(), take()]).toEqual([true, false]);
  now = new Date(now.getTime() + 1_200_000);
  // Two takings have brought 2 × 10 = 20 points, too few for task 5.
  expect([take(), claim(5)]).toEqual([true, false]);
  standing(player('one')).score = 500;
  expect([claim(5), claim(5), one.request('cs_plunderCity_getrank')?.rank]).toEqual([true, false, 1]);

  now = new Date(2027, 0, 10, 23, 30);
  // Late on Sunday the conquest is closed. More than twenty minutes have passed since the last
  // taking, so it is the hour that refuses it.
  expect([take(), one.request('cs_plunderCity_enter')]).toEqual([false, { ret: false }]);
  const before = amountOf(player('one'), MoneyConst.yuanbao);
  now = new Date(2027, 0, 11, 0, 1);
  one.pushes.length = 0;
  server.tick();
  // He was first last week, and the tick into Monday delivers the reward for it without a request
  // from him.
  expect(amountOf(player('one'), MoneyConst.yuanbao)).toBe(before + 300);
  expect(standing(player('one'))).toMatchObject({ city: 1, score: 0, tasks: [] });
  expect(one.last('sc_plunderCity_updatePerson')).toMatchObject({ id: 1, person: { scoreCum: 0, forces: 100 } });
});

it('rivals hold cities, and march on without filling them', () => {
  const held = () => one.pushes.filter(({ name }) => name === 'sc_plunderCity_updateCity').length;
  one.pushes.length = 0;
  // An hour in steps of a minute, so that the rivals get many ticks to march in.
  for (let minutes = 0; minutes < 60; minutes++) {
    now = new Date(now.getTime() + 60_000);
    server.tick();
  }
  expect(held()).toBeGreaterThan(20);
  other.request('cs_plunderCity_enter');
  const cities = other.last('sc_plunderCity_init')!.citylist!;
  expect(cities.map(({ innerList = [] }) => innerList.length).every((count) => count < 8)).toBe(true);
});
