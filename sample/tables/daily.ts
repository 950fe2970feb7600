import type { DailyBonusBand, DailyTaskRow, RetrieveBand } from '../../src/boss/daily/tables';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { foeAvatar } from '../campaign';
import { bounties, mostStars } from '../dungeons/bounties';
import { boundIngots, coins, experience, ingots, item, lessons } from '../entries';
import type { Sample } from '../types';

/** What a day asks for beside its tasks. */
export const DailyBaseConfig: Sample<'DailyBaseConfig'> = {
  activeupnum: 120,
  teamFB: 3,
  teamFBcost: [ingots(60)],
  chapterWar: 200,
  chapterWarcost: [ingots(1)],
  monster: 5,
  monstercost: [ingots(20)],
  monlimit: 3,
};

type Task = readonly [
  id: number,
  name: string,
  points: number,
  times: number,
  jumpid: number,
  ...reward: RewardEntry[],
];

/**
 * The tasks of a day in the order of their list, as they open: the points for each time, how often they count, and the
 * go-to id of where they are done. `server/features/daily/tasks.ts` counts them.
 */
const tasks = [
  [1, '挑战关卡', 5, 2, 4028, coins(5000), experience(1000)],
  [2, '强化装备', 2, 5, 1053, item(200001, 10)],
  [8, '快速扫荡', 10, 1, 3015, coins(8000)],
  [3, '招募武将', 5, 2, 1052, item(1001001, 1)],
  [4, '采购道具', 5, 1, 120001, boundIngots(20)],
  [5, '培养武将', 2, 5, 40050, lessons(2000)],
  [6, '材料副本', 10, 2, 4011, item(200002, 10)],
  [9, '沙场演武', 10, 1, 60060, item(1001002, 2)],
  [7, '经验副本', 20, 1, 60050, experience(5000)],
  [12, '个人首领', 10, 2, 1029, coins(20_000)],
  [10, '派遣武将', 5, 2, 80014, item(200009, 1)],
  [13, '护送军粮', 10, 1, 2003, item(200010)],
  [11, '秘境寻宝', 5, 3, 2032, item(200014, 1)],
] as const satisfies readonly Task[];

export type DailyTask = (typeof tasks)[number][0];

export const DailyProgressConfig: Sample<'DailyProgressConfig'> = Object.fromEntries(
  tasks.map(([id, name, points, maxtimes, jumpid, ...reward], index): [number, DailyTaskRow] => [
    id,
    { id, name, exp: points, maxtimes, reward, order: index + 1, jumpid },
  ]),
);

const box = (id: number, target: number, ...reward: RewardEntry[]) => ({ id, target, reward });

/** There are more points than the last box asks for: nobody has to do everything. */
export const DailyActiveConfig: Sample<'DailyActiveConfig'> = {
  1: box(1, 30, coins(10_000), item(200001, 10)),
  2: box(2, 60, item(1001001, 1), experience(3000)),
  3: box(3, 90, item(200014, 1), boundIngots(30)),
  4: box(4, 120, ingots(50), item(1001001, 2)),
};

/** Each level of the medal takes a little longer, from half a day on. */
export const DailyAttrsConfig: Sample<'DailyAttrsConfig'> = Object.fromEntries(
  Array.from({ length: 41 }, (_, level) => {
    const attrpower = [
      { type: 1, value: 120 * level },
      { type: 2, value: 8 * level },
      { type: 3, value: 5 * level },
    ];
    const rewards = [boundIngots(20 + 5 * level), item(200002, 5 + level)];
    return [level, { proexp: level && 40 + 20 * level, attrpower, rewards }];
  }),
);

/** For beginners, and for those who have come further. */
const byLevel = <Band>(make: (factor: number, level: readonly number[]) => Band): Record<number, Band> => ({
  0: make(1, [1, 29]),
  1: make(2, [30, 59]),
  2: make(4, [60]),
});

const bonus = (id: number, target: number, reward: number, ...itemid: RewardEntry[]) =>
  byLevel(
    (factor, level): DailyBonusBand => ({
      id,
      level,
      target,
      reward,
      itemid: itemid.map((one) => ({ ...one, count: one.count * factor })),
    }),
  );

/** Bounties, peace for the land, and dungeons of teams. */
export const DailyBonusConfig: Sample<'DailyBonusConfig'> = {
  1: { 0: bonus(1, 5, 1, experience(5000), item(200002, 10), boundIngots(30)) },
  2: {
    0: bonus(2, 50, 1, coins(8000), item(200001, 5)),
    1: bonus(2, 100, 2, coins(12_000), item(200002, 8)),
    2: bonus(2, 200, 3, boundIngots(20), item(1001001, 1)),
  },
  3: { 0: bonus(1, 3, 1, coins(20_000), item(1001001, 1), item(200002, 10)) },
};

const [forResources, forExperience] = [1, 2];
const levelBands = (task: number, kind: number): number => 100 * kind + task;

/** Coins bring back half of what ingots do; experience comes for ingots alone. */
export const DailyRetrieveConfig: Sample<'DailyRetrieveConfig'> = Object.fromEntries(
  tasks.map(([task]) => {
    const resources = { restype: forResources, index: levelBands(task, forResources) };
    const cheap = { restype: forResources, index: levelBands(task, 0) };
    const experience = { restype: forExperience, index: levelBands(task, forExperience) };
    return [task, { 0: { 0: cheap }, 1: { 0: resources, 1: experience }, 2: { 0: resources } }];
  }),
);

const retrieve = (task: Task, currency: typeof coins, price: number, share: number): Record<number, RetrieveBand> => {
  const [, , points, maxtimes, , ...reward] = task;
  return byLevel((factor, level) => ({
    level,
    cost: [currency(price * points * factor)],
    res: reward.map((one) => ({ ...one, count: Math.ceil((one.count * share) / maxtimes) })),
  }));
};

export const DailyLevelRetrieveConfig: Sample<'DailyLevelRetrieveConfig'> = Object.fromEntries(
  tasks.flatMap((task) => [
    [levelBands(task[0], 0), retrieve(task, coins, 500, 0.5)],
    [levelBands(task[0], forResources), retrieve(task, ingots, 1, 1)],
    [levelBands(task[0], forExperience), retrieve(task, ingots, 1, 0)],
  ]),
);

export const DailyExpDungeonStar: Sample<'DailyExpDungeonStar'> = Object.fromEntries(
  bounties.map(({ id, boss, star }) => [
    id,
    {
      monsterid: boss,
      showid: foeAvatar({ id: boss }),
      star,
      reward: [experience(600 * star), coins(1500 * star), item(200001, star)],
      refreshcost: [boundIngots(4 * (mostStars - star))],
    },
  ]),
);
