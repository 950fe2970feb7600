/*
 * Builds the tables for the dungeons a player enters daily: material dungeons, the experience
 * dungeon, the wilds and personal bosses. Material dungeons are a grid of dungeon id and
 * difficulty, where each cell scales the base reward of its dungeon. Rows that depend on VIP share
 * one list of levels, so a longer list extends the sweeps and the experience runs together.
 */
import { foeAvatar } from '../campaign';
import { dungeons, factorOf, leaderOf, personalBosses, powers } from '../dungeons/daily';
import { coins, experience, ingots, item } from '../entries';
import { growthChestOf } from '../items/gear';
import { souls, tokenOf } from '../souls';
import type { Sample } from '../types';

/**
 * Thirteen levels, from 0 to 12; level 0 needs a row as well.
 */
const vipLevels = Array.from({ length: 13 }, (_, level) => level);

/**
 * The last two digits of the id give the place in the list, so they should differ between dungeons
 * shown together.
 */
export const MaterialFbTypeConfig: Sample<'MaterialFbTypeConfig'> = Object.fromEntries(
  dungeons.map(({ id, type, level }) => [
    id,
    { id, type, sort: id % 100, icon: `ui_fuben_kind_${id}`, open: { lv: level }, challenges: 2 },
  ]),
);

/**
 * Dungeons of this type add a chest of equipment to their scaled rewards.
 */
const growth = 1;
/** Eight difficulties lead through the six tiers of equipment. */
const tierOf = (difficulty: number): number => Math.ceil((6 / powers.length) * difficulty);

/**
 * The outer key is the dungeon id and the inner key the difficulty, which starts at 1.
 */
export const MaterialFbConfig: Sample<'MaterialFbConfig'> = Object.fromEntries(
  dungeons.map((dungeon) => [
    dungeon.id,
    Object.fromEntries(
      powers.map((power, at) => {
        const index = at + 1;
        // Map and spread make a new list of new entries. The push below and the changed counts
        // thus leave the shared dungeon.reward alone, which every difficulty reads again. Counts
        // are rounded down to stay whole.
        const rewards = dungeon.reward.map((one) => ({ ...one, count: Math.floor(one.count * factorOf(index)) }));
        // With eight powers, difficulties 1 to 8 give tiers 1, 2, 3, 3, 4, 5, 6 and 6.
        if (dungeon.type === growth) rewards.push(item(growthChestOf(dungeon.id, tierOf(index))));
        const leader = foeAvatar({ id: leaderOf(dungeon, index) });
        const icon = `ui_fuben_grade_${index}`;
        return [index, { type: dungeon.id, index, power, icon, showId: leader, dailyAward: rewards }];
      }),
    ),
  ]),
);

/** Two uses are free; each further one is dearer. */
export const MaterialFbconsumeConfig: Sample<'MaterialFbconsumeConfig'> = Object.fromEntries(
  [0, 0, 20, 40, 60, 80, 100].map((price, uses) => [uses + 1, { consume: [ingots(price)] }]),
);

/**
 * Every second VIP level adds a sweep: levels 0 and 1 have one, level 12 has seven.
 */
export const MaterialFbSweepConfig: Sample<'MaterialFbSweepConfig'> = Object.fromEntries(
  vipLevels.map((id) => [id, { id, SweepTimes: 1 + Math.floor(id / 2) }]),
);

/** By function. */
export const MaterialFbShowConfig: Sample<'MaterialFbShowConfig'> = Object.fromEntries(
  [
    [35, item(200003), item(200006), item(200004)],
    [2102, item(1001001), item(200014), coins(1)],
    [2131, item(200002), item(1001002), item(4101)],
    [1087, experience(1)],
    [1000, item(200001), item(200018), coins(1)],
    [2126, item(200019), coins(1)],
    [2132, item(200016), ingots(1)],
    [2129, item(tokenOf(souls[0]!)), ingots(1)],
  ].map(([id, ...showreward]) => [id, { showreward }]),
);

export const ExpCopyBaseConfig: Sample<'ExpCopyBaseConfig'> = {
  robcnt: 2,
  rechargerobcnt: 3,
  itemid: [item(200008)],
  txt: '击退一波又一波敌军，波数越多，经验越多。战斗中提升倍率，可获得更多经验。',
};

/**
 * Challenges rise by one with each VIP level, from 1 at level 0 to 13 at level 12.
 */
export const ExpCopyVipconfig: Sample<'ExpCopyVipconfig'> = Object.fromEntries(
  vipLevels.map((level) => [level, { money: [ingots(50)], random: 1, challenge: 1 + level }]),
);

/**
 * The prices change from coins to ingots at the third step, and the last step has none to pay.
 */
export const ExpCopyMultipleconfig: Sample<'ExpCopyMultipleconfig'> = {
  1: { multiple: 100, money: [coins(20_000)] },
  2: { multiple: 150, money: [coins(60_000)] },
  3: { multiple: 200, money: [ingots(30)] },
  4: { multiple: 250, money: [ingots(60)] },
  5: { multiple: 300, money: [] },
};

export const WildBaseConfig: Sample<'WildBaseConfig'> = { cost: [ingots(20)], maxcount: 5 };

export const WildLevelConfig: Sample<'WildLevelConfig'> = {
  1: { icon: 'ui_yewai_grade_1', rewardrate: 1 },
  2: { icon: 'ui_yewai_grade_2', rewardrate: 1.3 },
  3: { icon: 'ui_yewai_grade_3', rewardrate: 1.5 },
};

/**
 * Coins rise with each level, items only with every tenth: level 9 gives 3800 coins and 3 items,
 * level 10 gives 4000 and 4.
 */
export const WildRewardConfig: Sample<'WildRewardConfig'> = Object.fromEntries(
  Array.from({ length: 120 }, (_, at) => at + 1).map((level) => [
    level,
    { reward: [coins(2000 + 200 * level), item(200001, 3 + Math.floor(level / 10)), item(200018)] },
  ]),
);

export const PrivateBossConfig: Sample<'PrivateBossConfig'> = Object.fromEntries(
  personalBosses.map(({ id, boss, level, reward }) => [
    id,
    { id, levelLimit: level, freeCount: 1, bossid: boss, showItem: reward },
  ]),
);
