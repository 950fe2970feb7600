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
    /** Function that opens the targets by which the VIP level rises. */
    ArtifactBaseConfig: { openid: number };
    paybagConfig: Table<PayBagRow>;
    /** The gold tree: how often it can be shaken in a day, in the first week of a server and afterwards. */
    yqsBaseConfig: { resetNumber1: number[]; resetNumber: number[] };
  }
}
