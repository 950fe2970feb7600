/*
 * Checks the shortest ways, the limit on bought supplies, and the model as server messages and
 * replies change it. The first two groups call plain functions, while the model's tests push
 * messages through the kernel's server and look at the fields, the requests sent and the red dot.
 * Every test starts with a new kernel and model, but the ways live in the module and are built
 * anew from the tables. Time has to be advanced by hand before messages on the bus or the red dot
 * are looked at.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { GcldConst } from './GcldConst';
import { GcldModel } from './GcldModel';
import { supplyLeft } from './supplies';

/**
 * Gives every listed city 13 inner cities: `{ 1: [2] }` becomes `{ 1: { nearby: [2], count: 13 }
 * }`. A city that is no key gets no row, so no road leads out of it and its count falls back to 1.
 */
const roadsFrom = (nearby: Record<number, number[]>) =>
  Object.fromEntries(Object.entries(nearby).map(([city, to]) => [city, { nearby: to, count: 13 }]));

// 9999 with no cities means unreachable. In the case with two equal ways, 3 is looked at before 4,
// so 1 to 5 is already 2 steps over 3, and the equal sum over 4 does not replace it.
test.each<[string, Record<number, number[]>, [from: number, to: number], number, number[]]>([
  ['over another city', { 1: [2], 2: [5] }, [1, 5], 2, [2, 5]],
  ['against a one-way road', { 1: [2], 2: [5] }, [5, 1], 9999, []],
  ['to the same city', { 1: [1, 2] }, [1, 1], 0, []],
  ['on a direct road', { 1: [3, 2], 2: [3] }, [1, 3], 1, [3]],
  ['by the lower of two cities, however they are listed', { 1: [4, 3], 3: [5], 4: [5] }, [1, 5], 2, [3, 5]],
  // From 1 to 9 over 2 and 8 would be found only once 8 is looked at; over 4 and 3 it is known before.
  ['by the way that is found first', { 1: [2, 4], 2: [8], 8: [9], 4: [3], 3: [9] }, [1, 9], 3, [4, 3, 9]],
  ['round a long way', { 1: [11], 11: [10], 10: [9], 9: [2] }, [1, 2], 4, [11, 10, 9, 2]],
])('the way %s', (_, nearby, [from, to], des, roads) => {
  // InitRoads throws the earlier ways away, so no case sees the roads of the one before.
  GcldConst.InitRoads(roadsFrom(nearby));
  expect(GcldConst.wayOf(from, to)).toEqual({ des, roads });
});

// In turn: 35 / 10 is rounded down to 3; 90 could be paid but there is room for 20; 5 does not pay
// for one; a room of -4, where the player has more than the limit, gives 0 and not a negative
// count.
test('the player gets as many supplies as he can pay and keep', () => {
  const cases: [purse: number, price: number, room: number, most: number][] = [
    [35, 10, 20, 3],
    [900, 10, 20, 20],
    [5, 10, 20, 0],
    [900, 10, -4, 0],
  ];
  for (const [purse, price, room, most] of cases) expect(supplyLeft(purse, price, room)).toBe(most);
});

let kernel: Kernel;
let model: GcldModel;

// The tables are set before InitConfig, because the model's Init builds the ways from them. The
// only roads are 1 to 2 and 2 to 5. The player is 7, of guild 3.
beforeEach(() => {
  kernel = startKernel();
  const PlunderTaskConfig = { 1: { id: 1, type: 1, condition: 3 }, 2: { id: 2, type: 2, condition: 50 } };
  const PlunderBaseConfig = { liangcaiCost: 10, opentime: ['1 00:00', '7 23:00'] as const };
  setTables({ PlunderCityConfig: roadsFrom({ 1: [2], 2: [5] }), PlunderTaskConfig, PlunderBaseConfig });
  Object.assign(GG, { actorModel: { actorID: 7, guildID: 3 } });
  model = GG.GcldModel = new GcldModel();
  model.InitConfig();
});

const { sc_plunderCity_init, sc_plunderCity_updateCity, sc_plunderCity_updatePerson } = S2cProtocol;

// The first push finds city 0 and so tells no move. The second goes from 3 to 5 and drops grain
// from 40 to 0. The third names no city, which keeps 5. The model dispatches the move before it
// writes `myCityId`, yet the listener must already read 5, so it has to run after the handler has
// ended.
test('a march is told once the player already had a city; what a message leaves out is 0', () => {
  const moves: unknown[] = [];
  kernel.bus.addListener(MessageDef.GCLD_MOVE, (...move: unknown[]) => moves.push(move, model.myCityId), model);
  const person = { grain: 40, forces: 5, tasks: [1] };
  kernel.server.push(sc_plunderCity_updatePerson, { person, id: 3 });
  kernel.server.push(sc_plunderCity_updatePerson, { person: { forces: 5 }, id: 5 });
  kernel.server.push(sc_plunderCity_updatePerson, { person: { forces: 4 } });
  kernel.advance(100);
  expect(moves).toEqual([[3, 5], 5]);
  expect([model.grain, model.forces, model.tasks, model.myCityId]).toEqual([0, 4, [], 5]);
});

// From 1 to 5 are two steps at 10 grain each, so 20. No road leads to 9, so its price is 0 and
// `march(9)` sends nothing. The request starts with the city that the player leaves.
test('a march goes over the roads, and nowhere without them', () => {
  kernel.server.push(sc_plunderCity_init, { id: 1 });
  expect([model.marchPrice(5), model.marchPrice(9)]).toEqual([20, 0]);
  model.march(9);
  model.march(5);
  expect(kernel.server.requests(C2sProtocol.cs_plunderCity_operator)).toEqual([{ type: 1, id: [1, 2, 5] }]);
});

// Before any city is known the base counts 1, and so does city 9, which has no row. The update
// without an id is dropped, so city 2 keeps its two holders: the player himself and 8, the one
// fellow that is counted.
test('who holds a city: the base has as many inner cities as people, members of the guild are counted without the player', () => {
  expect([model.GetInnerCityNum(1), model.GetInnerCityNum(2), model.GetInnerCityNum(9)]).toEqual([1, 13, 1]);
  const innerList = [{ id: 1, data: { id: 7, guildID: 3 } }, { id: 2 }, { id: 4, data: { id: 8, guildID: 3 } }];
  kernel.server.push(sc_plunderCity_init, { id: 2, citylist: [{ id: 1 }, { id: 2, innerList }] });
  kernel.server.push(sc_plunderCity_updateCity, { city: { innerList: [] } });
  expect([model.GetSameGuildNum(2), model.InTheCity(2), model.InTheCity(1)]).toEqual([1, true, false]);
  expect([model.GetinnerCityInfo(2, 4)?.data?.id, model.GetinnerCityInfo(2, 3)]).toEqual([8, undefined]);
});

test('the red dot burns while something was brought in or a task is done, until nobody can enter any more', () => {
  GameServer.setServerTime(100_000);
  const dot = showRedDot(TagType.GCLD);
  // Gives the dot time to follow the model before it is read.
  const isRed = () => {
    kernel.advance(100);
    return dot.visible;
  };
  kernel.server.push(sc_plunderCity_init, { person: { produce: 1 } });
  // This message leaves `produce` out, which keeps the 1 from before; any other field would have
  // become 0.
  kernel.server.push(sc_plunderCity_updatePerson, { person: { grain: 40 } });
  expect(isRed()).toBe(true);
  model.SendProduceAward();
  kernel.server.reply(C2sProtocol.cs_plunderCity_getProduce, { ret: true, time: 100_000 });
  expect(isRed()).toBe(false);
  // 1200 seconds after the reward was taken, exactly when the next one is due. The 50 points
  // pushed next also fulfil task 2.
  GameServer.setServerTime(101_200);
  kernel.server.push(sc_plunderCity_updatePerson, { person: { scoreCum: 50 } });
  expect([isRed(), model.HasReward(), model.HasWeekReward()]).toEqual([true, true, true]);
  // 10 January 2027 is a Sunday, day 7 of the table. The opening hours end at 23:00, and that
  // minute is already outside, although a reward still waits.
  const sunday = (hour: number, minute: number) => new Date(2027, 0, 10, hour, minute).getTime() / 1000;
  const atNight = [sunday(22, 59), sunday(23, 0)].map((time) => {
    GameServer.setServerTime(time);
    kernel.server.push(sc_plunderCity_updatePerson, { person: { scoreCum: 50 } });
    return isRed();
  });
  expect(atNight).toEqual([true, false]);
  // The reply alone marks task 2 as taken, without a push. Task 1 stays unfinished with 0 of 3
  // challenges.
  model.SendTaskAward(2);
  kernel.server.reply(C2sProtocol.cs_plunderCity_getTask, { ret: true });
  expect([model.HasWeekReward(), model.tasks]).toEqual([false, [2]]);
});
