import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import { SevenDayThemeModel } from './SevenDayThemeModel';
import { reachOf, shortCount } from './themeRules';

test.each([
  [0, 0],
  [5, 50],
  [10, 100],
  [15, 150],
  [30, 250],
  [40, 300],
  [99, 300],
])('with %i finished tasks the bar along the boxes reaches %i', (count, reach) => {
  expect(reachOf(count, [10, 20, 40], [100, 200, 300])).toBe(reach);
});

test('numbers beside a button are short', () => {
  expect([99_999, 100_000, 250_000, 300_000_000].map(shortCount)).toEqual(['99999', '10万', '25万', '3亿']);
});

test('boxes and days: what waits, what was taken, and what the server never listed', () => {
  const { server } = startKernel();
  const task = (missionid: number, themepage = 1) => ({ missionid, themepage });
  setTables({
    WeekActiveConfig: { 2: [[task(1), task(2)], [task(1)], [task(1)]] },
    WeekActiveFinishConfig: { 2: [1, 2, 3].map((order) => ({ order, number: 10 * order })) },
  });
  const theme = new SevenDayThemeModel();
  GG.SevenDayThemeModel = theme;
  const done = [{ id: 1, status: 3 }];
  const daylist = [
    { dayno: 1, taskList: [...done, { id: 2, status: 1 }] },
    { dayno: 3, taskList: done },
  ];
  server.push(S2cProtocol.sc_sevenTheme_init, { nums: 20, reward: 0b10, actid: 2, daycnt: 2, daylist });
  const days = () => [0, 1, 2].map((day) => [theme.dayCanGet(day), theme.dayHasGet(day)]);
  expect([0, 1, 2, 3].map((box) => theme.boxRedPoint(box))).toEqual([false, true, false, false]);
  expect(days()).toEqual([
    [false, false],
    [false, false],
    [false, false],
  ]);
  server.push(S2cProtocol.sc_sevenTheme_update_task, { dayno: 1, taskList: [{ id: 2, status: 3 }] });
  server.push(S2cProtocol.sc_sevenTheme_update_task, { dayno: 2, taskList: [{ id: 1, status: 2 }] });
  expect(days()).toEqual([
    [false, true],
    [true, false],
    [false, false],
  ]);
});
