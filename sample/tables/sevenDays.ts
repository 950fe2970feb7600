import type { ThemePackageRow, ThemeTaskRow } from '../../src/activity/seven_day/tables';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

const [recruiting, bestRecruiting, refining, gem, breakthrough] = [1001001, 1001010, 200002, 4101, 1001003];

/** What a task can ask for: its text, and the go-to id of where it is done. */
const goals = {
  stages: [Goal.GUIDE_30010, '通关主线第%s关', 30010],
  recruits: [Goal.GUIDE_1052, '高级招募%s次', 1052],
  levels: [Goal.GUIDE_40050, '任意武将达到%s级', 4023],
  clothes: [Goal.GUIDE_10010, '主角穿戴%s件装备', 10010],
  strength: [Goal.GUIDE_10031, '任意装备强化到%s级', 10031],
  refining: [Goal.GUIDE_10041, '任意装备精炼到%s级', 1054],
  gems: [Goal.GUIDE_170001, '镶嵌%s颗宝石', 1056],
  arena: [Goal.GUIDE_60040, '竞技场挑战%s次', 1033],
  drill: [Goal.GUIDE_60060, '沙场演武通关第%s层', 60060],
  bosses: [Goal.GUIDE_60030, '挑战野外首领%s次', 1030],
  rides: [Goal.GUIDE_50010, '坐骑达到%s阶', 210006],
  skills: [Goal.GUIDE_690000, '任意主角技能达到%s级', 690000],
  /** In yuan. */
  recharges: [1005, '累计充值%s元', 1050],
} as const satisfies Record<string, [type: number, text: string, way: number]>;

type Page = [name: string, goal: keyof typeof goals, ...values: number[]];

const days: readonly [icon: string, ...pages: [Page, Page, Page]][] = [
  [
    'ui_qrmb_day1',
    ['初入沙场', 'stages', 3, 8, 15, 20, 25],
    ['招贤纳士', 'recruits', 1, 5, 10],
    ['披坚执锐', 'clothes', 2, 4],
  ],
  [
    'ui_qrmb_day2',
    ['勤学苦练', 'levels', 5, 10, 20],
    ['千锤百炼', 'strength', 5, 10, 20],
    ['势如破竹', 'stages', 28, 32],
  ],
  [
    'ui_qrmb_day3',
    ['群雄争锋', 'arena', 1, 5, 10, 15],
    ['技压群雄', 'skills', 5, 10, 20],
    ['充值好礼', 'recharges', 6, 30],
  ],
  [
    'ui_qrmb_day4',
    ['良驹宝马', 'rides', 2, 3, 5, 7, 10],
    ['求贤若渴', 'recruits', 20, 40, 60, 80, 120],
    ['精益求精', 'refining', 2, 5],
  ],
  ['ui_qrmb_day5', ['沙场演武', 'drill', 5, 10, 20], ['珠光宝气', 'gems', 2, 5, 10], ['所向披靡', 'stages', 36, 40]],
  [
    'ui_qrmb_day6',
    ['讨伐首领', 'bosses', 1, 5, 10],
    ['神兵利器', 'strength', 30, 50, 80],
    ['充值豪礼', 'recharges', 98, 198],
  ],
  [
    'ui_qrmb_day7',
    ['名震天下', 'levels', 40, 50, 60],
    ['百战之师', 'arena', 20, 30, 50],
    ['一统江山', 'stages', 42, 44],
  ],
];

/** The further a task is, the more it brings. */
function rewardOf(day: number, step: number): RewardEntry[] {
  const extras = [item(recruiting, step), item(refining, 10 * step), item(breakthrough, 2 * step)];
  return [ingots(20 * (day + step)), extras[(day + step) % extras.length]!, coins(10_000 * day * step)];
}

const packagesOfDay = 3;
const packagePage = 4;

function tasksOf([icon, ...pages]: (typeof days)[number], at: number): ThemeTaskRow[] {
  const day = at + 1;
  const tasks = pages.flatMap(([themename, goal, ...values], page) => {
    const [type, missiondesc, jumpid] = goals[goal];
    return values.map((value, step) => ({
      themepage: page + 1,
      themename,
      missiondesc,
      condition: { type, value },
      reward: rewardOf(day, step + 1),
      jumpid,
    }));
  });
  const packages = ['每日福利', '特惠礼包', '豪华礼包'].map((missiondesc, step) => ({
    themepage: packagePage,
    themename: '超值礼包',
    missiondesc,
    condition: { value: packagesOfDay * at + step + 1 },
  }));
  return [...tasks, ...packages].map((task, number) => ({
    day,
    missionid: number + 1,
    ...task,
    ...(number === 0 && { icon }),
  }));
}

export const WeekActiveConfig: Sample<'WeekActiveConfig'> = { 1: days.map(tasksOf) };

const boxes: readonly [number: number, ...reward: RewardEntry[]][] = [
  [10, ingots(100), item(recruiting, 3)],
  [20, ingots(200), item(recruiting, 5), item(refining, 50)],
  [35, ingots(300), item(bestRecruiting)],
  [50, ingots(500), item(bestRecruiting, 2), item(gem, 5)],
];

export const WeekActiveFinishConfig: Sample<'WeekActiveFinishConfig'> = {
  1: boxes.map(([number, ...reward], at) => ({ number, order: at + 1, reward })),
};

/** Of each day: one for nothing, one for everybody, and one for those who have recharged. */
const packagesFor = (day: number): ThemePackageRow[] => [
  { price: { id: 2, count: 0 }, buylimit: 1, reward: [coins(20_000 * day), item(refining, 5 * day)] },
  {
    price: { id: 2, count: 60 * day },
    realprice: { id: 2, count: 200 * day },
    buylimit: 3,
    reward: [item(recruiting, day), item(breakthrough, 3 * day)],
  },
  {
    price: { id: 2, count: 100 * day },
    realprice: { id: 2, count: 500 * day },
    vip: 30,
    buylimit: 1,
    reward: [item(bestRecruiting), item(gem, day), coins(100_000)],
  },
];

export const WeekActivePackageConfig: Sample<'WeekActivePackageConfig'> = Object.fromEntries(
  days.flatMap((_day, at) => packagesFor(at + 1)).map((row, at) => [at + 1, row]),
);

export const WeekActiveBaseConfig: Sample<'WeekActiveBaseConfig'> = {
  tips1: '该天尚未开启，请耐心等待',
  tips2: '完成任务数不足，无法领取',
};
