/*
 * Sets the tries and hours of the night attack and its rank rewards, where the league and personal
 * tables share one set of bands.
 */
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/** Most of the day belongs to it, so that every player of this world finds it open. */
export const attackwuchaoBaseConfig: Sample<'attackwuchaoBaseConfig'> = {
  challengenum: 3,
  attacknum: 5,
  opentime1: ['08:00:00', '16:00:00'],
  opentime2: ['16:00:00', '23:30:00'],
};

const bands = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
] as const;

/**
 * The share falls by one worth per band. With worth 2 the first rank has share 12, so 240 ingots
 * and 240,000 coins; the last band has 2.
 */
const rewardsFor = (worth: number): Sample<'attackwuchaoPersonalRankConfig'> =>
  Object.fromEntries(
    bands.map(([rankBegin, rankEnd], at) => {
      const share = worth * (bands.length - at);
      const rankReward = [ingots(20 * share), coins(20_000 * share), item(200_018, share)];
      return [at + 1, { rankBegin, rankEnd, rankReward }];
    }),
  );

/**
 * Leagues earn double the personal reward in each band.
 */
export const attackwuchaoLeagueRankConfig = rewardsFor(2);
export const attackwuchaoPersonalRankConfig = rewardsFor(1);
