/*
 * Plays errands through a test client, against a new server for each test and with a clock that
 * the test moves itself. The helpers read the last `sc_herodispatch_init` at each call, so they
 * follow every update. The tests lead one errand from refusals to its reward and the next day,
 * then check what new errands cost and how a privilege changes their grades.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DispatchBaseConfig, errandOrder, TaskDispatchConfig } from '../../sample/tables/errands';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { chooseEnvoys } from '../../src/general_gear/dispatch/matching';
import { TaskStatus } from '../../src/general_gear/dispatch/TaskStatus';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { generalsOf } from './generals/army';
import { campOf } from './generals/strength';

let client: TestClient;
let time: number;
const command = (cmd: string) => client.command(cmd);
const refusal = () => client.last('sc_error_code')?.msg;
const news = () => client.last('sc_herodispatch_init')!;
const tasks = () => news().taskList!;

beforeEach(() => {
  // The server asks for `time` whenever it needs the clock, so adding to the variable is enough to
  // let time pass.
  time = mondayNoon;
  client = TestClient.enter(createTestServer({ masters: ['tester'], now: () => time }));
});

test('generals go on an errand that they are fit for, and bring its reward home once', () => {
  command('veteran');
  const own = generalsOf(client.server.findPlayer('tester')!);
  const envoys = own.map((general) => ({ dbid: general.dbid, star: general.star, camp: campOf(general) }));
  const away = tasks().flatMap(({ heroList = [] }) => heroList);
  const free = envoys.filter(({ dbid }) => !away.includes(dbid));
  // The last errand that has not begun yet; the veteran has others on which generals are already
  // away.
  const errand = tasks().findLast(({ status }) => !status)!;
  const row = TaskDispatchConfig[errand.taskId!]!;
  const { id } = errand;
  const state = () => tasks().find((task) => task.id === id)!.status;
  const send = (heroList: number[]) => client.request('cs_herodispatch_accept', { id, heroList });
  const finish = () => client.request('cs_herodispatch_finish', { id });
  const chosen = chooseEnvoys(row, free)!.map(({ dbid }) => dbid);

  // Generals who are away are refused first; then one too many is sent along with a fitting
  // choice, which must leave the errand open.
  send(away.slice(0, chosen.length));
  expect(refusal()).toBe('武将正在执行任务');
  send([...chosen, free.find(({ dbid }) => !chosen.includes(dbid))!.dbid]);
  expect([refusal(), state()]).toEqual(['武将不满足任务条件', TaskStatus.Open]);
  // Read before the generals leave, to compare it with what is left afterwards.
  const { intelligence = 0 } = news();
  send(chosen);
  expect([state(), intelligence - news().intelligence!]).toEqual([TaskStatus.Running, row.cost]);
  finish();
  expect([refusal(), state()]).toEqual(['任务尚未完成', TaskStatus.Running]);
  // The countdown is in seconds, the clock in milliseconds.
  time += DispatchBaseConfig.countdown * 1000;
  finish();
  expect(state()).toBe(TaskStatus.Finished);
  // Finishing again must be refused, or the reward could be had twice.
  finish();
  expect(refusal()).toBe('任务状态已改变');
  // The next day has another one for him, also if he was away at midnight.
  time += 86_400_000;
  client = TestClient.enter(client.server);
  expect(state()).toBe(TaskStatus.Open);
});

test('new errands are free at first, then they take an order or ingots', () => {
  const renew = () => client.request('cs_herodispatch_refresh');
  const ids = () => tasks().map(({ taskId }) => taskId);
  for (let count = 0; count < DispatchBaseConfig.refreshfree; count++) {
    const before = ids();
    renew();
    expect(ids().every((id, at) => id !== before[at])).toBe(true);
  }
  command(`item ${errandOrder}`);
  const ingots = () => client.last('gold_change');
  const before = ingots();
  renew();
  // The last message about money is unchanged, so the order paid and not the ingots. `dailyTimes`
  // counts the free renewals as well: three of them and this one make 4.
  expect([news().dailyTimes, ingots()]).toEqual([4, before]);
  renew();
  expect([news().dailyTimes, ingots()?.type]).toEqual([5, MoneyConst.yuanbao]);
  // Takes exactly what is left, so the next renewal is refused and must not be counted.
  command(`money 2 -${ingots()!.value}`);
  renew();
  expect([refusal(), news().dailyTimes]).toEqual(['元宝不足', 5]);
});

test('a privilege makes good errands more frequent by the third that it promises', () => {
  // Just before the good ones begin, as long as they are a quarter of all.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.68);
  // Every draw gives the same number, so all errands have one grade and the set has one member.
  const grades = () => new Set(tasks().map(({ taskId }) => TaskDispatchConfig[taskId!]!.tasktype));
  client.request('cs_herodispatch_refresh');
  expect(grades()).toEqual(new Set([3]));
  command('privilege 4');
  client.request('cs_herodispatch_refresh');
  // A quarter and a third of it make a third, so the good ones now begin at about 0.667 instead of
  // 0.75, and 0.68 is among them.
  expect(grades()).toEqual(new Set([4]));
  random.mockRestore();
});
