import { beforeEach, describe, expect, it, vi } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { plainStore } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { type GameParts, GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { FightType } from '../constants/FightType';
import { own, standInForPlayer } from '../testing';
import { ActivityCityModel } from './ActivityCityModel';
import { type ActivityListener, ActivityNotify } from './ActivityNotify';
import { type CityListener, CityNotify } from './CityNotify';
import { MainCityModel } from './MainCityModel';

let kernel: Kernel;
/** What the buses told, in order. */
let told: unknown[][];
let log: string[];

const tell =
  (name: string) =>
  (...args: unknown[]) =>
    void told.push([name, ...args.map(shorten)]);

/**
 * Makes recorded arguments easy to compare: a list of records becomes its handles, a message with
 * a `playerid` becomes that id, and anything else stays as it is.
 */
function shorten(value: unknown): unknown {
  if (Array.isArray(value)) return value.map((thing) => thing.handler);
  const { playerid } = (value ?? {}) as { playerid?: number };
  return playerid ?? value;
}

/**
 * `splice(0)` empties the list as it reads it, so a bare `calls()` also serves to throw away what
 * came before. `sent` works the same way.
 */
const calls = () => told.splice(0);
const sent = () => kernel.server.sent.splice(0).map(({ id }) => id);
const person = (playerid: number, more = {}) => ({ playerid, x: 100, y: 200, shows: { sex: 0, shows: [] }, ...more });

beforeEach(() => {
  log = [];
  told = [];
  // Printed errors are collected, so that a test can look for one of them.
  vi.spyOn(console, 'log').mockImplementation((line) => log.push(String(line)));
  kernel = startKernel();
  // No modules are created, because each suite builds its own model. The tables are still needed:
  // entering the city reads its map id from the configuration.
  GG.initModule({ createModules() {}, config: plainStore(sampleTables) } as unknown as GameParts);
  standInForPlayer();
});

describe('the main city', () => {
  let city: MainCityModel;
  const infos = [{ playercount: 3 }, { playercount: 60 }];
  // Plays the server's permission, unlike `city.enter()`, which is the player's request.
  const enter = (line = 1) => kernel.server.push(S2cProtocol.sc_enter_maincity, { line, infos });
  const arrive = (...ids: number[]) => {
    kernel.server.push(S2cProtocol.sc_maincity_entitys, { entitydatas: ids.map((id) => person(id)) });
  };
  const boxes = (optype: number, ...ids: number[]) => {
    const list = ids.map((boxid) => ({ boxid, x: 1, y: 2 }));
    kernel.server.push(S2cProtocol.sc_maincity_treasure_box_list, { optype, box_list: list, boxcnt: ids.length });
  };

  beforeEach(() => {
    const names = ['enterMainCity', 'exitMainCity', 'addCityEntitys', 'delCityEntity', 'addCityBoxEntitys'];
    const listener = Object.fromEntries([...names, 'delCityBoxEntity'].map((name) => [name, tell(name)]));
    CityNotify.n.register(listener as Partial<CityListener>);
    city = new MainCityModel();
  });

  it('people come, go and dress anew; the player is whom everyone follows', () => {
    enter();
    arrive(own, 8);
    arrive(8);
    // The second arrival of 8 is a duplicate: it is logged and left out, yet the views still get a
    // call, with an empty list.
    expect(calls()).toEqual([['enterMainCity'], ['addCityEntitys', [own, 8]], ['addCityEntitys', []]]);
    expect(log.some((line) => line.includes('进入的活动体异常重复!!!! playerid: 8'))).toBe(true);
    kernel.server.push(S2cProtocol.sc_maincity_entity_updateid, { playerid: 8, shows: { sex: 1 } });
    kernel.server.push(S2cProtocol.sc_maincity_entity_leave, { playerid: 8 });
    // New looks are shown as a departure followed by an arrival, which gives the first two calls;
    // the third is the real departure.
    expect(calls()).toEqual([
      ['delCityEntity', 8],
      ['addCityEntitys', [8]],
      ['delCityEntity', 8],
    ]);
    expect([city.getMainGeneral(), city.lines.map(({ id, count }) => [id, count])]).toEqual([
      own,
      [
        [1, 3],
        [2, 60],
      ],
    ]);
  });

  it.each([
    ['another line', () => city.changeLine(2)],
    ['a lost connection', () => city.OnSocketClose()],
    ['a second entry', () => enter(2)],
  ])('%s empties the city', (_, leave) => {
    enter();
    arrive(own, 8);
    calls();
    leave();
    // Only the first call is compared, since a second entry goes on to report `enterMainCity`
    // after the exit.
    expect(calls()[0]).toEqual(['exitMainCity']);
    expect(city.getEntitys()).toEqual([]);
    // Coming back with the same ids also shows that no old record is left, which would turn them
    // away as duplicates.
    enter(2);
    arrive(own, 8);
    expect(city.getEntitys()).toHaveLength(2);
  });

  it('whoever turned away before he was let in stays outside, until he asks again', () => {
    city.enter();
    city.leave();
    calls();
    // The permission comes too late and is ignored, so the people who follow are dropped as well.
    // Only a new `city.enter()` clears the mark that the player has left.
    enter();
    arrive(own, 8);
    expect([calls(), city.isInMap(), city.getEntitys()]).toEqual([[], false, []]);
    city.enter();
    enter();
    expect(city.isInMap()).toBe(true);
  });

  it('a full list of boxes takes the place of the last one, others add to it', () => {
    boxes(1, 50);
    boxes(1, 50, 51);
    boxes(0, 52);
    // Box 50 is known when it comes again, so the second list adds only 51. The list with `optype`
    // 0 first drops 50 and 51 and then adds 52.
    expect(calls()).toEqual([
      ['addCityBoxEntitys', [50]],
      ['addCityBoxEntitys', [51]],
      ...[50, 51].map((id) => ['delCityBoxEntity', id, false]),
      ['addCityBoxEntitys', [52]],
    ]);
    const take = (optype: number) => ({ optype, box_info: { boxid: 52 }, operator: own, boxcnt: 9 });
    kernel.server.push(S2cProtocol.sc_maincity_treasure_box_info, take(0));
    // A message with `optype` 0 removes nothing, but its count of 9 is still taken over.
    expect([calls(), city.SurpBoxCount]).toEqual([[], 9]);
    kernel.server.push(S2cProtocol.sc_maincity_treasure_box_info, take(1));
    expect(calls()).toEqual([['delCityBoxEntity', 52, true]]);
  });

  it('a box that somebody else opens is a failure', () => {
    const [failed, begun] = [vi.fn(), vi.fn()];
    GG.MessageCenter.addListener(MessageDef.CITY_BOX_FAILURE, failed, failed);
    GG.MessageCenter.addListener(MessageDef.CITY_BOX_BAR_START, begun, begun);
    city.openBox(50);
    // Each request is answered before the next goes out, so the failure belongs to box 50 and the
    // started bar to 51.
    kernel.server.reply(C2sProtocol.cs_maincity_open_treasure_box, { ret: false });
    city.openBox(51);
    kernel.server.reply(C2sProtocol.cs_maincity_open_treasure_box, { ret: true });
    kernel.advance(100);
    expect([failed.mock.calls.length, begun.mock.calls]).toEqual([1, [[51]]]);
  });
});

describe('maps of activities', () => {
  let model: ActivityCityModel;
  const guild = 30001;
  const enter = (mapid = guild) => kernel.server.push(S2cProtocol.sc_map_enter, { mapid, camp: 1 });
  const arrive = (...people: object[]) => kernel.server.push(S2cProtocol.sc_map_entitys, { entitydatas: people });
  const leave = (playerid: number, mapid = guild) => {
    kernel.server.push(S2cProtocol.sc_map_entity_leave, { mapid, playerid });
  };

  beforeEach(() => {
    const names = ['enterActivityMap', 'exitActivityMap', 'addActivityEntitys', 'delActivityEntity'];
    const listener = Object.fromEntries([...names, 'updateActivityStatus'].map((name) => [name, tell(name)]));
    ActivityNotify.n.register(listener as Partial<ActivityListener>);
    model = new ActivityCityModel();
  });

  it('the map is shown a moment later, unless the player has left by then', () => {
    enter();
    // Type and id are known at once, before any view is told. The id in the message, 30001, is not
    // the one that `getMapID` answers, 50001.
    expect([calls(), model.getMapType(), model.getMapID()]).toEqual([[], FightType.Gang, 50001]);
    kernel.advance(100);
    expect(calls()).toEqual([['enterActivityMap']]);
    model.leave();
    enter();
    model.leave();
    kernel.advance(100);
    // The second stay ends before its moment has passed, so it is never announced as entered,
    // though its exit is told.
    expect(calls()).toEqual([['exitActivityMap'], ['exitActivityMap']]);
    expect([model.getPrevMapType(), model.getMapType(), model.getID()]).toEqual([FightType.Gang, FightType.Scene, 0]);
  });

  it('the first enemy who is there is the target', () => {
    enter();
    arrive(person(own), person(20, { monid: 1001 }), person(21, { monid: 1002 }), person(22, { monid: 999_999 }));
    const targets = [model.getEnemyTarget()];
    for (const id of [20, 21]) {
      leave(id);
      targets.push(model.getEnemyTarget());
    }
    // When 20 goes, 21 is next; after that -1 stands for no target, even though the player himself
    // is still on the map. Number 22 was never taken in.
    expect(targets).toEqual([20, 21, -1]);
    expect(model.hasData(22)).toBe(false);
  });

  it('whoever the server takes away is gone; the player himself says so too', () => {
    enter();
    arrive(person(own), person(8));
    sent();
    // This departure names map 99 instead of the current one, so 8 has to stay.
    leave(8, 99);
    expect(model.hasData(8)).toBe(true);
    leave(own);
    expect([sent(), model.isInMap()]).toEqual([[C2sProtocol.cs_map_leave], false]);
  });

  it('a status is told once', () => {
    enter();
    arrive(person(8, { status: 1 }));
    calls();
    const tellStatus = (status: number) => {
      kernel.server.push(S2cProtocol.sc_map_update_entity_status, { mapid: guild, playerid: 8, status });
    };
    tellStatus(1);
    tellStatus(3);
    // Status 1 is what 8 arrived with, so only the change to 3 is told.
    expect(calls()).toEqual([['updateActivityStatus', 8]]);
  });

  it('a lost connection and a second entry end the stay', () => {
    enter();
    model.OnSocketClose();
    // After a lost connection the stay ends without a leave message to the server.
    expect([model.isInMap(), sent()]).toEqual([false, []]);
    enter();
    arrive(person(own), person(8));
    enter();
    expect([model.isInMap(), model.getEntitys()]).toEqual([true, []]);
    sent();
    // Asking for the map that the player is already on sends nothing.
    model.enterGang(guild);
    expect(sent()).toEqual([]);
  });
});
