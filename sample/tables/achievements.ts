/*
 * Builds the tables of achievements from one list of kinds. `kind` turns targets into rows whose
 * rewards grow with their place, and `sumOf` adds up the attributes of a category. The table of
 * categories takes its maxima and types from the same list, so a new kind reaches both tables. The
 * rows of the overview count claimed rewards and carry no attributes, so they do not enter the
 * maxima.
 */
import type { AchievementRow } from '../../src/events/achievements/tables';
import { categoryNames } from '../achievements';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/**
 * Taken by position, so the order of `categoryNames` matters.
 */
const [overview, role, generals, battles, people] = categoryNames;
const refiningStone = 200002;

/** A kind of achievement with its targets, each worth more than the one before. */
const kind = (type: number, className: string, module: string, taskname: string, ...targets: number[]) =>
  [
    type,
    targets.map(
      (quantity, index): AchievementRow => ({
        id: index + 1,
        type,
        class: className,
        module,
        taskname,
        quantity,
        attributes: 5 * (index + 1),
        reward: [ingots(20 * (index + 1)), coins(5000 * (index + 1)), item(refiningStone, 2 * (index + 1))],
      }),
    ),
  ] as const;

/** Numbers that mean something to the client: the place in the arena, and the overview. */
const [arenaPlace, totals] = [21, 32];

/**
 * Targets run from the easiest to the hardest, since the reward depends on the place and not on
 * the number; hence the arena places fall from 400 to 1. A third target brings 15 attributes, 60
 * ingots, 15000 coins and 6 stones.
 */
const kinds = [
  kind(1, role, '主公等级', '主公达到%a级', 10, 20, 30, 40, 50, 60, 80),
  kind(2, role, '装备强化', '任意装备强化至%a级', 10, 30, 60, 80, 100),
  kind(3, role, '坐骑进阶', '坐骑达到%a阶', 2, 3, 5, 7, 10),
  kind(4, role, '技能修炼', '任意技能达到%a级', 10, 30, 60, 100),
  kind(5, role, '官职晋升', '官职达到%a级', 1, 3, 6, 10),
  kind(11, generals, '广纳贤才', '拥有%a名武将', 3, 6, 10, 15, 20),
  kind(12, generals, '武将等级', '任意武将达到%a级', 10, 30, 50, 80, 100),
  kind(13, generals, '武将突破', '任意武将突破%a次', 1, 3, 5, 8),
  kind(20, battles, '关卡推进', '通过第%a关', 5, 10, 20, 30, 45, 60),
  kind(arenaPlace, battles, '竞技排名', '竞技场排名达到第%a名', 400, 200, 100, 50, 10, 1),
  kind(22, battles, '演武修行', '演武通过%a层', 5, 10, 20, 30),
  kind(28, people, '结交好友', '关注%a名好友', 1, 3, 5, 10),
  kind(29, people, '加入联盟', '加入联盟', 1),
];

/**
 * For `people`, four targets for friends give 5 + 10 + 15 + 20 and the alliance gives 5, so the
 * sum is 55.
 */
const sumOf = (className: string): number =>
  kinds
    .flatMap(([, rows]) => rows)
    .filter((one) => one.class === className)
    .reduce((sum, { attributes = 0 }) => sum + attributes, 0);

/** How many achievements of one category, or of all, were claimed. */
const total = (id: number, taskname: string, quantity: number): AchievementRow => ({
  id,
  type: totals,
  type2: 1,
  class: overview,
  module: '成就达人',
  taskname,
  quantity,
  reward: [ingots(100), item(refiningStone, 10)],
});

/**
 * The keys are the types, so `totals` must differ from the type of each kind, or its list would
 * replace theirs.
 */
export const AchievementTaskConfig: Sample<'AchievementTaskConfig'> = {
  ...Object.fromEntries(kinds),
  [totals]: [
    total(1, '领取%a项成就奖励', 5),
    total(2, '领取%a项主公成就奖励', 8),
    total(3, '领取%a项武将成就奖励', 8),
    total(4, '领取%a项征战成就奖励', 8),
    total(5, '领取%a项成就奖励', 40),
  ],
};

/**
 * `at` is the key of the row and also the number in its pictures. The first row of a kind decides
 * its category, as all its rows share one class.
 */
const category = (at: number, name: string) => ({
  name,
  max: sumOf(name),
  typename: kinds.filter(([, [first]]) => first?.class === name).map(([type]) => type),
  label1: `ui_cj_fenlei${at}_1`,
  label2: `ui_cj_fenlei${at}_2`,
});

/**
 * No kind belongs to the overview, so its own sum would be 0; it gets the sum of the four others
 * instead.
 */
export const AchievementMaxConfig: Sample<'AchievementMaxConfig'> = {
  1: { ...category(1, overview), max: [role, generals, battles, people].reduce((sum, name) => sum + sumOf(name), 0) },
  ...Object.fromEntries([role, generals, battles, people].map((name, at) => [at + 2, category(at + 2, name)])),
};

/** Everybody begins with the first level. */
export const AchievementRewardlConfig: Sample<'AchievementRewardlConfig'> = Object.fromEntries(
  [0, 50, 120, 220, 350, 500].map((attributes, at) => [at + 1, { attributes, reward: [ingots(50 * (at + 1))] }]),
);
