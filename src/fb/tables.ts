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
  /** Attributes that count most, by kind of battle. */
  specAttr?: readonly { fbtype: number; specattr: readonly number[] }[];
  /** Battles of the campaign show statistics from this stage on. */
  guanqiaNum?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    ChaptersCommonConfig: {
      /** Minutes after which there is no more idle income. */
      drop_times: number;
      /** Minutes after which its pile is that high; the second is the least before it can be taken. */
      state_times: readonly number[];
      /** Says so to whoever comes too early. */
      tips: string;
    };
    InstanceBaseConfig: InstanceBase;
    /** The towers; `openid` is the function that each needs. */
    tttConfig: { openid: number };
    zztConfig: { openid: number };
    tttLevelConfig: Table<TowerRow>;
    zztLevelConfig: Table<TowerRow>;
  }
}
