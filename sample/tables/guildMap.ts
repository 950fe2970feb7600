/*
 * Describes what happens on the guild's map and a few neighbouring tables: gathering, the exchange
 * of materials, monsters, privileges by level and the rewards for robbing. Materials link the
 * first parts: GuildGitemConfig numbers them from 1, and the costs in offers refer to those
 * numbers.
 */
import { coins, contribution, ingots, item } from '../entries';
import { gathering, guildItems, materials } from '../guild';
import type { Sample } from '../types';

const { timber, iron, banner } = guildItems;

export const GuildMapTaskConfig: Sample<'GuildMapTaskConfig'> = {
  [gathering]: {
    id: gathering,
    type: 1,
    number: 30,
    reward: [item(timber, 3), item(iron, 2), contribution(100)],
    onekeycost: ingots(30),
    resetcost: ingots(50),
  },
};

/**
 * The numbers come from the order of materials, so moving a name there changes what every offer
 * below costs.
 */
export const GuildGitemConfig: Sample<'GuildGitemConfig'> = Object.fromEntries(
  materials.map((name, index) => [index + 1, { name }]),
);

/** The first material is found most often, the last one least. */
const offers: readonly [
  reward: ReturnType<typeof item>,
  cost: readonly (readonly [material: number, count: number])[],
][] = [
  [item(200001, 5), [[1, 3]]],
  [item(200002, 5), [[1, 5]]],
  [item(200003, 3), [[2, 3]]],
  [
    item(200004, 3),
    [
      [2, 3],
      [1, 3],
    ],
  ],
  [item(1001001), [[3, 2]]],
  [
    item(1001002, 5),
    [
      [2, 4],
      [1, 4],
    ],
  ],
  [
    item(1001003, 2),
    [
      [3, 2],
      [2, 2],
    ],
  ],
  [item(banner), [[3, 3]]],
  [
    item(1001010),
    [
      [4, 1],
      [3, 2],
    ],
  ],
  [item(200007), [[4, 2]]],
];

/**
 * Offers are numbered by place. The item shown and the item given are the same object, so they
 * cannot differ. A cost of [[2, 3], [1, 3]] becomes three of material 2 and three of material 1.
 */
export const GuildMapBuyConfig: Sample<'GuildMapBuyConfig'> = Object.fromEntries(
  offers.map(([reward, cost], index) => [
    index + 1,
    { icon: [reward], reward: [reward], cost: cost.map(([id, count]) => ({ id, count })) },
  ]),
);

/** Who stands on the guild's map, by the player's level: a monster, and a plant. */
export const GuildMonsterConfig: Sample<'GuildMonsterConfig'> = {
  1: { 0: { level: 30, pid: 1001 }, 1: { level: 30, pid: 1001 } },
  2: { 0: { level: 60, pid: 1011 }, 1: { level: 60, pid: 1011 } },
  3: { 0: { level: 100, pid: 1021 }, 1: { level: 100, pid: 1021 } },
};

/**
 * Thirteen rows, for levels 0 to 12. buyreset grows by one every third level: 1 at levels 0 to 2,
 * and 5 at level 12, where friendnum is 80 and silvertime 15.
 */
export const VipPrivilegeConfig: Sample<'VipPrivilegeConfig'> = Object.fromEntries(
  Array.from({ length: 13 }, (_, level) => [
    level,
    { vipid: level, buyreset: 1 + Math.floor(level / 3), friendnum: 20 + 5 * level, silvertime: 3 + level },
  ]),
);

export const GangBossSceneConfig: Sample<'GangBossSceneConfig'> = {
  monster: [{ mapid: 30002, bid: 1004 }],
  site: { x: 16, y: 12 },
  space: 2,
};

/** What members of a guild are robbed of, and what the best robbers get. */
export const TeamRobBaseConfig: Sample<'TeamRobBaseConfig'> = { robcnt: 10 };

/**
 * All three amounts grow in step with worth: 8 gives 400 contribution, 160,000 coins and 8 timber.
 */
const robbersReward = (worth: number) => [contribution(50 * worth), coins(20_000 * worth), item(timber, worth)];
/**
 * First and last rank of each band, both included. The bands must join without gaps, or a rank
 * between them would find no reward.
 */
const bands = [
  [1, 1],
  [2, 5],
  [6, 10],
  [11, 100],
] as const;

/**
 * The worth is counted back from the number of bands, so another band would raise the rewards of
 * those before it. In list 1 it runs 8, 6, 4, 2, and in list 2 half of that, down to 1.
 */
export const TeamRobRewardConfig: Sample<'TeamRobRewardConfig'> = {
  1: Object.fromEntries(
    bands.map((interval, index) => [index + 1, { interval, reward: robbersReward(2 * (bands.length - index)) }]),
  ),
  2: Object.fromEntries(
    bands.map((interval, index) => [index + 1, { interval, reward: robbersReward(bands.length - index) }]),
  ),
};
