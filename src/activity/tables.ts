import type { Table } from '../config/tables';

/** Where an activity is shown. The server sends these rows. */
export interface ActivityShowRow {
  id: number;
  /** The groups in which it is listed; the first one is where a go-to id leads. */
  actGroup?: number | number[];
  sortValue?: number;
  /** A go-to id that leads to the activity. */
  relationJump?: number;
  /** Its icon on the main screens, and whether that counts down to the end. */
  mainIcon?: string;
  showendtime?: boolean;
  /** It costs money. */
  ischarge?: boolean;
  /** The level that it needs. */
  openLV?: number;
  /** What only some icons and windows ask for. */
  param?: { typeText?: string; openId?: number };
}

declare module '../config/tables' {
  interface ConfigTables {
    ActivityShowConfig: Table<ActivityShowRow>;
    /** By the number of the notice; `openid` is the function that it needs. */
    ActivityNoticeConfig: Table<{ openid?: number }>;
    /** What the contest of the server's first days sells, by the open day; the pictures of its icon from day 1. */
    ProgressCrazynewShopConfig: Table<object>;
    ProgressCrazyBaseConfig: { mainIcon: readonly string[] };
    /** By the number of the theme. */
    WeekActiveConfig: Table<object>;
  }
}
