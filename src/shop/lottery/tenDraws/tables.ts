import type { Table } from '../../../config/tables';

/** A gear of the ten draws. */
interface GearRow {
  /** The player's level at which he gets what he drew. */
  level?: number;
  desc?: string;
  /** What the gear asks for, as rich text. */
  desc1?: string;
}

declare module '../../../config/tables' {
  interface ConfigTables {
    insaneDrawCardConfig: Table<GearRow>;
  }
}
