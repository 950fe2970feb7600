import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

/** A task of a day of the theme. */
export interface ThemeTaskRow {
  /** From 1. */
  day: number;
  /** Counts from 1 to 99 within the day. */
  missionid: number;
  /** From 1; the last one offers packages. The rows of a page follow each other. */
  themepage: number;
  /** Name of the page's tab. */
  themename: string;
  /** With "%s" where the goal stands. */
  missiondesc: string;
  /** What is counted, and how much of it is the goal. On the last page the value is the package. */
  condition?: { type?: number; value: number };
  reward?: readonly RewardEntry[];
  /** Go-to id of the window in which the player can make progress. */
  jumpid?: number;
  /** Of a day's first task: the picture of the day. */
  icon?: string;
}

/** A box for so many finished tasks. */
export interface ThemeBoxRow {
  number: number;
  /** From 1, and its bit among those that were taken. */
  order: number;
  reward: readonly RewardEntry[];
}

type Price = Pick<RewardEntry, 'id' | 'count'>;

export interface ThemePackageRow {
  /** It is free if that is 0. */
  price: Price;
  /** What it has cost before. */
  realprice?: Price;
  /** So many yuan must have been recharged before. */
  vip?: number;
  buylimit: number;
  reward: readonly RewardEntry[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** By the number of the theme: the tasks of each day. */
    WeekActiveConfig: Table<readonly (readonly ThemeTaskRow[])[]>;
    /** By the number of the theme, the lowest box first. */
    WeekActiveFinishConfig: Table<readonly ThemeBoxRow[]>;
    WeekActivePackageConfig: Table<ThemePackageRow>;
    /** What is said of a locked day, and of a box that was not reached. */
    WeekActiveBaseConfig: { tips1: string; tips2: string };
  }
}
