/*
 * Checks the order and state of the weekly rewards, the claiming of one and the countdown to their
 * reset. Each test gets a new kernel and model, put into GG because stateOf, weekRows and timeLeft
 * read it there. tell fills the model by a pushed server message, so its handling of messages is
 * tested along the way.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { QZDBModel } from './QZDBModel';
import { stateOf, timeLeft, WeekState, weekRows } from './week';

const hour = 3_600_000;

let kernel: Kernel;
let model: QZDBModel;
beforeEach(() => {
  kernel = startKernel();
  const row = (index: number, consume: number) => ({ index, consume, reward: [] });
  setTables({ CircleDrawConsumeConfig: { 1: row(1, 100), 2: row(2, 500), 3: row(3, 1000), 4: row(4, 3000) } });
  model = new QZDBModel();
  Object.assign(GG, { QZDBModel: model });
});

const tell = (consume: number, rewards: number[], resetday = 7) =>
  kernel.server.push(S2cProtocol.sc_luck_circle_consume_info, { consume, rewards, resetday });

// Places are the index, less 100 when claimable and plus 100 when taken. With 1000 spent and 1 and
// 3 taken they are 101, -98, 103 and 4, which gives the order 2, 4, 1, 3.
test.each([
  ['nothing was spent', 0, [], '1 2 3 4', false],
  ['just enough for the first', 100, [], '1! 2 3 4', true],
  ['the first was taken', 600, [1], '2! 3 4 1-', true],
  ['one in the middle was left', 1000, [1, 3], '2! 4 1- 3-', true],
  ['all that was reached was taken', 999, [2, 1], '3 4 1- 2-', false],
])('what waits comes first and what was taken last: %s', (_, consume, taken, rows, isRed) => {
  tell(consume, taken);
  const mark = { [WeekState.Open]: '', [WeekState.Claimable]: '!', [WeekState.Claimed]: '-' };
  const shown = weekRows().map((row) => `${row.index}${mark[stateOf(row)]}`);
  expect([shown.join(' '), model.isWeekRedPoint()]).toEqual([rows, isRed]);
});

// The refusal comes first and must leave the list empty, so that the second round can claim the
// same reward.
test('a reward counts as taken when the server says so', () => {
  tell(600, []);
  for (const ret of [false, true]) {
    model.sendGetReward(2);
    kernel.server.reply(C2sProtocol.cs_luck_circle_consume, { ret });
    expect(model.rewards).toEqual(ret ? [2] : []);
  }
});

// Today ends in 5.5 hours, and each day between today and the reset day adds 24 more: 11 - 9 gives
// two days and 5:30.
test.each([
  ['today', 9, 9, '奖励重置倒计时：5时30分'],
  ['in days', 11, 9, '奖励重置倒计时：2天05时30分'],
  ['not known', 0, 9, ''],
])('the week ends %s', (_, resetDay, today, text) => {
  tell(0, [], resetDay);
  Object.assign(GameServer, { serverOpenDay: today, _dayEndTime: GameServer.serverTimeMilli + 5.5 * hour });
  expect(timeLeft()).toBe(text);
});
