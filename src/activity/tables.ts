import type { Table } from '../config/tables';

/** Where an activity is shown. The server sends these rows. */
export interface ActivityShowRow {
  id: number;
  /** The groups in which it is listed; the first one is where a go-to id leads. */
  actGroup?: number | number[];
  sortValue?: number;
  /** A go-to id that leads to the activity. */
  relationJump?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    ActivityShowConfig: Table<ActivityShowRow>;
    /** By the number of the notice; `openid` is the function that it needs. */
    ActivityNoticeConfig: Table<{ openid?: number }>;
    /** By the number of the theme. */
    WeekActiveConfig: Table<object>;
  }
}
