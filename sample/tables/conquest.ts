/*
 * Builds the tables for a weekly contest over cities: the map, its hours and prices, tasks, and
 * rewards by rank. Keys come from list positions, starting at 1, and the numbers in nearby are
 * these same keys. Inserting or moving a city therefore renumbers those after it, and the roads
 * have to follow.
 */
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { coins, ingots, item, money } from '../entries';
import type { Sample } from '../types';

const { GRAIN, gcldBox } = MoneyConst;

/** Where roads lead from a city, how many inner cities it has, and how rich it is. */
type City = [nearby: number[], count: number, worth: number];

/** Down the river, from the tenth city to the third, nobody comes back the same way. */
const cities: readonly City[] = [
  [[2, 3], 0, 1],
  [[1, 4, 5], 8, 2],
  [[1, 6, 7], 8, 2],
  [[2, 8], 7, 3],
  [[2, 6, 9], 9, 3],
  [[3, 5, 9], 9, 3],
  [[3, 10], 7, 3],
  [[4, 9, 11], 8, 4],
  [[5, 6, 8, 11], 10, 4],
  [[3, 7, 11], 8, 4],
  [[8, 9, 10], 13, 6],
];

/**
 * Worth sets both the yield and the inner picture: city 11, with worth 6, produces 120 GRAIN and
 * 30 gcldBox and shows ui_gcld_inner_6.
 */
export const PlunderCityConfig: Sample<'PlunderCityConfig'> = Object.fromEntries(
  cities.map(([nearby, count, worth], at) => [
    at + 1,
    {
      nearby,
      count,
      produce: [money(GRAIN, 20 * worth), money(gcldBox, 5 * worth)],
      icon: `ui_gcld_city_${at + 1}`,
      name: `ui_gcld_name_${at + 1}`,
      icon1: `ui_gcld_inner_${worth}`,
    },
  ]),
);

export const PlunderCityNameConfig: Sample<'PlunderCityNameConfig'> = Object.fromEntries(
  [10, 20, 30].map((res, at) => [at + 1, { icon: `ui_gcld_buff_${at + 1}`, res }]),
);

/** In the last hour of the week the points are counted. */
export const PlunderBaseConfig: Sample<'PlunderBaseConfig'> = {
  opentime: ['1 00:00', '7 23:00'],
  showrewards: [ingots(500), money(gcldBox, 300), item(200_018, 5), item(1_001_001, 20), item(1_001_011, 2)],
  liangcaiCost: 10,
  neddBingli: 20,
  bingliLimt: 200,
  bingliCost: 2,
  liangcaoLimt: 2000,
  liangcaoPrice: [ingots(1)],
  junlingLimt: 50,
  junlingPrice: [ingots(20)],
  unionMark: 5,
};

const [challenges, points] = [1, 2];
const tasks: readonly [type: number, condition: number][] = [
  [challenges, 1],
  [challenges, 5],
  [challenges, 15],
  [challenges, 30],
  [points, 50],
  [points, 200],
  [points, 500],
  [points, 1000],
];

/**
 * Ingots and gcldBox start again after four rows while coins keep rising: task 4 gives 40 ingots
 * and 40,000 coins, task 5 gives 10 and 50,000. This relies on four tasks for each type.
 */
export const PlunderTaskConfig: Sample<'PlunderTaskConfig'> = Object.fromEntries(
  tasks.map(([type, condition], at) => [
    at + 1,
    {
      id: at + 1,
      type,
      condition,
      desc: type === challenges ? `挑战其他玩家${condition}次` : `累计获得${condition}积分`,
      Reward: [ingots(10 * ((at % 4) + 1)), money(gcldBox, 10 * ((at % 4) + 1)), coins(10_000 * (at + 1))],
    },
  ]),
);

/**
 * Bands follow each other without gap or overlap, best rank first; ranks past 100 have no row.
 */
const bands = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 30],
  [31, 100],
] as const;

export const PlunderRankRewardConfig: Sample<'PlunderRankRewardConfig'> = Object.fromEntries(
  bands.map(([rankBegin, rankEnd], at) => {
    // The first band gets six shares, 300 ingots and 240 gcldBox; the last gets one, 50 and 40.
    const share = bands.length - at;
    return [at + 1, { rankBegin, rankEnd, rankReward: [ingots(50 * share), money(gcldBox, 40 * share)] }];
  }),
);
