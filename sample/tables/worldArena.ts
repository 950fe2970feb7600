/*
 * Sets what the world arena sells, what it gives for 5 to 20 fights in `case`, and its rewards by
 * rank.
 */
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { coins, ingots, item, merits } from '../entries';
import type { Sample } from '../types';

/**
 * Levels 0 to 12, which allow 10 to 34 purchases.
 */
const nobility = Array.from({ length: 13 }, (_, level) => level);

export const txwhBaseConfig: Sample<'txwhBaseConfig'> = {
  buytime: Object.fromEntries(nobility.map((level) => [level, 10 + 2 * level])),
  price: [
    { num: 2, id: MoneyConst.yuanbao, count: 20 },
    { num: 5, id: MoneyConst.yuanbao, count: 40 },
    { num: 100, id: MoneyConst.yuanbao, count: 60 },
  ],
  case: {
    5: [merits(100), coins(20_000)],
    10: [merits(200), item(200002, 20)],
    15: [merits(300), item(1001002, 5)],
    20: [merits(500), ingots(100), item(1001001, 3)],
  },
};

const lastOfBand = [1, 2, 3, 10, 20, 50, 100, 200];

/** Given each midnight. The best band gives the most. */
export const txwhRankReward2Config: Sample<'txwhRankReward2Config'> = Object.fromEntries(
  lastOfBand.map((rankEnd, at) => {
    // Each band gets three quarters of the one before: the fourth has about 0.42, so 630 merits
    // and 170 ingots.
    const share = 0.75 ** at;
    const rankReward = [merits(10 * Math.round(150 * share)), ingots(10 * Math.round(40 * share))];
    // A band begins right after the last one ended: the first at 1, the fourth at 4.
    return [at + 1, { rankBegin: (lastOfBand[at - 1] ?? 0) + 1, rankEnd, rankReward }];
  }),
);
