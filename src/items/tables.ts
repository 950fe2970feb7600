import type { Table } from '../config/tables';
import type { Attribute } from '../core/attr/AttributeData';
import type { Cost } from '../core/checks/Checker';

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
    /** Effects that items of their own unlock. */
    DivineEffectiveConfig: Table<{ attrs?: Attribute[] }>;
    /** By quality: the ground on which an item is described. */
    ItemQualityConf: Table<{ QualityBottom: string }>;
    /** Items whose gain is celebrated. */
    GourmetTipsBaseConfig: { id: number[] };
    /**
     * The bag has `baseSize` cells, and `rowSize` more for each row that was bought. From `exceed` percent on it counts
     * as nearly full. The texts (rich) explain the smelters.
     */
    BagBaseConfig: {
      baseSize: number;
      rowSize: number;
      exceed: number;
      text1?: string;
      text2?: string;
      text3?: string;
      text4?: string;
    };
    /** By VIP level: how many cells it adds. */
    VipGridConfig: Table<{ grid: number }>;
    /** What pieces melt into, by the number of their group. */
    SmeltConfig: Table<{ cost: readonly Cost[] }>;
    /** What each further row of cells costs, in ingots. The first row has the number 1. */
    BagExpandConfig: Table<{ cost: number }>;
  }
}
