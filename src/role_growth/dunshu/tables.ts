import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { RewardEntry } from '../../core/helpers/Util';

/** What a step costs; the last row has none. */
interface CostRow {
  cost?: readonly RewardEntry[];
}

export interface BookRow {
  id: number;
  name: string;
  quality: number;
  /** Its place in the list; without one its id takes it. */
  sort?: number;
  icon: string;
  /** The effect that shows it. */
  pic?: string;
  atter?: readonly Attribute[];
  /** Its skill before the player owns it. */
  skill?: number;
  /** The price of the book. */
  actreward?: readonly RewardEntry[];
}

export interface BookStepRow extends CostRow {
  /** What a step is worth on the bar, and how long the bar is. */
  exp?: number;
  proexp?: number;
  /** What each step within the level adds, and what the level itself adds. */
  attrpower1?: readonly Attribute[];
  attrpower2?: readonly Attribute[];
}

export interface BookRefineRow extends BookStepRow {
  /** Shown as stars. */
  level: number;
  skill?: number;
}

export interface BookInjectRow extends BookStepRow {
  /** Raises all that the book gives, in percent. */
  attrpower3?: number;
}

export interface BookBaseRow {
  /** What must be unlocked for the statistics of books to show. */
  openId?: number;
  /** By slot: the seconds until its skill is used, after the one before it. `castCD1` is that of a book on trial. */
  castCD?: readonly number[];
  castCD1?: number;
  /** How many attributes rerolling gives, by quality. */
  xlnum?: readonly number[];
  /** What it costs: material, or else money. */
  xlcost1?: readonly RewardEntry[];
  xlcost2?: readonly RewardEntry[];
  /** What is paid besides for one locked attribute, for two, and so on. */
  freshMoney?: readonly (readonly RewardEntry[])[];
  /** Percent of the highest value up to which each colour reaches. */
  xlcolor?: readonly number[];
}

/** Values that a rerolled attribute can have, from the lowest range to the highest. */
type Ranges = readonly { min: number; max: number }[];

export interface BookTables {
  newdunshuBaseConfig: BookBaseRow;
  newdunshuListConfig: Table<BookRow>;
  /** Strengthening, by quality and level. */
  newdunshuLvupConfig: Table<Table<CostRow & { attrs?: readonly Attribute[] }>>;
  /** Refining and infusing, by book and level. */
  newdunshuLvproConfig: Table<Table<BookRefineRow>>;
  newdunshuZhulingConfig: Table<Table<BookInjectRow>>;
  /** By quality and type; some are lists that begin with type 1. */
  newdunshuxiliannumConfig: Table<Table<Ranges>>;
}

declare module '../../config/tables' {
  interface ConfigTables extends BookTables {}
}
