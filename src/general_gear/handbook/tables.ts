import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';

export interface HandbookTypeRow {
  id: number;
  sortid: number;
  name?: string;
  /** The picture of the button that leads to what its cards give together. */
  btn2?: string;
  /** The function that opens it. */
  unlock?: number;
}

export interface HandbookCardRow {
  id: number;
  type: number;
  quality: number;
  name?: string;
  pic?: string;
  atter?: readonly Attribute[];
  /** What activates it. */
  actreward?: readonly Cost[];
}

export interface HandbookStarRow {
  /** What a card with so many stars gives besides its own attributes. */
  atter?: readonly Attribute[];
  /** For the next star. */
  cost?: readonly Cost[];
}

export interface HandbookSuitRow {
  /** The stars that all cards of the type must have together. */
  totalStar: number;
  atter?: readonly Attribute[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    tujianSortConfig: Table<HandbookTypeRow>;
    tujianListConfig: Table<HandbookCardRow>;
    /** By star, the same for all cards. */
    tujianLvproConfig: Table<HandbookStarRow>;
    /** The most stars, by quality from 1. */
    tujianBaseConfig: { maxLv: readonly number[] };
    /** By type: a row for each level that its cards reach together, from 1. */
    tujianMasterConfig: Table<readonly HandbookSuitRow[]>;
  }
}
