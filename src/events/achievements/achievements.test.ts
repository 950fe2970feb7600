/*
 * Drives the achievement model through a fake server: pushes and replies go in, and the tests read
 * back the marks for waiting rewards, the totals and what the rule functions derive from them.
 * Each test starts from a new kernel, a small table and a new model, so no marks carry over.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { achPandectType, arenaRankType, pointsOf, typesOf } from './achievementRules';
import { userAchievement } from './userAchievement';

const { sc_achievement_init, sc_achievement_typeUnite_data, sc_achievement_typeDetail_data } = S2cProtocol;
const row = (type: number, id: number, quantity: number, name = '角色') => ({
  id,
  type,
  quantity,
  class: name,
  module: `${type}`,
  taskname: '%a',
  attributes: 10,
});

let server: Kernel['server'];
let model: userAchievement;
const marks = (type: number) => [...(model.redSign.get(type) ?? [])];
/**
 * Ids come from the position, counting from 1, and all of them share one progress: tellAll(1, 10,
 * 0, 0) reports achievements 1 and 2 of type 1, both at 10 and both untaken.
 */
const tellAll = (achType: number, process: number, ...rewardSta: number[]) =>
  server.push(sc_achievement_init, {
    totalData: [{ achType, process, datas: rewardSta.map((one, at) => ({ achId: at + 1, rewardSta: one })) }],
  });

beforeEach(() => {
  ({ server } = startKernel());
  setTables({
    AchievementTaskConfig: {
      1: [row(1, 1, 5), row(1, 2, 10)],
      [arenaRankType]: [row(arenaRankType, 1, 10)],
      30: [row(30, 1, 1)],
      [achPandectType]: [{ ...row(achPandectType, 1, 5, '总览'), type2: 1 }],
      40: [row(40, 1, 1)],
    },
  });
  GG.Arena = { getMyRank: () => 7 } as typeof GG.Arena;
  // Built after startKernel, because its constructor registers the handlers that the pushes must
  // reach.
  model = GG.userAchievement = new userAchievement();
});

test.each([
  [1, 4, false],
  [1, 5, true],
  [arenaRankType, 11, false],
  [arenaRankType, 10, true],
  [arenaRankType, 3, true],
  [arenaRankType, 0, true], // the place that the client knows
])('of type %i, progress %i is enough: %s', (type, progress, isEnough) => {
  // The first push reports the reward as taken, which leaves no mark, so a mark seen afterwards
  // comes from the second push. For the arena a lower rank is better, and progress 0 is replaced
  // by the rank 7 from getMyRank, which is within 10.
  tellAll(type, 0, 1);
  tellAll(type, progress, 0);
  expect(marks(type)).toEqual(isEnough ? [1] : []);
});

test('what was taken elsewhere waits no more; what else waits, stays', () => {
  tellAll(1, 10, 0, 0);
  // Progress 3 is below the 10 that achievement 2 needs, yet its mark stays: a mark goes when its
  // reward is taken, not when progress falls.
  tellAll(1, 3, 1, 0);
  expect([marks(1), model.hasReward()]).toEqual([[2], true]);
  server.push(sc_achievement_typeUnite_data, { oneTypeData: { achType: 1, process: 99 } });
  expect(marks(1)).toEqual([2]);
  server.push(sc_achievement_typeDetail_data, {
    oneTypeData: { achType: 1, datas: [{ achId: 2, process: 10, rewardSta: 1 }] },
  });
  expect([marks(1), model.hasReward()]).toEqual([[], false]);
});

test('the answer to a claim brings points and level', () => {
  tellAll(1, 5, 0);
  model.sendReward(1, 1);
  expect(server.requests(C2sProtocol.cs_achievement_reward)).toEqual([{ achType: 1, achId: 1, recType: 0 }]);
  const reply = { achType: 1, achId: 1, rewardSta: 1, achLevel: 2, achPoint: 10 };
  server.reply(C2sProtocol.cs_achievement_reward, reply);
  expect([marks(1), model.redSum, model.achievenData]).toMatchObject([[], 1, { achLevel: 2, achPoint: 10 }]);
});

test('points of a category leave out types behind the overview, its list leaves out the hidden one', () => {
  for (const type of [1, 30, 40]) tellAll(type, 9, 1);
  const category = { name: '角色', max: 99, typename: [1, 30, 40], label1: '', label2: '' };
  // One taken achievement of 10 points in each of three types makes 30, so 20 means that one type
  // is not counted.
  expect(pointsOf(category)).toBe(20);
  expect(typesOf(category)).toEqual([
    { type: 1, name: '1', count: 1, maximum: 2 },
    { type: 40, name: '40', count: 1, maximum: 1 },
  ]);
});
