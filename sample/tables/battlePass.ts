/*
 * Fills the tables of the season pass: levels with two columns of rewards, two passes for the
 * tower, tasks and draws. The lists of rewards shown to buyers are not written by hand but summed
 * from the finished level and tower tables while the module loads, so those tables must stand
 * above them. Tasks borrow names and links from the daily tasks.
 */
import { rowsOf } from '../../src/config/tables';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { levelPurchase, sumUp } from '../../src/events/battle_pass/passRules';
import type { PassTaskRow, TowerPassRow } from '../../src/events/battle_pass/tables';
import { floors, lastFloor } from '../dungeons/ladders';
import { coins, ingots, item, money } from '../entries';
import type { Sample } from '../types';
import { DailyProgressConfig } from './daily';

const passCoins = (count: number) => money(MoneyConst.zlCoin, count);
const passExp = (count: number) => money(MoneyConst.zlExp, count);
/**
 * `best` leaves out the last two as too common to show.
 */
const [tickets, orders, stones, purse] = [1001001, 1001010, 200002, 200014];

/**
 * Also sets the end of the sum for the season below, which passes `topLevel + 1`.
 */
const topLevel = 40;

/** Every fifth level has more, every tenth something special. */
function rewardsOf(level: number) {
  // Tens come before fives, since each tenth level divides by 5 as well and would otherwise get
  // the smaller reward.
  if (level % 10 === 0) {
    return { reward: [ingots(100), item(tickets, 2)], highreward: [item(orders, 2), ingots(500), passCoins(10)] };
  }
  if (level % 5 === 0) return { reward: [item(tickets)], highreward: [item(tickets, 5), passCoins(5)] };
  const even = { reward: [item(stones, 5 + level)], highreward: [item(purse, 2), passCoins(2)] };
  // Odd levels give coins and even ones stones: level 3 brings 6500 coins, level 2 brings 7
  // stones.
  return level % 2 ? { reward: [coins(5000 + 500 * level)], highreward: [ingots(60), item(stones, 20)] } : even;
}

export const OrderLevelConfig: Sample<'OrderLevelConfig'> = Object.fromEntries(
  Array.from({ length: topLevel }, (_, index) => {
    const level = index + 1;
    // `exp` goes from 200 at level 1 to 980 at level 40, `powerup` from 55 to 250.
    return [level, { level, exp: 180 + 20 * level, powerup: 50 + 5 * level, ...rewardsOf(level) }];
  }),
);

/** What a pass gives for its part of the tower's floors. */
const towerPass = (part: readonly number[]): Record<number, TowerPassRow> =>
  Object.fromEntries(
    part.map((floor, index) => {
      // Counts within its own pass, so both tower tables start at 1; only `floor` tells which
      // floor is meant.
      const id = index + 1;
      const isThird = id % 3 === 0;
      const reward = [isThird ? item(tickets, 2) : coins(3000 * floor + 4000)];
      // The ingots follow the floor, not the id: floor 5 gives 120. Each third row has an order
      // instead of a purse.
      return [id, { id, floor, reward, highreward: [ingots(45 + 15 * floor), item(isThird ? orders : purse)] }];
    }),
  );

/**
 * Both slices cut at the same index, and `slice` drops a fraction alike in both, so no floor is
 * lost or given twice.
 */
export const OrderZhanjiangConfig: Sample<'OrderZhanjiangConfig'> = towerPass(floors.slice(0, lastFloor / 2));
export const OrderZhanjiang2Config: Sample<'OrderZhanjiang2Config'> = towerPass(floors.slice(lastFloor / 2));

/** All that buyers get, and the best of it. */
const ofSeason = levelPurchase(OrderLevelConfig, 1, topLevel + 1).buyerRewards;
/**
 * Counts the `highreward` column alone; `reward` is not part of what is shown for buying.
 */
const ofTower = (floors: Sample<'OrderZhanjiangConfig'>) =>
  sumUp(rowsOf(floors).flatMap(({ highreward }) => highreward));
/**
 * For the tower this leaves ingots and orders.
 */
const best = (all: readonly RewardEntry[]) => all.filter(({ id }) => id !== stones && id !== purse);

/**
 * The high rewards of all 40 levels hold 40 + 20 + 32 = 92 pass coins, enough for nine draws at
 * `drawcost`.
 */
export const OrderBaseConfig: Sample<'OrderBaseConfig'> = {
  dayexp: 100,
  recharge1: 2101,
  recharge2: 2102,
  recharge3: 2103,
  drawcost: passCoins(10),
  drawcost2: ingots(200),
  priceicon: 136,
  exp: 135,
  highReward: best(ofSeason),
  highshow: ofSeason,
  show: ofSeason,
  zhanjiangReward1: best(ofTower(OrderZhanjiangConfig)),
  allshow: ofTower(OrderZhanjiangConfig),
  zhanjiangReward2: best(ofTower(OrderZhanjiang2Config)),
  allshow2: ofTower(OrderZhanjiang2Config),
  servertips: '进阶后可领取本赛季的全部进阶奖励，是否确认购买？',
};

/** Of the tasks of the day: how often they are asked for in a day, a week and the whole season. */
const asked: readonly [task: number, inDay: number, inWeek: number, inSeason: number][] = [
  [1, 1, 10, 60],
  [2, 3, 20, 150],
  [3, 1, 8, 50],
  [6, 1, 8, 40],
  [8, 1, 5, 20],
  [5, 3, 20, 120],
];

/**
 * `place` picks the column of `asked`: 1 for the day, 2 for the week, 3 for the season.
 */
const tasksOf = (first: number, place: 1 | 2 | 3, reward: RewardEntry): [number, PassTaskRow][] =>
  asked.map((row, index) => {
    // The ids of the three groups start a hundred apart, which leaves room for 100 tasks in each.
    const id = first + index;
    // Each task number in `asked` needs a row in the daily table, or this throws while loading.
    const { name, jumpid } = DailyProgressConfig[row[0]]!;
    // With 201 and 2, the third row becomes task 203 of type 3, asked for 8 times.
    return [id, { id, dec: name, condition: { type: row[0], value: row[place] }, reward, faceid: jumpid }];
  });

/** `condition.type` is the number of a task of the day: what counts for that counts here too. */
export const OrderTaskConfig: Sample<'OrderTaskConfig'> = Object.fromEntries([
  ...tasksOf(101, 1, passExp(50)),
  ...tasksOf(201, 2, passExp(200)),
  ...tasksOf(301, 3, passExp(600)),
]);

/** What a draw may bring, each with its chance. */
const prizes: readonly [show: string, ...item: RewardEntry[]][] = [
  ['1%', item(orders, 5)],
  ['4%', item(orders)],
  ['10%', item(tickets, 3)],
  ['15%', item(purse, 2)],
  ['20%', item(tickets)],
  ['20%', item(stones, 20)],
  ['30%', coins(20_000)],
];
/**
 * The chances are texts, so nothing here checks that they add up to 100%, as they do now.
 */
export const OrderExtractConfig: Sample<'OrderExtractConfig'> = Object.fromEntries(
  prizes.map(([show, ...entries], index) => [index + 1, { item: entries, show }]),
);
