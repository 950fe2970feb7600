import type { RewardEntry } from '../src/core/helpers/Util';
import { coins, ingots, item } from './entries';
import { type Growth, growths } from './growths';

/**
 * Packs that are sold for a while to whoever has come far enough. What costs money has its number at the cashier's
 * beside its price in yuan.
 */

type Part = readonly [payId: number, yuan: number, reward: readonly RewardEntry[]];

const [recruiting, elite, silk, refining, gem, star] = [1001001, 1001010, 200001, 200002, 4101, 1001011];

/** So long each of them is on offer, in hours. */
export const hoursOnOffer = { condition: 6, growth: 72, assistance: 24, stars: 12 };

/** By the group's number: what its gifts ask for, and what they bring. */
export const conditionGifts = {
  1: {
    needs: 'level',
    gifts: [
      { from: 22, tab: '初露锋芒', part: [3301, 6, [ingots(180), item(recruiting, 10), coins(100_000)]] },
      { from: 35, tab: '威震一方', part: [3302, 30, [ingots(900), item(elite, 3), item(refining, 80)]] },
    ],
  },
  2: {
    needs: 'stage',
    gifts: [
      { from: 30, tab: '攻城补给', part: [3303, 12, [ingots(300), item(silk, 60), coins(200_000)]] },
      { from: 80, tab: '千里远征', part: [3304, 30, [item(gem, 5), item(refining, 120), coins(500_000)]] },
    ],
  },
} as const satisfies Record<
  number,
  { needs: 'level' | 'stage'; gifts: readonly { from: number; tab: string; part: Part }[] }
>;

/** What helps the player's growth systems. The first part of each costs ingots. */
export interface GrowthPack {
  growth: Growth;
  /** The function without which nobody is offered the pack. */
  openid?: number;
  ingots: number;
  paid: readonly Part[];
}

/** The material of a system, its elixir and its pills. */
const growing = ({ step, elixir, pill }: Growth, times: number) => [
  item(step, 20 * times),
  item(elixir, times),
  item(pill, times),
  coins(50_000 * times),
];

const growthPack = (growth: Growth, openid: number | undefined, firstPayId: number): GrowthPack => ({
  growth,
  openid,
  ingots: 288,
  paid: [
    [firstPayId, 30, growing(growth, 4)],
    [firstPayId + 1, 68, growing(growth, 10)],
  ],
});

export const growthPacks: Readonly<Record<number, GrowthPack>> = {
  1: growthPack(growths.ride, undefined, 3311),
  2: growthPack(growths.halo, 1035, 3313),
  3: growthPack(growths.weapon, 121, 3315),
};
export const firstPart = ({ growth }: GrowthPack): RewardEntry[] => growing(growth, 1);

/** For generals of a quality: the first part is all others together, for less. */
export const assistancePacks: Readonly<Record<number, readonly (readonly Part[])[]>> = {
  5: [
    [
      [3321, 68, [item(elite, 6), item(star, 3), item(silk, 120), coins(600_000)]],
      [3322, 18, [item(elite, 2), coins(200_000)]],
      [3323, 30, [item(elite, 4), item(silk, 120)]],
      [3324, 40, [item(star, 3), coins(400_000)]],
    ],
  ],
  6: [
    [
      [3325, 128, [item(elite, 15), item(star, 8), item(gem, 6), ingots(2000)]],
      [3326, 30, [item(elite, 5), ingots(500)]],
      [3327, 68, [item(elite, 10), item(gem, 6)]],
      [3328, 68, [item(star, 8), ingots(1500)]],
    ],
  ],
};

/** By the stars that a general must have reached. One part of each can be bought. */
export const starPacks: Readonly<Record<number, readonly Part[]>> = {
  6: [
    [3331, 6, [item(star), item(silk, 30), coins(50_000)]],
    [3332, 30, [item(star, 4), item(silk, 120), item(elite, 2)]],
    [3333, 68, [item(star, 10), item(silk, 300), item(elite, 5), ingots(500)]],
  ],
  8: [
    [3334, 30, [item(star, 5), item(silk, 150), coins(300_000)]],
    [3335, 98, [item(star, 15), item(silk, 500), item(elite, 8)]],
    [3336, 198, [item(star, 32), item(silk, 1000), item(elite, 18), ingots(3000)]],
  ],
};

const partsForMoney: readonly (readonly [name: string, parts: readonly Part[]])[] = [
  ...Object.values(conditionGifts).flatMap(({ gifts }) =>
    gifts.map(({ tab, part }): [string, Part[]] => [tab, [part]]),
  ),
  ...Object.values(growthPacks).map(({ growth, paid }) => [`${growth.name}成长礼包`, paid] as const),
  ...Object.values(assistancePacks).map(([parts = []]) => ['武将助力礼包', parts] as const),
  ...Object.values(starPacks).map((parts) => ['升星助力礼包', parts] as const),
];

/** All that costs money, as the cashier calls it. */
export const packGoods = partsForMoney.flatMap(([name, parts]) =>
  parts.map(([payId, yuan]): [id: number, cash: number, itemName: string] => [payId, yuan, name]),
);
