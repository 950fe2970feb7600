/*
 * Drives the server's clock by pushes, without a network: a stub socket collects the handlers that
 * GameServer registers, and push calls one of them by its protocol id. Time moves on when a test
 * advances the engine's clock, and jumps when the server's is set. The later tests read the texts
 * and dates that DateUtils and TimeStrUtil derive from it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../../engine/time/clock';
import { DeblockType } from '../deblocking/DeblockType';
import { MessageDef } from '../events/MessageDef';
import { startTestHost, type TestHost } from '../host/testLauncher';
import { BaseSystem } from '../registry/BaseSystem';
import { GG } from '../registry/GG';
import { startKernel } from '../testing';
import { DateUtils } from './DateUtils';
import { GameServer } from './GameServer';
import { TimeStrUtil } from './TimeStrUtil';

let host: TestHost;
let push: (id: number, record: object) => void;
const morning = new Date(2024, 4, 1, 8).getTime() / 1000;

beforeEach(() => {
  startKernel();
  host = startTestHost();
  const handlers = new Map<number, (record: object) => void>();
  GG.GameSocket = {
    AddHandler: (id: number, handler: (record: object) => void, owner: object) => handlers.set(id, handler.bind(owner)),
  } as unknown as typeof GG.GameSocket;
  GG.actorModel = { loginTime: 0 } as typeof GG.actorModel;
  push = (id, record) => handlers.get(id)!(record);
  // These fields are static and would carry over from the test before; an undefined serverOpenDay
  // makes the next open day push count as the first.
  Object.assign(GameServer, { serverOpenDay: undefined, loginDay: 1, serverOpenTime: undefined, mOtherLogin: false });
  // Leaves the engine's clock between two whole seconds, at 1400 ms, so that seconds and
  // milliseconds differ by 400.
  clock.advance(1400);
  new GameServer();
});

test('moves on with the engine between pushes', () => {
  push(6, { time: morning, serverOpenTime: 5 });
  push(6, { time: morning, serverOpenTime: 0 });
  expect(GameServer.serverTime).toBe(morning);
  expect(GameServer.serverTimeMilli - morning * 1000).toBe(400);
  expect(GameServer.serverOpenTime).toBe(5);
  // loginTime takes the server time at engine moment 0, and 1 whole second had passed since.
  expect(GG.actorModel.loginTime).toBe(morning - 1);
  clock.advance(600);
  expect(GameServer.serverTime).toBe(morning + 1);
  expect(GameServer.todayId).toBe(1);
  // setHours with three arguments leaves the milliseconds alone, hence the 400 from the moment of
  // the push.
  expect(GameServer.dayEndTime).toBe(new Date(2024, 4, 1, 23, 59, 59, 400).getTime());
});

test('tells of a new day what is new about it', () => {
  class Model extends BaseSystem {
    override OnDayTimer = vi.fn();
  }
  const model = new Model();
  const unlocks = (GameServer.updateUnlocks = vi.fn());
  const event = vi.fn();
  GG.MessageCenter.addListener(MessageDef.GAME_SERVER_UPDATE_DAY, event, {});
  // The first day told is new for the unlocks, but no known day has ended, so OnDayTimer is not
  // called.
  push(7, { serverRunDay: 4, loginDay: 1 });
  clock.advance(100);
  expect(event).toHaveBeenCalledTimes(1);
  expect(unlocks.mock.calls).toEqual([[DeblockType.OpenDay]]);
  expect(model.OnDayTimer).not.toHaveBeenCalled();
  push(7, { serverRunDay: 4, loginDay: 1 });
  expect(unlocks).toHaveBeenCalledTimes(1);
  push(7, { serverRunDay: 5, loginDay: 2, mergeDay: 1 });
  expect(unlocks.mock.calls.slice(1)).toEqual([[DeblockType.OpenDay], [DeblockType.LoginDay]]);
  expect(model.OnDayTimer).toHaveBeenCalledTimes(1);
  expect(GameServer.IsMerge()).toBe(true);
});

test('a new day has begun when the server tells of it, also by a clock that is a little late', () => {
  const midnight = new Date(2024, 4, 2).getTime() / 1000;
  push(6, { time: midnight - 1 });
  push(7, { serverRunDay: 4 });
  expect(GameServer.serverTime).toBe(midnight - 1);
  // The clock stands 600 ms before midnight, within the greatest lag of 2000, so the changed day
  // moves it there. The end of the day is computed after that and falls on the 2nd.
  push(7, { serverRunDay: 5 });
  expect(GameServer.serverTime).toBe(midnight);
  expect(DateUtils.getOpenDayMS(5)).toBe(midnight * 1000);
  expect(new Date(GameServer.dayEndTime!).getDate()).toBe(2);
});

test('reloads when the account was taken over', () => {
  push(8, {});
  expect(host.calls).toEqual([['alert', '你的账号在其它地方登陆'], ['Reload']]);
  expect(GameServer.mOtherLogin).toBe(true);
});

test('writes the time left', () => {
  GameServer.setServerTime(morning);
  expect(GameServer.GetSurplusTime(morning + 65)).toBe('1分05秒');
  expect(GameServer.GetSurplusTime(morning - 5)).toBe('00秒');
  expect(GameServer.JfShow()).toBe('0小时0分钟0秒');
  expect(DateUtils.GetTimeStr(morning + 3600)).toBe('|C:4915044&T:01:00:00|');
  expect(DateUtils.GetTimeStr(morning)).toBe('活动已结束');
  expect(DateUtils.GetTimeStr(0)).toBe('');
  expect([3725, 65, -1].map((left) => TimeStrUtil.countDown(100 + left, 100))).toEqual(['01:02:05', '01:05', '00:00']);
  expect(TimeStrUtil.toSecond(99, 100)).toBe('0');
});

test('reads dates', () => {
  GameServer.setServerTime(morning);
  const date = DateUtils.StrToDate('2024.2.31-12:30');
  // February 2024 has 29 days, so the 31st runs over to 2 March. The missing seconds come from
  // moment 0.
  expect(date).toEqual(new Date(2024, 2, 2, 12, 30, new Date(0).getSeconds()));
  expect(DateUtils.StrToDate('2024.2.31-12:30')).toBe(date);
  expect(DateUtils.StrToDate('x.1')!.getTime()).toBeNaN();
  expect(DateUtils.StrToDate(undefined)).toBeNull();
  expect(DateUtils.FormatTimeString('12:30')).toBe(new Date(2024, 4, 1, 12, 30).getTime());
  expect(DateUtils.GetDay(new Date(2024, 4, 5))).toBe(7);
  expect(DateUtils.getMonthDay(2024, 2)).toBe(29);
  GameServer.serverOpenDay = 5;
  expect(DateUtils.getOpenDayMS(3)).toBe(new Date(2024, 3, 29).getTime());
});

test('reads dates where moment 0 still belongs to the year before', () => {
  vi.stubEnv('TZ', 'America/New_York');
  // The text must not occur in an earlier test: the cache would return a date that was built in
  // another time zone.
  expect(DateUtils.StrToDate('2024.2.5-1:30')).toEqual(new Date(2024, 1, 5, 1, 30));
  vi.unstubAllEnvs();
});
