/*
 * Sets the rules, chests, fights and shop of the dungeon. Chests and fights are computed from the
 * imported floors and positions, so their rewards scale with the floor, and the souls won in
 * fights are the currency of the shop.
 */
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { demandOf, floors, positions } from '../dungeons/redCliff';
import { coins, ingots, item, money } from '../entries';
import type { Sample } from '../types';

const { wildSoul: souls } = MoneyConst;

export const HundredBattleConfig: Sample<'HundredBattleConfig'> = {
  challengetime: 24,
  freeresettime: 1,
  chestbuyprice: [50, 100, 200],
  refreshprop2: [money(souls, 100)],
  refreshtime: 2,
  maxrefreshtime: 10,
};

/**
 * Floor 3 shows 60 ingots and 90000 coins, with a rewardadd of 1000; on floor 1 that bonus is 0.
 */
export const HundredChestConfig: Sample<'HundredChestConfig'> = Object.fromEntries(
  floors.map((floor) => [
    floor,
    {
      show: [ingots(20 * floor), coins(30_000 * floor), item(1001002, 4 * floor), item(200018, floor)],
      rewardadd: 500 * (floor - 1),
    },
  ]),
);

/**
 * Souls rise faster by floor than by position: floor 2 with position 1 gives 20 + 30 + 5 = 55.
 */
export const HundredPowerConfig: Sample<'HundredPowerConfig'> = Object.fromEntries(
  floors.map((floor) => [
    floor,
    positions.map((position) => ({
      basereward: [money(souls, 20 + 15 * floor + 5 * position)],
      maxpowersec: [demandOf(floor, position)],
      rewardadd1: 2000,
      rewardadd2: 0,
    })),
  ]),
);

/** By how much something is cheaper than elsewhere, in tenths of its price. */
type Goods = [id: number, count: number, price: number, tenths: number, limit: number];

const goods: readonly Goods[] = [
  [1001001, 1, 60, 10, 5],
  [1001010, 1, 240, 8, 2],
  [1001011, 1, 640, 8, 1],
  [1001002, 5, 120, 9, 5],
  [200001, 20, 80, 10, 5],
  [200002, 10, 90, 9, 5],
  [200014, 1, 150, 7, 3],
  [1001057, 5, 160, 10, 3],
  [1001003, 2, 180, 9, 3],
  [200018, 3, 100, 6, 5],
  [200034, 1, 320, 8, 1],
  [4101, 2, 140, 10, 3],
];

/**
 * The former price is worked back from the reduced one: 120 at 9 tenths shows 133, and at 10
 * tenths both are equal. Tenths must never be 0, as it is the divisor.
 */
export const HundredShopConfig: Sample<'HundredShopConfig'> = Object.fromEntries(
  goods.map(([id, count, price, tenths, frequency], at) => [
    at + 1,
    {
      id,
      count,
      gold: money(souls, price),
      showgold: money(souls, Math.round((price * 10) / tenths)),
      frequency,
      index: at + 1,
    },
  ]),
);
