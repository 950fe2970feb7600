import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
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
    /** The red cliff: challenges that there are. */
    HundredBattleConfig: { challengetime: number };
    /** What each quick sweep of a day costs, and what it costs with a privilege. */
    ChapterssweepeConfig: Table<{ cost1: readonly Cost[]; cost2: readonly Cost[] }>;
    /** Tries a day in the dungeon for experience, without the monthly card and with it. */
    ExpCopyBaseConfig: { robcnt: number; rechargerobcnt: number };
    /** Goals of the campaign, reached once the player is past the stage. */
    MilestonesConfig: Table<{ condition: number; reward: readonly Cost[] }>;
    /** Stages of the sand table; those that end a chapter have a special reward. */
    TreasureMapConfig: Table<{ id: number; specialaward?: readonly Cost[] }>;
    /** The towers; `openid` is the function that each needs. */
    /** Also the activity in which a book can be tried out. */
    tttConfig: { openid: number; experienceDunshu?: number };
    zztConfig: { openid: number };
    tttLevelConfig: Table<TowerRow>;
    zztLevelConfig: Table<TowerRow>;
  }
}
