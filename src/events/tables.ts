import type { Table } from '../config/tables';

declare module '../config/tables' {
  interface ConfigTables {
    /** The tasks of the adventure log, and of the dragon's treasure, by the number of the event. */
    AdventureConfig: Table<object>;
    DragonTreasureConfig: Table<object>;
  }
}
