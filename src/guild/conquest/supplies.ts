import type { Cost } from '../../core/checks/Checker';
import { MoneyConst } from '../../core/money/MoneyConst';
import { GG } from '../../core/registry/GG';

/** Something that the conquest uses up, and how the player gets more of it. */
export interface Supply {
  id: MoneyConst;
  title: string;
  verb: string;
  /** Of one. */
  price(): Cost;
  /** The most that the player can have. */
  limit(): number;
  send(count: number): void;
}

const base = () => GG.Config.PlunderBaseConfig;
const free: Cost = { type: 0, id: MoneyConst.yuanbao, count: 0 };

/** By the number with which the window opens. */
export const supplies: Readonly<Record<number, Supply>> = {
  1: {
    id: MoneyConst.FORCES,
    title: '补充兵力',
    verb: '补充',
    price: () => ({ type: 0, id: MoneyConst.GRAIN, count: base().bingliCost }),
    limit: () => base().bingliLimt,
    send: (count) => GG.GcldModel.SendBuyForces(count),
  },
  2: {
    id: MoneyConst.GRAIN,
    title: '购买粮草',
    verb: '购买',
    price: () => base().liangcaoPrice[0] ?? free,
    limit: () => base().liangcaoLimt,
    send: (count) => GG.GcldModel.SendBuyGrain(count),
  },
  3: {
    id: MoneyConst.ARMYORDER,
    title: '购买军令',
    verb: '购买',
    price: () => base().junlingPrice[0] ?? free,
    limit: () => base().junlingLimt,
    send: (count) => GG.GcldModel.SendBuyArmyOrder(count),
  },
};

/** How many the player can get: as far as his purse and the room for them go. */
export const supplyLeft = (purse: number, price: number, room: number): number =>
  Math.max(0, Math.min(price ? Math.floor(purse / price) : Infinity, room));
