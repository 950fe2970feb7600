import { ActivityKaiFuJiJieType as Race } from '../../src/activity/constants/ActivityKaiFuJiJieType';
import { ActivityKaiFuShopLimitBuyType as Limit } from '../../src/activity/constants/ActivityKaiFuShopLimitBuyType';
import type { RaceGoodsRow, RacePlaceRow, RaceRechargeRow, RaceTargetRow } from '../../src/activity/open_server/tables';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { coins, ingots, item } from '../entries';
import { type Growth, growths, pillsOf } from '../growths';
import type { Sample } from '../types';

const [recruiting, refining, gem] = [1001001, 200002, 4101];

interface Day {
  race: Race;
  ranking: number;
  name: string;
  targets: readonly number[];
  /** The materials for its steps and for its skills. */
  step: number;
  skill: number;
  /** Pills that raise it by a stage; the later ones are for players who have come further. */
  pills?: readonly number[];
}

const stages = [2, 3, 4, 6, 8, 10];
const growing = (race: Race, ranking: number, growth: Growth): Day => ({
  race,
  ranking,
  name: growth.name,
  targets: stages,
  step: growth.step,
  skill: growth.skill,
  pills: pillsOf(growth),
});

/** What the race is about, from the day on which the server opened. */
const days: readonly Day[] = [
  growing(Race.ride, 5, growths.ride),
  growing(Race.halo, 26, growths.halo),
  growing(Race.Guard, 25, growths.guard),
  growing(Race.roleWeapon, 27, growths.weapon),
  growing(Race.newZhenFa, 35, growths.formation),
  {
    race: Race.JiangXingPower,
    ranking: 7,
    name: '将星',
    targets: [500, 2000, 5000, 10_000, 20_000, 50_000],
    step: refining,
    skill: gem,
  },
  {
    race: Race.Power,
    ranking: 1,
    name: '战力',
    targets: [10_000, 30_000, 60_000, 100_000, 200_000, 500_000],
    step: refining,
    skill: gem,
  },
];

const byDay = <Row>(rowsOf: (day: Day) => Row[]): Record<number, Row[]> =>
  Object.fromEntries(days.map((day, before) => [before + 1, rowsOf(day)]));

const targetsOf = ({ race, name, targets, step, skill }: Day): RaceTargetRow[] =>
  targets.map((value, before) => ({
    index: before + 1,
    type: race,
    value,
    reward: [item(step, 10 * (before + 1)), coins(20_000 * (before + 1)), ...(before > 1 ? [item(skill, before)] : [])],
    dec: `今日比拼：${name}`,
    dectwo: '达成目标即可领取奖励，今日有效',
  }));

const rechargesOf = ({ name, step, skill, pills = [] }: Day): RaceRechargeRow[] =>
  [6, 30, 98, 198, 328, 648].map((money, before) => ({
    id: before + 1,
    money,
    reward: [
      ingots(10 * money),
      item(step, 10 + 10 * before),
      item(before > 2 ? recruiting : skill, 1 + before),
      // Every second reward holds the next pill.
      ...pills.filter((_, at) => before === 2 * at + 1).map((pill) => item(pill)),
    ],
    dec: `${name}好礼，充值即得`,
    dectwo: '当日累计充值达到额度即可领取，次日重置',
  }));

function goodsOf(day: Day): RaceGoodsRow[] {
  const { race, name, step, skill, targets } = day;
  const texts = { dec: `${name}材料，今日特惠`, dectwo: '次日零点更换商品' };
  const offers: Omit<RaceGoodsRow, 'shopid' | 'orderid'>[] = [
    { itemid: step, count: 10, gold: { id: 1, count: 50_000 }, showgold: 60_000, type: { type: Limit.noTimes } },
    { itemid: step, count: 20, gold: { id: 2, count: 60 }, showgold: 120, type: { type: Limit.day, value: 5 } },
    { itemid: skill, count: 5, gold: { id: 2, count: 90 }, showgold: 180, type: { type: Limit.day, value: 3 } },
    { itemid: recruiting, count: 1, gold: { id: 2, count: 80 }, showgold: 160, type: { type: Limit.day, value: 10 } },
    {
      itemid: step,
      count: 100,
      gold: { id: 2, count: 200 },
      showgold: 600,
      mark: 'ui_mrph_3z',
      type: { type: Limit.day, value: 2 },
      value: { type: race, value: targets[1]! },
    },
    {
      itemid: skill,
      count: 30,
      gold: { id: 2, count: 360 },
      showgold: 1080,
      mark: 'ui_mrph_3z',
      type: { type: Limit.day, value: 1 },
      value: { type: race, value: targets[3]! },
    },
  ];
  return offers.map((offer, before) => ({
    // No two days share one: a page that was left open at midnight must not buy other goods than it shows.
    shopid: 10 * days.indexOf(day) + before + 1,
    // Anew each day.
    orderid: 3,
    ...(before === 0 && texts),
    ...(!offer.mark && offer.showgold >= 2 * offer.gold.count && { mark: 'ui_mrph_5z' }),
    ...offer,
  }));
}

const bands = [
  [1, 1, 20],
  [2, 2, 12],
  [3, 3, 10],
  [4, 4, 8],
  [5, 5, 7],
  [6, 10, 5],
  [11, 20, 3],
  [21, 50, 2],
] as const;

const placesOf = ({ ranking, name, step, skill }: Day): RacePlaceRow[] =>
  bands.map(([from, to, worth], before) => ({
    id: before + 1,
    type: ranking,
    scope: [from, to],
    showreward: [ingots(25 * worth), item(skill, worth), coins(20_000 * worth)],
    showitem: [item(step, 10 * worth)],
    des: from === to ? `第${from}名可得${25 * worth}元宝` : `前${to}名可得${25 * worth}元宝`,
    ...(before === 0 && {
      dec: `${name}冲榜，今日见分晓`,
      dectwo: '零点结算，奖励以邮件发放',
      help: `提升${name}即可冲榜。限购商店有今日特惠的材料，达成目标还能领取更多材料。`,
      there_c: 1008605,
    }),
  }));

export const ProgressCrazyBaseConfig: Sample<'ProgressCrazyBaseConfig'> = {
  mainIcon: Array.from({ length: 5 }, () => 'ui_A_mrph'),
  overday: days.length + 1,
  tabIcon: Array.from({ length: 5 }, () => ['ui_mrph_zi_db', 'ui_mrph_zi_xg', 'ui_mrph_zi_ph']),
  bg: days.map((_, before) => `ui_mrph_banner_${before + 1}`),
  initialorder: days.map(({ race }) => race),
  progressorder: days.map(({ race }) => [race]),
  rechargeorder: days.map(({ race }) => race),
};
export const ProgressCrazyRewardeConfig: Sample<'ProgressCrazyRewardeConfig'> = byDay(targetsOf);
export const ProgressCrazyRechargeConfig: Sample<'ProgressCrazyRechargeConfig'> = byDay(rechargesOf);
export const ProgressCrazynewShopConfig: Sample<'ProgressCrazynewShopConfig'> = byDay(goodsOf);
export const ProgressCrazyRandConfig: Sample<'ProgressCrazyRandConfig'> = byDay(placesOf);
export const ProgressCrazyDayreturnConfig: Sample<'ProgressCrazyDayreturnConfig'> = byDay(({ step }) =>
  [100, 500, 2000, 5000].map((cost, before) => ({
    id: before + 1,
    cost,
    reward: [item(step, 10 * (before + 1)), ingots(cost / 10)],
  })),
);

/** Gifts for levels; of some there are only so many. */
const levelGifts: readonly (readonly [level: number, number: number, ...reward: RewardEntry[]])[] = [
  [10, 0, coins(50_000), item(refining, 10)],
  [15, 0, ingots(50), item(recruiting)],
  [20, 0, ingots(100), item(recruiting, 2), item(gem, 2)],
  [30, 200, ingots(200), item(recruiting, 5), item(growths.ride.step, 30)],
  [40, 100, ingots(300), item(recruiting, 8), item(growths.halo.step, 50)],
  [50, 50, ingots(500), item(recruiting, 10), item(growths.guard.step, 50)],
  [60, 20, ingots(1000), item(recruiting, 20), item(growths.weapon.step, 80)],
  [70, 10, ingots(2000), item(recruiting, 30), item(growths.weapon.skill, 20)],
  [80, 5, ingots(5000), item(recruiting, 50), item(growths.ride.skill, 30)],
];

export const LvRewardConfig: Sample<'LvRewardConfig'> = Object.fromEntries(
  levelGifts.map(([level, number, ...reward], before) => [
    before + 1,
    { id: before + 1, level, ...(number && { number }), reward },
  ]),
);
