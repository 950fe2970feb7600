import { MoneyConst } from '../src/core/money/MoneyConst';

/** Entries of costs and rewards, as the tables and messages have them. */
export const item = (id: number, count = 1) => ({ type: 1, id, count });
export const money = (id: number, count = 1) => ({ type: 0, id, count });
export const coins = (count: number) => money(MoneyConst.gold, count);
export const ingots = (count: number) => money(MoneyConst.yuanbao, count);
