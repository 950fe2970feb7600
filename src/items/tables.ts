import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';

export interface ForgeMasterRow {
  level: number;
  attrs: Attribute[];
}

/** So many of one item make another. */
export interface RecipeRow {
  /** Its own key, which the server is told. */
  type2: number;
  /** 1 for gems. */
  kind?: number;
  consumption: { id: number; count: number };
  synthesis: Cost;
}

/** How an item can be had. */
export interface GainItemRow {
  /** 1 leads to a shop, 2 to the quick purchase. */
  typeId: number;
  /** Type of the shop, and the function that opens it. */
  gotoindex?: [shopType: number, functionId?: number];
  gainWay?: GainWay[];
  /** For each way: 1 where it costs real money. */
  isRecharge?: number[];
}

/** The way's icon and words, where it leads, what for, and the function that it needs. */
export type GainWay = [name: string, goTo: number[], argument?: number | string, functionId?: number];

declare module '../config/tables' {
  interface ConfigTables {
    GainItemConfig: Table<GainItemRow>;
    /** By stage: what the whole body adds once every slot has reached the level. */
    EnhanceSuitConfig: Table<ForgeMasterRow>;
    RefineSuitConfig: Table<ForgeMasterRow>;
    GemSuitConfig: Table<ForgeMasterRow>;
    /** What a slot costs to reach a level; of several costs the first counts. */
    EnhanceCostConfig: Table<{ level: number; cost: Cost | readonly Cost[] }>;
    RefineCostConfig: Table<{ level: number; cost: Cost | readonly Cost[] }>;
    /** Deity equipment: the first piece of each slot. */
    DeityComposeConfig: Table<{ cost?: readonly Cost[] }>;
    /** By piece: the next one, which the last lacks. */
    DeityAwakeConfig: Table<{ attrpower?: number; cost?: readonly Cost[] }>;
    /** By slot, then by level: spirit, and soldier's soul. */
    DeitySpiritConfig: Table<Table<{ cost?: readonly Cost[] }>>;
    DeityBHunConfig: Table<Table<{ cost?: readonly Cost[] }>>;
    /** By level of the suit. */
    DeitySuitcostConfig: Table<{ cost?: readonly Cost[] }>;
    /** By item id. */
    GemConfig: Table<{ level: number; attrs: Attribute[] }>;
    /** Effects that items of their own unlock. */
    DivineEffectiveConfig: Table<{ attrs?: Attribute[] }>;
    SynthesisConfig: Table<RecipeRow>;
    /** By quality: the ground on which an item is described. */
    ItemQualityConf: Table<{ QualityBottom: string }>;
    /** Items whose gain is celebrated. */
    GourmetTipsBaseConfig: { id: number[] };
    /**
     * The bag has `baseSize` cells, and `rowSize` more for each row that was bought. From `exceed` percent on it counts
     * as nearly full.
     */
    BagBaseConfig: { baseSize: number; rowSize: number; exceed: number };
    /** By VIP level: how many cells it adds. */
    VipGridConfig: Table<{ grid: number }>;
    /** What pieces melt into, by the number of their group. */
    SmeltConfig: Table<{ cost: readonly Cost[] }>;
    /** What each further row of cells costs, in ingots. The first row has the number 1. */
    BagExpandConfig: Table<{ cost: number }>;
  }
}
