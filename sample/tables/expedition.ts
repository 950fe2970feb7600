/*
 * Builds the expedition tables: the power and reward preview of each difficulty, and the actual
 * rewards by difficulty and level band.
 */
import type { ExpeditionRewards } from '../../src/fb/event/tables';
import { boxStages, powers, stages } from '../dungeons/expedition';
import { coins, ingots, lessons } from '../entries';
import { souls, tokenOf } from '../souls';
import type { Sample } from '../types';

/**
 * Rounds up, because band factors are fractions: a worth of 1.6 gives 2 items.
 */
const item = (id: number, count = 1) => ({ type: 1, id, count: Math.ceil(count) });
const [breakthrough, recruits, pouch] = [1_001_002, 1_001_001, 200_011];
/** Each box has tokens of another hero of old. */
const tokens = boxStages.map((_, at) => tokenOf(souls[at]!));

export const jianmgConfig: Sample<'jianmgConfig'> = {
  abilityShow: Object.fromEntries(powers.map((power, at) => [at + 1, power])),
  rewardShow: powers.map((_, at) => [item(tokens[at]!), item(recruits, at + 1), item(breakthrough), ingots(1)]),
  ReviveNum: 3,
  ReviveCost: 50,
};

/** Higher players get more. */
const bands = [
  [1, 39, 1],
  [40, 69, 1.6],
  [70, 999, 2.4],
] as const;

function rewardsAt(difficulty: number, [MinLv, MaxLv, factor]: (typeof bands)[number]): ExpeditionRewards {
  // Difficulty 2 in the band from 40 to 69 is worth 3.2, so stage 1 gives 14,720 coins and 4
  // breakthrough items. Tokens and recruits in the boxes follow the difficulty alone.
  const worth = factor * difficulty;
  // Merges the stages and boxes into one flat row, with keys such as Copy1 and box1 beside the
  // level limits.
  return Object.assign(
    { MinLv, MaxLv },
    ...stages.map((stage) => ({
      [`Copy${stage}`]: [
        coins(worth * (4000 + 600 * stage)),
        lessons(worth * (1500 + 200 * stage)),
        item(breakthrough, worth),
      ],
    })),
    ...tokens.map((token, at) => ({
      [`box${at + 1}`]: [
        ingots(10 * worth * (at + 1)),
        item(token, difficulty),
        item(recruits, difficulty),
        item(pouch, at + 1),
      ],
    })),
  );
}

export const jianmgboxdisConfig: Sample<'jianmgboxdisConfig'> = Object.fromEntries(
  powers.map((_, at) => [at + 1, Object.fromEntries(bands.map((band, index) => [index + 1, rewardsAt(at + 1, band)]))]),
);
