import type { CompactRows, CompactTable, FieldPositions } from './compact';
import type { ConfigProvider } from './provider';
import type {
  ActionDesConfig,
  ChapterRewardConfig,
  EnhanceAttrConfig,
  ItemConfig,
  MonstersConfig,
  RefineAttrConfig,
} from './records';

/** Rows by id. An id without a row gives nothing. */
export interface Table<Row> {
  [id: string]: Row | undefined;
}

/**
 * The type of every table, by name. A feature adds those that it reads, beside its model:
 *
 *     declare module '../config/tables' {
 *       interface ConfigTables {
 *         ShopConfig: Table<ShopRow>;
 *       }
 *     }
 */
export interface ConfigTables extends CompactTables {
  ActionDesConfig: Table<ConfigProvider<ActionDesConfig>>;
  MonstersConfig: ConfigProvider<MonstersConfig>;
  EnhanceAttrConfig: ConfigProvider<EnhanceAttrConfig>;
  RefineAttrConfig: ConfigProvider<RefineAttrConfig>;
  ItemConfig: ConfigProvider<ItemConfig>;
  ChapterRewardConfig: ConfigProvider<ChapterRewardConfig>;
}

type CompactTables = { [Name in keyof CompactRows]: CompactTable<CompactRows[Name]> } & {
  [Name in keyof CompactRows as `${Name}_keys`]: FieldPositions<CompactRows[Name]>;
};

/** The rows of a table in its own order: whole-number ids rising, then the others as stored. */
export function rowsOf<Row>(table: Table<Row> | undefined): Row[] {
  return Object.values(table ?? {}) as Row[];
}

/** Those up to a level that the player has reached, however many there are. */
export function rowsUpTo<Row>(table: Table<Row> | undefined, level: number): Row[] {
  return Object.entries(table ?? {}).flatMap(([at, row]) => (row && Number(at) <= level ? [row] : []));
}
