/*
 * Checks how the data of activity types 8, 11, 22 and 82 answers questions about stages, rewards
 * and tries, and how passed stages become a bar. The data cases go through `make`, which installs
 * the config tables and then has the factory build the object from a server record. The setup
 * gives each test its own kernel and activity model, so no state carries over.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import type { Sproto } from '../../net/schema';
import { ActivityDataFactory } from '../data/ActivityDataFactory';
import { NewActivityModel } from '../NewActivityModel';
import type { ActivityType82Data } from './boss/ActivityType82Data';
import type { ActivityType11Data } from './contests/ActivityType11Data';
import type { ActivityType8Data } from './promotion/ActivityType8Data';
import type { ActivityType22Data } from './stages/ActivityType22Data';
import { stageProgress } from './stages/ui/stageProgress';

beforeEach(() => {
  startKernel();
  GG.NewActivityModel = new NewActivityModel();
  GG.actorModel = { level: 1 } as typeof GG.actorModel;
});

/**
 * The rows are stored under key 1, which is also the id of the activity built here, and the tables
 * are in place before the factory runs.
 */
function make<Data>(type: number, rows: unknown, info: Sproto['activity_one_info'] = {}): Data {
  setTables({ ActivityShowConfig: {}, [`ActivityType${type}Config`]: { 1: rows } });
  return ActivityDataFactory.create({ baseData: { id: 1, type, openState: 1 }, ...info }) as Data;
}

// With three won the fourth is next; with six won the answer stays at 6, because there is no
// seventh stage.
test.each([
  [0, 1],
  [3, 4],
  [6, 6],
])('with %i stages of six won, stage %i is next', (count, next) => {
  expect(make<ActivityType11Data>(11, Array(6).fill({}), { count }).nextLevel).toBe(next);
});

const stages = [1, 2, 3].map((gid) => ({ Id: 1, gid }));

// In `data`, 3 marks a reward that waits and 4 one that was taken. The shown position counts from
// 0 and moves on once a reward is taken, so [4, 3] gives 1. With [4, 4, 4] it falls back to 0 and
// the activity no longer counts as open.
test.each([
  ['nothing was won', [], 0, 0, false, true],
  ['the first reward waits', [3], 0, 0, true, true],
  ['the first was taken', [4, 3], 1, 1, true, true],
  ['the last one waits', [4, 4, 3], 2, 2, true, true],
  ['all were taken', [4, 4, 4], 3, 0, false, false],
])('bosses one after the other: %s', (_case, data, count, shown, hasReward, isOpen) => {
  const own = make<ActivityType22Data>(22, stages, { data, count });
  expect([own.getSSR(), own.hasReward(), own.isOpenActivity()]).toEqual([shown, hasReward, isOpen]);
});

// Five stages span four steps, so the third stage stands at 50 and the fifth at 100. Values
// outside the span are held at its ends: 0 passed gives 0, and 9 gives 100 on the first bar.
test('the bar goes from the first stage to the fifth, and from the sixth on', () => {
  expect([0, 1, 3, 5, 9].map((passed) => stageProgress(passed, true))).toEqual([0, 0, 50, 100, 100]);
  expect([5, 6, 8, 10].map((passed) => stageProgress(passed, false))).toEqual([0, 0, 50, 100]);
});

test('a boss: a row can be a target, places or both; the dot goes out with the last try and the last reward', () => {
  const reward = [{ type: 1, id: 5, count: 1 }];
  const rows = [
    { type: 1, count: 2, mark: 3, markReward: reward, rank: [1, 1], rankReward: reward },
    { type: 2, mark: 9, markReward: reward },
    { type: 3, rank: [4, 4], rankReward: reward },
    { type: 4, mark: 1 },
  ];
  // `count` is the mark reached, `status` the tries used, and `data` the numbers of the target
  // rewards already taken.
  const own = (count: number, status: number, data: number[] = []) =>
    make<ActivityType82Data>(82, rows, { count, status, data });
  // The fourth row has a mark but no reward for it, so it is no target. The place rows keep the
  // numbers 1 and 3 instead of being counted anew.
  expect(own(0, 0).GetTargetCfgs()).toMatchObject([{ type: 1 }, { type: 2 }]);
  expect(own(0, 0).GetRankRewardCfgs()).toMatchObject([{ no: 1 }, { no: 3, rankBegin: 4, rankEnd: 4 }]);
  // The first row allows 2 tries, so 5 used still leaves 0, not -3. A mark of 3 earns the first
  // target but not the second, which needs 9; once target 1 is taken and no try is left, the dot
  // goes out. In the last case both targets are taken, but one try left keeps it lit.
  const looks = [own(0, 0), own(3, 2), own(3, 2, [1]), own(3, 5, [1]), own(9, 1, [1, 2])];
  expect(looks.map((one) => [one.GetChallengeNum(), one.hasTargetReward(), one.hasReward()])).toEqual([
    [2, false, true],
    [0, true, true],
    [0, false, false],
    [0, false, false],
    [1, false, true],
  ]);
});

test.each([
  [[], 0, false, false],
  [[{ type: 1 }], 1, true, false],
  [[{ type: 2 }], 2, false, true],
])('what is easier with the rows %j', (rows, kind, isRecruiting, isTower) => {
  const own = make<ActivityType8Data>(8, rows);
  expect([own.GetUseType(), own.IsLotteryUp(), own.IsDunshuAct()]).toEqual([kind, isRecruiting, isTower]);
});
