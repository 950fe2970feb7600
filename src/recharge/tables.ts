import type { Table } from '../config/tables';

/** What a paid gift bag sells. */
export interface PayBagRow {
  Id: number;
  itemid: number;
  /** Function that must be open. */
  openId?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    paybagConfig: Table<PayBagRow>;
  }
}
