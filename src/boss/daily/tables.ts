import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';
import type { RewardEntry } from '../../core/helpers/Util';

/** The levels from and to which the row holds; without them it holds for all higher levels. */
export interface LevelBand {
  level: readonly number[];
}

/** A task that can be done some times each day. */
export interface DailyTaskRow {
  id: number;
  name: string;
  /** Points for doing it once. Tasks without any are not listed. */
  exp?: number;
  maxtimes: number;
  reward?: readonly RewardEntry[];
  /** Its place in the list. */
  order: number;
  /** Where it is done. */
  jumpid?: number;
}

/** What a target of the day brings. */
export interface DailyBonusBand extends LevelBand {
  id: number;
  target: number;
  /** The number by which it is claimed. */
  reward: number;
  itemid: readonly RewardEntry[];
}

/** What it takes to make up for a task once, and what that brings. */
export interface RetrieveBand extends LevelBand {
  cost: readonly Cost[];
  res: readonly RewardEntry[];
}

export interface BountyRow {
  /** The monster whose name is shown; the figure is another one. */
  monsterid: number;
  showid: number;
  star: number;
  reward: readonly RewardEntry[];
  /** What all its stars cost. */
  refreshcost: readonly Cost[];
}

/** What happens at a time of day, by weekday. */
export type WeekRow = { time: string } & Partial<Record<`day${number}`, string>>;

declare module '../../config/tables' {
  interface ConfigTables {
    DailyBaseConfig: {
      /** The end of the bar for the points of a day. */
      activeupnum: number;
      /** Teams' dungeons, waves on the field and bounties that a day asks for, and what it costs to leave them out. */
      teamFB: number;
      teamFBcost: readonly Cost[];
      chapterWar: number;
      chapterWarcost: readonly Cost[];
      monster: number;
      monstercost: readonly Cost[];
      /** So many bounties wait at most. */
      monlimit: number;
    };
    DailyProgressConfig: Table<DailyTaskRow>;
    /** Boxes for the points of a day. */
    DailyActiveConfig: Table<{ id: number; target: number; reward: readonly RewardEntry[] }>;
    /** By level of the medal: the experience that leads there. */
    DailyAttrsConfig: Table<{
      proexp: number;
      attrpower: readonly Attribute[];
      rewards?: readonly RewardEntry[];
    }>;
    /** By target (`DailyConst`), then by entry: its rewards by the player's level. */
    DailyBonusConfig: Table<Table<Table<DailyBonusBand>>>;
    /** By task, then by the way to pay, counted from 0. */
    DailyRetrieveConfig: Table<Table<Table<{ restype: number; index: number }>>>;
    DailyLevelRetrieveConfig: Table<Table<RetrieveBand>>;
    DailyExpDungeonStar: Table<BountyRow>;
    DailyViewConfig: Table<WeekRow>;
  }
}
