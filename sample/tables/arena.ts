/*
 * Makes the tables of the arena and of the season's ladder, mostly by formula from short lists of
 * places, goals and stages. Both tables of rank rewards go through `bands`, so their limits agree,
 * and the ladder's tables share `stages` and `tiers`. The last place comes from `arena`, which
 * ties the starting rank to the end of the bands. Keys count from 1, but those by VIP level from
 * 0.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { arena } from '../dungeons/arena';
import { coins, ingots, item, medals, merits } from '../entries';
import type { Sample } from '../types';

export const ArenaConfig: Sample<'ArenaConfig'> = {
  initRank: arena.lastPlace,
  normalPKCount: 10,
  pkCountPrice: 20,
  buyPKCount: 2,
  rewardHour: 21,
};

/**
 * Levels 0 to 12.
 */
const vipLevels = Array.from({ length: 13 }, (_, vip) => vip);

export const ArenaVipConfig: Sample<'ArenaVipConfig'> = Object.fromEntries(
  vipLevels.map((vip) => [vip, { maxBuyTime: 2 + vip }]),
);

// From the best places down.

const lastOfBand = [1, 2, 3, 10, 20, 50, 100, 200, 300, arena.lastPlace - 1];

/** The best band gives `most`, each one after it somewhat less. */
const bands = (rewardOf: (share: number) => RewardEntry[]) =>
  Object.fromEntries(
    lastOfBand.map((rankEnd, at) => {
      // A band begins right after the end of the one before: 1, 2, 3, then 4 to 10, 11 to 20. The
      // last one stops just short of `arena.lastPlace`, so the starting rank lies in no band.
      const rankBegin = (lastOfBand[at - 1] ?? 0) + 1;
      return [at + 1, { rankBegin, rankEnd, rankReward: rewardOf(0.75 ** at) }];
    }),
  );
/**
 * Keeps the amounts round: the fourth band has a share of about 0.42, and its 337.5 medals become
 * 340.
 */
const tens = (count: number): number => 10 * Math.round(count / 10);

export const ArenaRankRewardConfig: Sample<'ArenaRankRewardConfig'> = bands((share) => [
  medals(tens(800 * share)),
  ingots(tens(300 * share)),
]);
/**
 * Items are rounded up, so that even a small share brings at least one.
 */
export const ArenaRankReward2Config: Sample<'ArenaRankReward2Config'> = bands((share) => [
  medals(tens(3000 * share)),
  item(1001001, Math.ceil(20 * share)),
]);

// What is given once.

const goals = [1, 2, 3, 10, 20, 30, 50, 100, 150, 200, 300, 400];

export const ArenaRankTargetConfig: Sample<'ArenaRankTargetConfig'> = Object.fromEntries(
  goals.map((rank, at) => {
    // The hardest goal counts most: of twelve, rank 1 is worth 12 and brings 360 ingots, rank 400
    // is worth 1 and brings 30.
    const worth = goals.length - at;
    const rankReward = [ingots(30 * worth), medals(50 * worth), item(200001, 5 * worth)];
    return [at + 1, { id: at + 1, rank, rankReward }];
  }),
);

export const ArenaMarkTargetConfig: Sample<'ArenaMarkTargetConfig'> = Object.fromEntries(
  [5, 10, 20, 30, 50, 70].map((mark, at) => {
    const id = at + 1;
    const markReward = [medals(60 * id), coins(20_000 * id), item(1001002, 2 * id)];
    return [id, { id, mark, markTask: `本周累计挑战|C:0xebc892&T:${mark}|次`, markReward }];
  }),
);

// The season's ladder

const stages = Array.from({ length: 35 }, (_, index) => index + 1);
/**
 * Seven tiers of five make up the 35 stages, so these three must change together. The tiers begin
 * at stages 1, 6, 11 and so on up to 31.
 */
const stagesOfTier = 5;
const tiers = [1, 2, 3, 4, 5, 6, 7] as const;

export const OverlordBaseConfig: Sample<'OverlordBaseConfig'> = {
  quantity: 5,
  timetext:
    '每周为一个赛季，|C:0xebc892&T:周一零点|结算赛季奖励\n匹配到的对手来自|C:0xebc892&T:所有服务器|，连胜可晋升段位',
  ...Object.fromEntries(tiers.map((tier) => [`ICON${tier}`, `ui_wszb_icon_${tier}`])),
};

/** The first victory leads to the second stage; later ones take several. */
const scoreOfStage = (stage: number): number => 18 * (stage - 1) + 2 * (stage - 1) ** 2;

/**
 * Stage 1 needs 0 points, stage 2 needs 20 and stage 3 needs 44; each step costs 4 more than the
 * one before, up to 2924 for stage 35.
 */
export const OverlordPromotionconfig: Sample<'OverlordPromotionconfig'> = Object.fromEntries(
  stages.map((stage) => [
    stage,
    {
      VictoryIntegral: scoreOfStage(stage),
      winreward: [merits(40 + 4 * stage), coins(4000 + 800 * stage), item(1001002, 2)],
      losereward: [merits(15 + stage), coins(1000 + 200 * stage)],
    },
  ]),
);

export const OverlordSegmentconfig: Sample<'OverlordSegmentconfig'> = Object.fromEntries(
  stages.map((stage) => [
    stage,
    { reward: [ingots(30 * stage), merits(60 * stage), item(1001001, Math.ceil(stage / 3))] },
  ]),
);

/**
 * Every third VIP level adds five challenges: 5 for levels 0 to 2, 10 for 3 to 5, and 25 for level
 * 12.
 */
export const OverlordFrequencyconfig: Sample<'OverlordFrequencyconfig'> = Object.fromEntries(
  vipLevels.map((vip) => [vip, { challenge: 5 * (1 + Math.floor(vip / 3)), money: [ingots(50)] }]),
);

/** A row for each tier, and one for the top stage. What they give depends on the score alone, so none names a place. */
export const OverlordAvatarconfig: Sample<'OverlordAvatarconfig'> = Object.fromEntries(
  [
    ...tiers.map((tier) => ({ avatarid: tier, type: stagesOfTier * (tier - 1) + 1, rank: 0 })),
    { avatarid: 7, type: stages.length, rank: 0 },
  ].map((row, at) => [at + 1, { segment: at + 1, ...row }]),
);
