import type { Table } from '../config/tables';

declare module '../config/tables' {
  interface ConfigTables {
    /** Frames around the heads of players, by the rank that earned them. */
    OverlordAvatarconfig: Table<{ avatar: string }>;
  }
}
