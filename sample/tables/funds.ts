/*
 * Builds the reward tables of the funds and of the monthly calendar. Short tuples are written by
 * hand or generated, and rowsOf and stagesOf turn them into full rows. Both number the rows by
 * position from 1, so inserting a tuple in the middle renumbers those after it.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { AllPeopleFund } from '../../src/recharge/constants/AllPeopleFund';
import type { FundRow, GroupStageRow } from '../../src/recharge/welfare/funds/tables';
import { boundIngots, coins, ingots, item } from '../entries';
import type { Sample } from '../types';

const [tickets, orders, stones, purse, gems] = [1001001, 1001010, 200002, 200014, 4101];

/** What the cashier calls the monthly fund. */
export const moonFundId = 2302;

/**
 * The first number of a tuple is the level, and whatever follows becomes the reward list, so a row
 * may carry one entry or several.
 */
const rowsOf = (...all: [level: number, ...reward: RewardEntry[]][]): Record<number, FundRow> =>
  Object.fromEntries(all.map(([level, ...reward], at) => [at + 1, { index: at + 1, level, reward }]));

/** The first comes with the purchase. */
const levels = [0, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100];

/**
 * Part 1 has eleven rows with two rewards each. Level 0 gives 980 ingots and 100 bound ones; level
 * 10 gives 300 and 150, level 100 gives 1200 and 600.
 */
export const Fund198Config: Sample<'Fund198Config'> = {
  1: rowsOf(
    ...levels.map((level): [number, RewardEntry, RewardEntry] => [
      level,
      ingots(level ? 200 + 10 * level : 980),
      boundIngots(100 + 5 * level),
    ]),
  ),
  2: rowsOf(
    [30, coins(50_000)],
    [100, item(tickets, 2)],
    [200, item(stones, 50)],
    [500, ingots(200)],
    [1000, item(orders)],
    [2000, item(orders, 3)],
  ),
};

/**
 * Order carries the meaning: the second place is the reward for everybody, the rest goes to
 * buyers.
 */
type Stage = [buyCount: number, forAll: RewardEntry, ...ofBuyers: RewardEntry[]];

/**
 * Ids start again at 1 for each type, so a row is identified by type and id together.
 */
const stagesOf = (type: AllPeopleFund, ...all: Stage[]): GroupStageRow[] =>
  all.map(([buyCount, forAll, ...highreward], at) => ({
    type,
    id: at + 1,
    buyCount,
    reward: [forAll],
    highreward,
  }));

/**
 * The funds differ in the special item alone; counts and other rewards are the same for the three.
 */
const stages = (special: number): Stage[] => [
  [30, coins(20_000), ingots(50), item(special, 5)],
  [100, item(stones, 10), ingots(100), item(special, 10)],
  [200, item(tickets), ingots(150), item(special, 20)],
  [500, item(tickets, 2), ingots(200), item(special, 30)],
  [1000, ingots(100), item(orders), item(special, 50)],
];

export const groupbuyOrderConfig: Sample<'groupbuyOrderConfig'> = {
  [AllPeopleFund.PUTONGZHANLING]: stagesOf(AllPeopleFund.PUTONGZHANLING, ...stages(purse)),
  [AllPeopleFund.ZHANJIANGZHANLING]: stagesOf(AllPeopleFund.ZHANJIANGZHANLING, ...stages(gems)),
  [AllPeopleFund.WELFAREFUND]: stagesOf(AllPeopleFund.WELFAREFUND, ...stages(stones)),
};

/** Every seventh day is worth more. */
const dayOf = (day: number): RewardEntry => {
  // Must come before the cycle of three: day 21 is divisible by both 7 and 3 and gives orders, not
  // tickets.
  if (day % 7 === 0) return item(orders);
  // The remainder is 0, 1 or 2, so an entry is always found: day 1 gives ingots, day 2 stones, day
  // 3 tickets.
  return [item(tickets, 2), ingots(100), item(stones, 30)][day % 3]!;
};

export const MoonRewardConfig: Sample<'MoonRewardConfig'> = {
  1: Array.from({ length: 30 }, (_, at) => ({ type: 1, index: at + 1, reward: [dayOf(at + 1)] })),
};
