/*
 * Drives both event models through simulated server pushes and checks the lists, counts and red
 * points that result, then checks the step and order helpers on plain numbers. Each test starts
 * with a new kernel, the same small tables and new models, so no pushed state carries over to the
 * next.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import { AdventureLogModel } from './AdventureLogModel';
import { DragonTreasureModel } from './DragonTreasureModel';
import { inOrder, nextStep, todaysTasks } from './eventSteps';
import { ADFinishType, ADRewardType } from './rewardKinds';

const { NotFinish, Finish, HasGet } = ADFinishType;
const task = (missiondesc: string) => ({ missiondesc, condition: { value: 1 } });
/**
 * Event 3 has no tasks on its first day and four on its second: daycnt 2 picks index 1, and task
 * id 1 picks the first row there.
 */
const days = { 3: [[], ['一', '二', '三', '四'].map(task)] };
const boxes = { 3: { 1: { number: 5 }, 2: { number: 10 } } };

let server: Kernel['server'];

beforeEach(() => {
  ({ server } = startKernel());
  setTables({
    AdventureConfig: days,
    DragonTreasureConfig: days,
    AdventureFinishConfig: boxes,
    AdventurePayConfig: { 3: { 1: { pay: 30 } } },
  });
  GG.AdventureLogModel = new AdventureLogModel();
  GG.DragonTreasureModel = new DragonTreasureModel();
});

test('the log lists what waits first and what was taken last, the treasure keeps the order', () => {
  // Ids 1 to 4 are taken, unfinished, claimable and unfinished. Sorted, 3 leads, 2 and 4 keep
  // their order, and 1 ends the list.
  const daylist = [HasGet, NotFinish, Finish, NotFinish].map((status, at) => ({ id: at + 1, status }));
  const push = { actid: 3, daycnt: 2, daylist };
  server.push(S2cProtocol.sc_adventureLog_init, push);
  server.push(S2cProtocol.sc_dragonTreasure_init, push);
  const names = (model: AdventureLogModel) => todaysTasks(model).map(({ row }) => row.missiondesc);
  expect([names(GG.AdventureLogModel), names(GG.DragonTreasureModel)]).toEqual([
    ['三', '二', '四', '一'],
    ['一', '二', '三', '四'],
  ]);
});

test('news replace known tasks only, and an empty message changes nothing', () => {
  const model = GG.AdventureLogModel;
  server.push(S2cProtocol.sc_adventureLog_init, { actid: 3, daycnt: 2, nums: 4, daylist: [{ id: 1, status: 1 }] });
  // Id 9 is not in the list from the init message, so it must be dropped rather than added.
  const taskList = [
    { id: 1, status: Finish },
    { id: 9, status: Finish },
  ];
  server.push(S2cProtocol.sc_adventureLog_update_task, { dayno: 2, taskList, reachcnt: 5 });
  server.push(S2cProtocol.sc_adventureLog_update_task, {});
  expect([model.m_CurTaskList, model.m_FinishCount]).toEqual([[{ id: 1, status: Finish }], 5]);
  // A threshold that is just reached counts.
  expect(model.DoRedPointByType(ADRewardType.LEVEL)).toBe(true);
  // Box 5 is now taken, and box 10 is not reached with 5 tasks, so nothing waits.
  server.push(S2cProtocol.sc_adventureLog_update_boxreward, { reward: [5], nums: 5 });
  expect(model.DoRedPointByType(ADRewardType.LEVEL)).toBe(false);
});

test.each([
  [0, 0],
  [4, 0],
  [5, 1],
  [15, 2],
  [99, 2],
])('with %i of 5, 10 and 15 the bar is about place %i', (count, place) => {
  // The place is that of the first threshold above the count; from 15 on it stays at the last one,
  // 2.
  expect(nextStep([5, 10, 15], count)).toBe(place);
});

test('rewards that wait come first; only the log puts taken ones last', () => {
  // 10 is reached and taken, 20 is reached and waits, 30 is not reached.
  const rewards = [10, 20, 30].map((id) => ({ id, isReached: id <= 25, isTaken: id === 10 }));
  const order = (isSorted: boolean) => inOrder(rewards, isSorted).map(({ id }) => id);
  expect([order(true), order(false)]).toEqual([
    [20, 30, 10],
    [20, 10, 30],
  ]);
});
