import { MoneyConst } from '../src/core/money/MoneyConst';

/** Entries of costs and rewards, as the tables and messages have them. */
export const item = (id: number, count = 1) => ({ type: 1, id, count });
/** Whole, whatever a formula gives. */
export const money = (id: number, count = 1) => ({ type: 0, id, count: Math.round(count) });

const amountsOf =
  (id: MoneyConst) =>
  (count = 1) =>
    money(id, count);

export const experience = amountsOf(MoneyConst.exp);
export const coins = amountsOf(MoneyConst.gold);
export const ingots = amountsOf(MoneyConst.yuanbao);
export const boundIngots = amountsOf(MoneyConst.byb);
/** Experience that all generals share. */
export const lessons = amountsOf(MoneyConst.SoldierExp);
/** What members earn for their guild. */
export const contribution = amountsOf(MoneyConst.GuildContrib);
/** What the arenas pay. */
export const medals = amountsOf(MoneyConst.Grading);
export const merits = amountsOf(MoneyConst.ArenaKing);
