import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';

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

export interface MilestoneRow {
  /** Counts from 1. */
  id: number;
  condition: number;
  reward: readonly Cost[];
  /** The general who is shown beside it. */
  showID?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    ChaptersCommonConfig: {
      /** Minutes after which there is no more idle income. */
      drop_times: number;
      /** Minutes after which its pile is that high; the second is the least before it can be taken. */
      state_times: readonly number[];
      /** The message for a player who taps too early. */
      tips: string;
      /** Shown rewards beside money: of idle income, and of the stage's boss. */
      rewardshow: readonly Cost[];
      itemshow: readonly Cost[];
      /** Function that challenges bosses without a tap. */
      aotoAtkOpen: number;
      /** Rich texts of the quick sweep: at its top, without the privilege, with it, and of the notice to pay. */
      tips01: string;
      tips02: string;
      tips04: string;
      paynotice: string;
      /** A ticket for one quick sweep. */
      sweepcost: readonly Cost[];
      /** The item that is exchanged for gold: for so many hours of the stage's, and how much more than that. */
      itemid: number;
      time: number;
      rat: number;
      /** Rich text of the privilege of idle income; "s" stands for the days left, "a" for the bonus in percent. */
      privilege: string;
    };
    InstanceBaseConfig: InstanceBase;
    /** What each quick sweep of a day costs, and what it costs with a privilege. */
    ChapterssweepeConfig: Table<{ cost1: readonly Cost[]; cost2: readonly Cost[] }>;
    /** Goals of the campaign, reached once the player is past the stage. */
    MilestonesConfig: Table<MilestoneRow>;
  }
}
