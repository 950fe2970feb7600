/*
 * Builds the tables of two kinds of guild boss fights: a single boss with rewards by rank, and
 * twenty chapters with a boss each. Bosses are taken from the campaign through bossOf, and the
 * rank rewards in both kinds come from byRank, scaled by a worth.
 */
import { bossOf } from '../campaign';
import { coins, contribution, ingots, item } from '../entries';
import { guildItems } from '../guild';
import type { Sample } from '../types';

const { timber, iron, banner } = guildItems;

const chapters = Array.from({ length: 20 }, (_, index) => index + 1);
/**
 * Rewards fall evenly over the five bands. With worth 5, the first rank gets 300 contribution,
 * 200,000 coins and 5 iron, and ranks 11 to 50 get 60, 40,000 and 1. A sixth band would come to
 * zero in all three.
 */
const byRank = (worth: number) =>
  (
    [
      [1, 1],
      [2, 2],
      [3, 3],
      [4, 10],
      [11, 50],
    ] as const
  ).map((rank, index) => ({
    rank,
    reward: [contribution(worth * (60 - 12 * index)), coins(worth * (40_000 - 8000 * index)), item(iron, 5 - index)],
  }));

export const GuildBossBaseConfig: Sample<'GuildBossBaseConfig'> = {
  bossid: bossOf(12),
  revivecost: [ingots(20)],
};
export const GuildBossRewardConfig: Sample<'GuildBossRewardConfig'> = Object.fromEntries(
  byRank(5).map((row, index) => [index + 1, row]),
);
export const GuildBossRankRewardConfig: Sample<'GuildBossRankRewardConfig'> = Object.fromEntries(
  byRank(3).map((row, index) => [index + 1, row]),
);

/** Each chapter has a boss of the campaign, who is stronger here. */
export const GuildChiefChapterConfig: Sample<'GuildChiefChapterConfig'> = Object.fromEntries(
  chapters.map((chapter) => [
    chapter,
    {
      bossid: bossOf(2 * chapter),
      reward: [contribution(30 + 5 * chapter), coins(10_000 * chapter), item(timber)],
    },
  ]),
);

/**
 * The worth rises every fourth chapter: 1 for chapters 1 to 3, 2 from chapter 4, and 6 for chapter
 * 20.
 */
export const GuildChiefRankRewardConfig: Sample<'GuildChiefRankRewardConfig'> = Object.fromEntries(
  chapters.map((chapter) => [chapter, byRank(1 + Math.floor(chapter / 4))]),
);

export const GuildChiefBaseConfig: Sample<'GuildChiefBaseConfig'> = {
  killrewards: [contribution(200), ingots(50), item(banner)],
  challengecnt: 3,
  buytimes: 5,
  yuanbaocost1: 50,
  yuanbaocost2: 100,
  buffup: [20, 40, 60, 80, 100],
  bufftime: 86_400,
  aggregation: 20,
};
