import type { Table } from '../config/tables';

/** What a shop sells for ingots. */
export interface StoreRow {
  /** Number of the goods within the shop, from 1. */
  index: number;
  /** The item. */
  id: number;
  /** Items for one price. */
  count?: number;
  currency: { id: number; count: number };
}

declare module '../config/tables' {
  interface ConfigTables {
    /** The mystery shop; `refresh1`: how often it is refilled for nothing. */
    MysterystoreBaseConfig: { refresh1: number };
    YuanBaoStore: Table<StoreRow>;
    BangYuanStore: Table<StoreRow>;
    /** The shops that open together. */
    StoreBaseConfig: { commonShop: number[]; specialShop: number[] };
    /** Treasure hunts by their kind; `openid` is the function that each needs. */
    LuckTypeConfig: Table<{ openid?: number }>;
    /** Gifts for growing; `openid` is the function that each needs. */
    growgiftBaseConfig: Table<{ Id: number; openid?: number }>;
    /** The gears of the ten draws. */
    insaneDrawCardConfig: Table<{ level?: number }>;
  }
}
