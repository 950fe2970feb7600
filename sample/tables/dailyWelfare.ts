/*
 * Builds the tables for welfare rewards: a coin tree with three payouts and its boxes, gifts for
 * time online, gifts counted in days, and rewards by level band. The coin tree takes its levels
 * from ExpConfig, so it has a row for each level known there. The other tables are short lists
 * numbered from 1 by position.
 */
import type { GoldTreeRow } from '../../src/recharge/welfare/daily/tables';
import { coins, experience, ingots, item } from '../entries';
import type { Sample } from '../types';
import { ExpConfig } from './levels';

const [tickets, stones, purse] = [1001001, 200002, 200014];
export const yqsBaseConfig: Sample<'yqsBaseConfig'> = {
  resetNumber1: [3, 5, 5],
  resetNumber: [2, 3, 3],
  cost1: [ingots(20)],
  cost2: [ingots(50)],
};

/**
 * Object.keys gives the levels as strings, hence the conversion below. At level 10 the base is
 * 5000, and the three rewards are 5000, 20,000 and 60,000 coins.
 */
export const yqsRewardConfig: Sample<'yqsRewardConfig'> = Object.fromEntries(
  Object.keys(ExpConfig).map((level): [string, GoldTreeRow] => {
    const base = 2000 + 300 * Number(level);
    return [level, { reward1: [coins(base)], reward2: [coins(4 * base)], reward3: [coins(12 * base)] }];
  }),
);

export const CashCowBoxConfig: Sample<'CashCowBoxConfig'> = {
  1: { count: 2, box: [coins(20_000), item(stones, 5)] },
  2: { count: 5, box: [coins(50_000), item(stones, 10), item(tickets)] },
  3: { count: 8, box: [coins(100_000), item(purse, 5), item(tickets, 2)] },
};

/**
 * Minutes are stored as seconds, so the second card, at 5 minutes, has a time of 300.
 */
export const onlineRewardCardConfig: Sample<'onlineRewardCardConfig'> = Object.fromEntries(
  [
    { minutes: 1, reward: [coins(10_000)] },
    { minutes: 5, reward: [item(stones, 10)] },
    { minutes: 15, reward: [item(tickets)] },
    { minutes: 30, reward: [ingots(50)] },
    { minutes: 60, reward: [item(tickets, 3)] },
    { minutes: 90, reward: [item(stones, 50)] },
    { minutes: 120, reward: [ingots(100)] },
    { minutes: 180, reward: [item(purse, 10)] },
  ].map(({ minutes, reward }, at) => [at + 1, { id: at + 1, time: 60 * minutes, reward }]),
);

/**
 * Ingots join the coins from five days on: row 3 gives 30,000 coins alone, row 5, for 7 days,
 * gives 70,000 coins and 70 ingots.
 */
export const PresentGoldConfig: Sample<'PresentGoldConfig'> = Object.fromEntries(
  [1, 2, 3, 5, 7, 10, 14, 21, 30].map((days, at) => [
    at + 1,
    { id: at + 1, days, item: [coins(10_000 * days), ...(days < 5 ? [] : [ingots(10 * days)])] },
  ]),
);

/**
 * Amounts follow the upper end of the band, whatever the level within it: 31 to 60 gives 30,000
 * coins and 108,000 experience. Raising the open end of the last band would thus raise its reward
 * too.
 */
const band = (lowest: number, highest: number) => ({
  level: [lowest, highest] as const,
  goldreward: [coins(500 * highest)],
  expreward: [experience(30 * highest ** 2)],
});

export const WelfareConfig: Sample<'WelfareConfig'> = {
  1: band(1, 30),
  2: band(31, 60),
  3: band(61, 100),
  4: band(101, 1000),
};
