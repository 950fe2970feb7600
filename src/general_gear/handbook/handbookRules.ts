import { type ConfigTables, rowsOf } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import type { HandbookSuitRow, HandbookTypeRow } from './tables';

/** What the cards of the handbook give and how far they rise, for client and server alike. */

type HandbookTables = Pick<
  ConfigTables,
  'tujianListConfig' | 'tujianLvproConfig' | 'tujianBaseConfig' | 'tujianMasterConfig'
>;

/** In the order in which the player sees them, and in which the server counts their levels. */
export const typesInOrder = (table: ConfigTables['tujianSortConfig'] | undefined): HandbookTypeRow[] =>
  rowsOf(table).sort((one, other) => one.sortid - other.sortid);

export const attributesOfCard = (tables: HandbookTables, card: number, star: number): Attribute[] =>
  AttributeData.AttrAddition(tables.tujianListConfig?.[card]?.atter, tables.tujianLvproConfig?.[star]?.atter);

/** How many stars a card can have. */
export const mostStars = ({ tujianBaseConfig }: HandbookTables, quality: number): number =>
  tujianBaseConfig?.maxLv[quality - 1] ?? 0;

export const isAtTopStar = (tables: HandbookTables, card: number, star: number): boolean =>
  star >= mostStars(tables, tables.tujianListConfig?.[card]?.quality ?? 0) || !tables.tujianLvproConfig?.[star + 1];

/** What the cards of a type give together at a level, from 1. */
export const suitAt = (tables: HandbookTables, type: number, level: number): HandbookSuitRow | undefined =>
  tables.tujianMasterConfig?.[type]?.[level - 1];
