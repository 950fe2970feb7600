/*
 * Sets the daily rules of team dungeons and builds a row for each dungeon level.
 */
import { levels } from '../dungeons/crossTeams';
import { coins, experience, ingots, item } from '../entries';
import type { Sample } from '../types';

/** Some runs a day are rewarded, at midday and in the evening twice as much. */
export const CrossTeamConfig: Sample<'CrossTeamConfig'> = {
  rewardCount: 3,
  des: '与各地的英雄结伴而行，同进同退，讨伐割据一方的诸侯。',
  autoQuickTIme: 10,
  autoFightTime: 50,
  doubleBeginTime: { hour: 12, minute: 0 },
  doubleEndTime: { hour: 14, minute: 0 },
  doubleBeginTimeSecond: { hour: 20, minute: 0 },
  doubleEndTimeSecond: { hour: 1, minute: 0 },
};

/**
 * Rows are keyed by level, but rewards grow with the position in the list, so the levels have to
 * stay in ascending order. The third row gives 60 + 20 * 2 = 100 ingots at first, and 16,000 coins
 * on later runs.
 */
export const CrossTeamFbConfig: Sample<'CrossTeamFbConfig'> = Object.fromEntries(
  levels.map(({ level, name, figure }, at) => [
    level,
    {
      level,
      uititle: `${name} ${level}级`,
      bossid: `ui_qxgj_${figure}-2`,
      firstRewards: [ingots(60 + 20 * at), item(1001001, 2 + at), item(200002, 20 + 10 * at)],
      normalRewards: [coins(8000 + 4000 * at), experience(3000 + 1500 * at), item(200002, 10 + 5 * at)],
      luckRewards: [item(1001001), item(1001002, 3), item(200009), item(200014), ingots(20 + 5 * at)],
    },
  ]),
);
