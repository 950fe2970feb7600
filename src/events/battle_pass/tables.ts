import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

export interface PassBase {
  /** Experience that buyers get each day. */
  dayexp: number;
  /**
   * Ids of what is sold for money: the season's pass, the greater offer together with the tower's first pass, and the
   * tower's second pass.
   */
  recharge1: number;
  recharge2?: number;
  recharge3?: number;
  /** Price of one draw: the first currency, or the second if there is too little of the first. */
  drawcost?: Cost;
  drawcost2?: Cost;
  /** Items that stand for the coin of the pass, and for its experience. */
  priceicon: number;
  exp: number;
  // What buyers get, for the windows that sell it: the best of it, and all.
  highReward: readonly Cost[];
  highshow: readonly Cost[];
  show: readonly Cost[];
  zhanjiangReward1?: readonly Cost[];
  allshow?: readonly Cost[];
  zhanjiangReward2?: readonly Cost[];
  allshow2?: readonly Cost[];
  /** The question before a purchase. */
  servertips: string;
}

export interface PassLevelRow {
  level: number;
  /** What fills it. */
  exp: number;
  /** Ingots for the step to the next one. */
  powerup: number;
  reward?: readonly Cost[];
  highreward?: readonly Cost[];
}

export interface PassTaskRow {
  id: number;
  dec: string;
  condition: { type: number; value: number };
  reward: Cost;
  /** Where it is done. */
  faceid?: number;
}

/** A prize of the draw. */
export interface PassPrizeRow {
  item: readonly Cost[];
  /** Words over the prizes that are shown off. */
  show?: string;
}

/** What a floor of the tower gives. */
export interface TowerPassRow {
  id: number;
  floor: number;
  reward: readonly Cost[];
  highreward: readonly Cost[];
}

/** The tables that each season has of its own. */
export interface SeasonTables {
  OrderBaseConfig: PassBase;
  OrderLevelConfig: Table<PassLevelRow>;
  OrderTaskConfig: Table<PassTaskRow>;
  OrderExtractConfig: Table<PassPrizeRow>;
}

declare module '../../config/tables' {
  interface ConfigTables extends SeasonTables {
    /** The tower's first pass, and its second. */
    OrderZhanjiangConfig: Table<TowerPassRow>;
    OrderZhanjiang2Config: Table<TowerPassRow>;
  }
}
