/*
 * Checks the daily model by pushing whole days and partial changes, then looking at the events
 * that follow and at what the getters make of the data. Before each test a first day is told and
 * its events are delivered, so tests start from task 1 done 5 times, 10 points and medal level 1
 * with 20 experience. Events reach the listeners only as the kernel's clock advances, so a test
 * advances it before it looks at them.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { follow } from '../../core/events/follow';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { DailyConst } from './DailyConst';
import { DailyModel } from './DailyModel';

const { TASK_RETRIEVE_COST_GOD: ingots, TASK_RETRIEVE_TYPE_EXP: forExperience } = DailyConst;
const { TASK_RETRIEVE_TYPE_RES: forResources } = DailyConst;
const price = [{ type: 0, id: 2, count: 10 }];
const reward = [{ type: 0, id: 1, count: 5 }];
const task = (id: number, maxtimes: number) => ({ id, name: `${id}`, exp: 4, maxtimes, order: id });
/**
 * Both kinds point to entry 7 of the level table, where the player's level 40 falls into the band
 * from 10 up, the one with a price.
 */
const both = { 1: { 0: { restype: forResources, index: 7 }, 1: { restype: forExperience, index: 7 } } };

let kernel: Kernel;
let model: DailyModel;
let events: string[];

const tell = (day: object) => kernel.server.push(S2cProtocol.sc_dailyTask_info, day);
/**
 * Sends a partial change and returns the names of the events it caused; older ones are cleared
 * first.
 */
const change = (day: object) => {
  events = [];
  kernel.server.push(S2cProtocol.sc_dailyTask_update, day);
  kernel.advance(40);
  return events;
};

beforeEach(() => {
  kernel = startKernel();
  setTables({
    DailyProgressConfig: { 1: task(1, 5), 8: task(8, 2) },
    DailyActiveConfig: { 3: { id: 3, target: 30, reward } },
    DailyAttrsConfig: { 1: { proexp: 0, attrpower: [] }, 2: { proexp: 50, attrpower: [] } },
    DailyRetrieveConfig: { 1: both, 8: both },
    DailyLevelRetrieveConfig: {
      7: { 0: { level: [1, 9], cost: [], res: [] }, 1: { level: [10], cost: price, res: reward } },
    },
  });
  Object.assign(GG, { actorModel: { level: 40 } });
  // Taking a box shows its reward through this call, which is replaced so that nothing has to be
  // displayed.
  GG.UserTips.showGetRewardTips = () => {};
  GG.DailyModel = model = new DailyModel();
  const names = ['PEACE_UPDATE', 'TEAM_UPDATE', 'ACTIVE_UPDATE', 'MEDAL_UPDATE', 'TASKLIST_UPDATE'] as const;
  const others = ['RETRIEVELIST_UPDATE', 'FOMALHAUT_MONSTERID', 'UPDATE_RETREVE_VIEW'] as const;
  for (const name of [...names, ...others]) {
    kernel.bus.addListener(MessageDef[`DAILY_${name}`], () => events.push(name), {});
  }
  events = [];
  tell({ lv: 1, exp: 20, active: 10, activeReward: 0b10, find: 1, today: [{ no: 1, num: 5 }] });
  kernel.advance(40);
});

// No new day was announced, so the events for open pages stay out. The first find of 1 exceeds the
// initial 0 and counts as a new offer; the same 1 again does not, so what the player has looked at
// stays marked.
test('the first word about a day tells only of bounties and of a new offer', () => {
  expect(events).toEqual(['FOMALHAUT_MONSTERID', 'UPDATE_RETREVE_VIEW']);
  model.RecordResRetrieveFlag(ingots, true);
  kernel.advance(40);
  events = [];
  tell({ find: 1 });
  kernel.advance(40);
  expect([events, model.mViewGoldRes]).toEqual([['FOMALHAUT_MONSTERID'], true]);
});

test('pages that are open hear of a new day', () => {
  // Without this mark the message below would be taken in silently, as in the test before.
  model.OnDayTimer();
  events = [];
  tell({ find: 2, today: [{ no: 1 }] });
  kernel.advance(40);
  expect(events).toEqual(expect.arrayContaining(['TASKLIST_UPDATE', 'TEAM_UPDATE', 'RETRIEVELIST_UPDATE']));
});

// Zeros are skipped, but empty lists and objects are truthy and count as news. The two lists of
// retrieved tasks each dispatch the same event, yet the listener hears it once.
test.each([
  [{ exp: 0, active: 0, lv: 0, activeReward: 0, find: 0 }, [], {}],
  [{ exp: 7 }, ['MEDAL_UPDATE'], { mExp: 7 }],
  [{ active: 40, activeReward: 0b1010 }, ['ACTIVE_UPDATE'], { mCurActive: 40, mActiveReward: 0b1010 }],
  [{ findExp: [], findItem: [] }, ['RETRIEVELIST_UPDATE'], {}],
  [{ teamFB: { num: 0 }, chapterWar: {} }, ['TEAM_UPDATE', 'PEACE_UPDATE'], {}],
])('of a change %j a 0 stays without effect', (day, told, changed) => {
  // The model changes this object in place, so a copy is needed to compare with.
  const before = { ...model.baseInfo };
  expect(change(day)).toEqual(told);
  expect(model.baseInfo).toEqual({ ...before, ...changed });
});

test('a wave is news only to those who have asked for the peace; what was looked at is news to all others', () => {
  const looks: boolean[] = [];
  const waves: number[] = [];
  // Each callback runs once at the start, which gives the first entries. The getter of peaceInfo
  // registers a read of the peace event, so the wave reruns the second callback and not the first.
  follow(() => looks.push(GG.DailyModel.mViewGoldRes));
  follow(() => waves.push(GG.DailyModel.peaceInfo.mCurValue));
  change({ chapterWar: { num: 3 } });
  kernel.advance(40);
  expect([looks, waves]).toEqual([[false], [0, 3]]);
  model.RecordResRetrieveFlag(ingots, true);
  kernel.advance(40);
  expect(looks).toEqual([false, true]);
});

// Done 5 times before, task 1 falls back to 0, because an empty list replaces the old one; a
// message without the list would leave it alone.
test('an empty list of tasks is a list', () => {
  expect([model.GetTaskCount(1), change({ today: [] }), model.GetTaskCount(1)]).toEqual([5, ['TASKLIST_UPDATE'], 0]);
});

test('the bit of a box has its own number, and the dot goes out once all is taken', () => {
  const dot = showRedDot(TagType.Practice);
  change({ today: [{ no: 1, num: 5, count: 1 }] });
  expect(dot.visible).toBe(false);
  // The value 0b100 sets bit 2, which is not box 3. With 30 points for a target of 30 that box
  // waits, until the reply 0b1000 sets bit 3.
  change({ active: 30, activeReward: 0b100 });
  expect([model.HasGainedActiveReward(3), dot.visible]).toEqual([false, true]);
  model.SendGainActiveAward(3);
  kernel.server.reply(C2sProtocol.cs_dailyTask_activity_reward, { ret: true, activityReward: 0b1000 });
  kernel.advance(40);
  expect([model.HasGainedActiveReward(3), dot.visible]).toEqual([true, false]);
});

test('what was missed can be made up for until all of it was', () => {
  const left = () => model.GetRetrieveExpList().map(({ mTaskId, mCount }) => [mTaskId, mCount]);
  // Task 1 allows 5, of which 3 were done and 1 retrieved, so 1 is left; task 8 was not touched
  // and has 2. These 3 cost 10 each and bring 4 experience each, hence 30 and 12. Task 8 is
  // missing among the resources because it brings none.
  tell({ find: 2, yesterday: [{ no: 1, num: 3 }], findExp: [{ no: 1, num: 1 }] });
  expect(left()).toEqual([
    [1, 1],
    [8, 2],
  ]);
  expect(model.GetRetrieveExpCost()).toEqual({ id: 2, count: 30, exp: 12 });
  expect(model.GetRetrieveResList().map(({ mTaskId }) => mTaskId)).toEqual([1]);
  // `num` is the total retrieved so far and replaces the former 1: 3 + 2 reaches the 5 allowed,
  // and task 1 drops out. `exp` is likewise the new total, while the toast shows the 4 gained.
  const reply = { ret: true, exp: 24, activityNo: 1, num: 2, findType: forExperience, findExpNum: 4 };
  model.SendRetrieve(1, ingots, forExperience, 1);
  kernel.server.reply(C2sProtocol.cs_dailyTask_activity_find, reply);
  expect([left(), model.baseInfo.mExp, kernel.toasts]).toEqual([[[8, 2]], 24, ['已找回4点历练经验']]);
  // In a whole day a find of 0 does count, unlike in a partial change, and closes the offer
  // although task 8 is still open.
  tell({ find: 0 });
  expect(left()).toEqual([]);
});
