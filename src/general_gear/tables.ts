import type { Table } from '../config/tables';

declare module '../config/tables' {
  interface ConfigTables {
    /** By item; `sort` is where the treasure is worn. */
    TreasureListConfig: Table<{ sort?: number }>;
  }
}
