import type { Table } from '../../../config/tables';
import type { Cost } from '../../../core/checks/Checker';

/** What comes with a stage of a growth system. */
export interface AscendRewardRow {
  type: number;
  /** Its place among those of its type, from 1. */
  id: number;
  /** The stage. */
  progress: number;
  reward: readonly Cost[];
  StageText: string;
  /** What the type is called; said by its first row. */
  bottonname?: string;
}

declare module '../../../config/tables' {
  interface ConfigTables {
    /** By type. */
    AscendRewardConfig: Table<readonly AscendRewardRow[]>;
  }
}
