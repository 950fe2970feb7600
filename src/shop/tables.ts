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
    YuanBaoStore: Table<StoreRow>;
    BangYuanStore: Table<StoreRow>;
    /** The shops that open together. */
    StoreBaseConfig: { commonShop: number[] };
  }
}
