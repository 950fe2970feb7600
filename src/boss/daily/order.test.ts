import { beforeEach, expect, test, vi } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import type { Opening } from '../../hud/city/tables';
import { todaysActivities } from './openings';
import { inOrder } from './taskOrder';

beforeEach(() => {
  startKernel();
  return () => vi.restoreAllMocks();
});

test('tasks whose reward waits come first, those that are over last', () => {
  const state = { 1: 'taken', 2: 'open', 3: 'waits', 4: 'open' } as Record<number, string>;
  Object.assign(GG, {
    DailyModel: {
      CheckIsGetTaskReward: (id: number) => state[id] === 'taken',
      CheckCanGetTaskReward: (id: number) => state[id] === 'waits',
    },
  });
  const task = (id: number, order: number) => ({ id, order, name: '', maxtimes: 1 });
  const tasks = [task(1, 1), task(2, 20), task(3, 20), task(4, 20)];
  expect(inOrder(tasks).map(({ id }) => id)).toEqual([3, 2, 4, 1]);
});

test.each([
  ['runs', [12, 10], ['12:00', '20:00', '10:00']],
  ['has just ended', [12, 30], ['20:00', '10:00', '12:00']],
] as const)('of the activities of a Sunday one that %s', (_, [hours, minutes], order) => {
  const now = new Date(2024, 4, 5, hours, minutes).getTime();
  vi.spyOn(GameServer, 'serverTimeMilli', 'get').mockReturnValue(now);
  vi.spyOn(GameServer, 'serverTime', 'get').mockReturnValue(now / 1000);
  const activity = (type: number, ...actime: Opening[]) => {
    const texts = { activityname: '', nameicon: '', icon: '', acday: '' };
    return { type, actime, interface: 0, openlv: 0, ...texts };
  };
  setTables({
    ActivityListConfig: {
      1: activity(1, [7, '10:00', '11:00'], [0, '20:00', '21:00']),
      2: activity(2, [0, '12:00', '12:30'], [1, '12:00', '13:00']),
      16: activity(16, [0, '12:00', '13:00']),
    },
  });
  expect(todaysActivities().map(({ opening }) => opening?.[1])).toEqual(order);
});
