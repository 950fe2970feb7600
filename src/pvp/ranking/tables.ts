import type { Table } from '../../config/tables';

declare module '../../config/tables' {
  interface ConfigTables {
    /** The rankings that are shown: the type, the place in the list, and the level that opens it. */
    RankLvConfig: Table<{ type: number; name: string; num: number; level: number }>;
  }
}
