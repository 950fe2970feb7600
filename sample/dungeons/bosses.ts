import { fieldOf } from '../campaign';
import { coins, ingots, item, lessons } from '../entries';
import { idOfGeneral, kinds } from '../generals/list';
import type { Sample } from '../types';

/** Boxes with equipment and with gems of generals. */
const [gear, gems] = [200035, 200034];
const [pouch, breakthrough, recruiting, refiningStone, purse] = [200011, 1001002, 1001001, 200002, 200014];

type Reward = ReturnType<typeof item>;

export const [publicFunction, vipFunction, crossFunction] = [45, 1007, 2077];

/** A boss whose life all players take from him together. */
export interface SharedBoss {
  id: number;
  name: string;
  /** From this level on a player may fight; the boss has the same level. */
  level: number;
  /** The power with which a player alone needs several fights. */
  power: number;
  /** His row among the monsters. */
  monster: number;
  figure: string;
  general: number;
  instance: number;
  ground: number;
  /** Price of reviving him at once. */
  price: Reward;
  /** Rewards: for being there when he falls, for taking part, and for the last blow. */
  spoils: Reward[];
  consolation: Reward[];
  lastBlow: Reward[];
}

type Place = readonly [name: string, level: number, power: number];

const share =
  (firstMonster: number, firstInstance: number) =>
  ([name, level, power]: Place, index: number): SharedBoss => {
    const general = idOfGeneral(name);
    return {
      id: index + 1,
      name,
      level,
      power,
      monster: firstMonster + index,
      figure: kinds.find(({ id }) => id === general)!.figure,
      general,
      instance: firstInstance + index,
      ground: fieldOf(3 * index + 2),
      price: ingots(20 + 10 * index),
      spoils: [item(purse), item(breakthrough, 4 + 2 * index), item(pouch, 2 + index), ingots(20 + 10 * index)],
      consolation: [item(refiningStone, 5 + 2 * index), item(gear), coins(8000 * (index + 1))],
      lastBlow: [item(recruiting, 2 + index), item(gems), lessons(4000 * (index + 1))],
    };
  };

export const publicBosses: readonly SharedBoss[] = (
  [
    ['张角', 20, 9000],
    ['华雄', 26, 15_000],
    ['颜良', 32, 25_000],
    ['祝融', 38, 42_000],
    ['孟获', 46, 75_000],
    ['董卓', 54, 140_000],
    ['吕布', 62, 260_000],
    ['神·吕布', 75, 450_000],
  ] as const
).map(share(8001, 5771));

/** Those whom all servers fight. */
export const crossBosses: readonly SharedBoss[] = (
  [
    ['曹操', 30, 28_000],
    ['孙权', 40, 60_000],
    ['司马懿', 50, 120_000],
    ['神·关羽', 60, 240_000],
    ['神·周瑜', 70, 420_000],
  ] as const
).map(share(8101, 5621));

/** Each once a day, for players who have reached a level and a VIP level. */
export const vipBosses = (
  [
    ['貂蝉', 24, 1, 12_000],
    ['周泰', 30, 2, 20_000],
    ['甘宁', 36, 3, 36_000],
    ['许褚', 44, 4, 65_000],
    ['典韦', 52, 5, 120_000],
    ['赵云', 60, 7, 220_000],
    ['诸葛亮', 70, 9, 380_000],
  ] as const
).map(([name, level, vip, power], index) => ({
  id: 2_000_300 + index,
  name,
  level,
  vip,
  power,
  general: idOfGeneral(name),
  figure: kinds.find((kind) => kind.name === name)!.figure,
  instance: 5641 + index,
  ground: fieldOf(2 * index + 4),
  price: coins(10_000 * (index + 1)),
  spoils: [item(purse, 1 + Math.floor(index / 2)), item(recruiting, 3 + index), item(breakthrough, 6 + 2 * index)],
}));

const all = [...publicBosses, ...crossBosses];

/** Their rows in the table of monsters. */
export const sharedMonsters = all.map(({ monster: id, name, figure, general, level }) => ({
  id,
  name,
  figure,
  general,
  level,
}));

export const battles: Sample<'InstanceConfig'> = Object.fromEntries([
  ...publicBosses.map(({ instance }) => [instance, { name: '全民首领' }]),
  ...crossBosses.map(({ instance }) => [instance, { name: '跨服首领' }]),
  ...vipBosses.map(({ instance }) => [instance, { name: 'VIP首领' }]),
]);
