import type { Table } from '../config/tables';
import type { TowerRow } from './towers';

export interface InstanceBase {
  /** A boss without a total is beaten layer by layer: the first one's size, and the factor to each next one. */
  initialHp: number;
  magnification: number;
  /** Stories that are told after the boss of a stage, by its dungeon. */
  exitDrama?: Readonly<Record<string, number>>;
  /** Kinds of battles that show the statistics of the own side, and those that show both. */
  datashow1?: readonly number[];
  datashow2?: readonly number[];
  /** Battles of the campaign show statistics from this stage on. */
  guanqiaNum?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    InstanceBaseConfig: InstanceBase;
    /** The towers; `openid` is the function that each needs. */
    tttConfig: { openid: number };
    zztConfig: { openid: number };
    tttLevelConfig: Table<TowerRow>;
    zztLevelConfig: Table<TowerRow>;
  }
}
