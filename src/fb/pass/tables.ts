import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

/** Something that the shop at the red cliff sells. */
export interface ArmoryRow {
  /** The item, and how many come for one price. */
  id: number;
  count: number;
  gold: Cost;
  /** What it would cost elsewhere. */
  showgold: Cost;
  /** How often it can be bought. */
  frequency: number;
  /** By which it is bought. */
  index: number;
}

/** What lies on the way through the pass of Sishui: something that strengthens, or a medicine. */
export interface FindRow {
  id: number;
  name: string;
  /** "%s" stands for how many the player has. */
  desc: string;
  numberLimit: number;
  icon: string;
}

export interface PassGoalRow {
  id: number;
  /** Chapters to be passed. */
  weight: number;
  awards: readonly Cost[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** The red cliff: how often the player may fight and begin anew, what its chests cost, and its shop. */
    HundredBattleConfig: {
      challengetime: number;
      freeresettime: number;
      /** Ingots, the first paid chest first. */
      chestbuyprice: readonly number[];
      /** What it costs to have other goods on offer, in the currency of the shop. */
      refreshprop2: readonly Cost[];
      refreshtime: number;
      maxrefreshtime: number;
    };
    /** By floor: what its chest holds, and its bonus in ten-thousandths. */
    HundredChestConfig: Table<{ show: readonly Cost[]; rewardadd: number }>;
    /** By floor, position by position: what a stronghold brings, with a bonus for defenders above and below a power. */
    HundredPowerConfig: Table<
      readonly {
        basereward: readonly Cost[];
        maxpowersec: readonly number[];
        rewardadd1: number;
        rewardadd2: number;
      }[]
    >;
    HundredShopConfig: Table<ArmoryRow>;

    /** The pass of Sishui, chapter by chapter: the general who leads there. */
    sishuiguanConfig: Table<{ bossId: number }>;
    /** By kind of event. */
    sishuiguanEventConfig: Table<readonly FindRow[]>;
    sishuiguanEvent2Config: Table<PassGoalRow>;
    sishuiguanBaseConfig: {
      killDesc: { name: string; desc: string; icon: string };
      killnumber: number;
      /** What each further kill of that kind costs. */
      killCost: readonly (readonly Cost[])[];
    };
    sishuiguanShopConfig: Table<{
      index: number;
      item: readonly Cost[];
      currency: readonly Cost[];
      /** Picture of a discount. */
      zhekou?: string;
    }>;
  }
}
