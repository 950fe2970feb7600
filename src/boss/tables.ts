import type { Table } from '../config/tables';

declare module '../config/tables' {
  interface ConfigTables {
    /** By level of the medal: the experience that it takes. */
    DailyAttrsConfig: Table<{ proexp: number }>;
    /** Boxes for the points of a day. */
    DailyActiveConfig: Table<{ id: number; target: number }>;
    /** Daily tasks: the points for doing one, and how often it counts. */
    DailyProgressConfig: Table<{ id: number; exp?: number; maxtimes: number }>;
  }
}
