import type { Table } from '../config/tables';
import type { ActivityShowRow } from './showRow';

export type { ActivityShowRow };

export interface ActivityRow {
  /** 0: the activity runs for some days after the server's opening. */
  timeType: number;
  /** With the time type 0, the open day stands before the first "-". */
  startTime: string;
  endTime: string;
}

/** A target of the race of a server's first days. */
export interface RaceTargetRow {
  /** Counts from 1. */
  index: number;
  /** What the race is about. */
  type: number;
  value: number;
}

/** A task of a day of the theme. */
export interface ThemeTaskRow {
  /** Counts from 1. */
  missionid: number;
  /** From 1; the last one offers packages. */
  themepage: number;
  /** On the last page: the package. */
  condition?: { value: number };
}

declare module '../config/tables' {
  interface ConfigTables {
    ActivityConfig: Table<ActivityRow>;
    ActivityShowConfig: Table<ActivityShowRow>;
    /** By the number of the notice; `openid` is the function that it needs. */
    ActivityNoticeConfig: Table<{ openid?: number }>;
    /** What the contest of the server's first days sells, by the open day; the pictures of its icon from day 1. */
    ProgressCrazynewShopConfig: Table<object>;
    /** `overday`: the open day that ends the contest. */
    ProgressCrazyBaseConfig: { mainIcon: readonly string[]; overday?: number };
    /** By the open day: the targets of the contest, and its rewards for recharging. */
    ProgressCrazyRewardeConfig: Table<Table<RaceTargetRow>>;
    ProgressCrazyRechargeConfig: Table<Table<{ id: number; money: number }>>;
    /** By the number of the theme: the tasks of each day. */
    WeekActiveConfig: Table<readonly (readonly ThemeTaskRow[])[]>;
    /** Packages of the theme. */
    WeekActivePackageConfig: Table<{ price: { id: number; count: number } }>;
  }
}
