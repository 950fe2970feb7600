import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';

type Costs = readonly Cost[];

/** What a step costs; the last row has none. */
interface StepRow {
  cost?: Costs;
}

export interface HandbookCardRow {
  id: number;
  type: number;
  quality: number;
  /** What activates it. */
  actreward?: Costs;
}

declare module '../config/tables' {
  interface ConfigTables {
    /** By item; `sort` is where the treasure is worn. */
    TreasureListConfig: Table<{ sort?: number }>;
    /** Kinds of cards. */
    tujianSortConfig: Table<{ id: number; sortid: number }>;
    tujianListConfig: Table<HandbookCardRow>;
    /** By star: what the next one costs. */
    tujianLvproConfig: Table<StepRow>;
    /** By quality, from 1: the most stars of a card. */
    tujianBaseConfig: { maxLv: readonly number[] };
    /** By kind of cards, then by level: the stars that all its cards must have together. */
    tujianMasterConfig: Table<readonly { totalStar: number }[]>;
  }
}
