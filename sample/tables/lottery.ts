/*
 * Builds the tables of two turntables and of a circle of prizes, with their costs, luck rewards
 * and shop. The turntable prizes come from the shared lottery module, while the circle is listed
 * here and sets both its reward rows and the number of its draws. Keys mostly count from 1, but
 * the draw costs are keyed by draws already made and start at 0.
 */
import { coins, ingots, item } from '../entries';
import { circleToken, prizes, turntableTokens } from '../lottery';
import type { Sample } from '../types';

/**
 * Order matters: the first token pays for the first turntable and the second for the other.
 */
const [lucky, senior] = turntableTokens;
const tenThousands = (count: number) => coins(10_000 * count);

/**
 * LuckyRoundRateConfig walks the same list, so the place of a prize shown here, plus 1, is its key
 * there.
 */
const show = prizes.map(([prize]) => prize);

export const LuckyRoundTinyConfig: Sample<'LuckyRoundTinyConfig'> = {
  rewardcost1: { id: lucky.id, count: 1 },
  rewardcost2: { id: senior.id, count: 1 },
  freetimes1: 3,
  freetimes2: 1,
  rushdcost1: { id: 2, count: 20 },
  rushdcost2: { id: 2, count: 50 },
  show1: show,
  refreshtime: 2,
  refreshcount: ingots(30),
};

/** What luck brings: how much of it, and for what. */
const stages: readonly (readonly [value: number, reward: ReturnType<typeof item>])[][] = [
  [
    [20, item(lucky.id, 2)],
    [60, item(1001002, 5)],
    [120, item(1001010)],
    [200, ingots(300)],
    [300, item(1001011)],
  ],
  [
    [20, item(senior.id)],
    [60, item(1001010, 2)],
    [120, item(1001012, 2)],
    [200, item(1001011, 2)],
    [300, ingots(1888)],
  ],
];

/**
 * The outer key is the turntable and the inner key the step, both from 1. Key 2, then 3, is the
 * senior stage at a luck of 120.
 */
export const LuckyRoundProConfig: Sample<'LuckyRoundProConfig'> = Object.fromEntries(
  stages.map((steps, at) => [
    at + 1,
    Object.fromEntries(
      steps.map(([value, reward], step) => [step + 1, { type: at + 1, index: step + 1, value, item: [reward] }]),
    ),
  ]),
);

export const LuckyRoundRateConfig: Sample<'LuckyRoundRateConfig'> = Object.fromEntries(
  prizes.map(([prize], at) => [at + 1, { item: [prize] }]),
);

/** The shop of the turntables. */
const goods: readonly [id: number, count: number, price: number, frequency: number][] = [
  [lucky.id, 1, 45, 5],
  [senior.id, 1, 90, 3],
  [1001001, 2, 40, 5],
  [1001002, 2, 80, 3],
  [1001003, 10, 120, 3],
  [200001, 30, 100, 5],
  [200002, 20, 160, 3],
  [200003, 5, 130, 2],
  [1001010, 1, 70, 2],
  [1001127, 1, 220, 1],
  [2110, 10, 150, 2],
  [1002022, 5, 110, 2],
];

/**
 * Keys follow the position in goods, so a row put in the middle shifts the index of all later
 * ones. New goods at the end leave them alone.
 */
export const LuckShopConfig: Sample<'LuckShopConfig'> = Object.fromEntries(
  goods.map(([id, count, price, frequency], at) => [
    at + 1,
    { index: at + 1, id, count, gold: ingots(price), frequency },
  ]),
);

/**
 * The length sets the number of draws as well: twelve prizes cost 1 to 12 tokens, 78 in all.
 */
const circle = [
  tenThousands(5),
  item(1001001, 2),
  item(200002, 20),
  item(1001011),
  tenThousands(10),
  item(1001003, 10),
  item(200003, 5),
  item(1001010, 2),
  item(2107, 20),
  item(1001002, 5),
  ingots(888),
  item(1001127),
];

export const CircleDrawRewardConfig: Sample<'CircleDrawRewardConfig'> = Object.fromEntries(
  circle.map((prize, at) => [at + 1, { id: at + 1, item: [prize] }]),
);

/** Each prize costs more than the one before. */
export const CircleDrawConfig: Sample<'CircleDrawConfig'> = Object.fromEntries(
  circle.map((_, draws) => [draws, { cost: [item(circleToken, 1 + draws)] }]),
);

/**
 * Coins grow with the row and tokens are listed: 100 consumed brings 2 tokens and 50,000 coins,
 * 10,000 brings 40 and 300,000.
 */
export const CircleDrawConsumeConfig: Sample<'CircleDrawConsumeConfig'> = Object.fromEntries(
  [
    [100, 2],
    [500, 5],
    [1000, 8],
    [3000, 15],
    [6000, 25],
    [10_000, 40],
  ].map(([consume, tokens], at) => [
    at + 1,
    { index: at + 1, consume: consume!, reward: [item(circleToken, tokens), tenThousands(5 * (at + 1))] },
  ]),
);
