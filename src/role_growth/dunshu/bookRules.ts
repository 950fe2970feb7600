import type { ConfigTables } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import { attributesOfStage, sumOf } from '../growth_window/growthRules';
import type { BookStepRow } from '../tables';

/** How books grow and what they give, for client and server alike. */

export interface BookGrowth {
  id: number;
  stengthenLv: number;
  refineLv: number;
  /** Steps within the level of refining, and of infusing. */
  refineExp: number;
  zhuLingLv: number;
  zhuLingExp: number;
}

export type BookTables = Pick<
  ConfigTables,
  'newdunshuListConfig' | 'newdunshuLvupConfig' | 'newdunshuLvproConfig' | 'newdunshuZhulingConfig'
>;

/** Levels without attributes of their own give nothing, whatever their steps add. */
const attributesOfSteps = (row: BookStepRow | undefined, steps: number): Attribute[] =>
  row?.attrpower2 ? attributesOfStage(row, steps) : [];

export function strengthenAttributes(tables: BookTables, { id, stengthenLv }: BookGrowth): Attribute[] {
  const { atter, quality = 0 } = tables.newdunshuListConfig[id] ?? {};
  const row = tables.newdunshuLvupConfig?.[quality]?.[stengthenLv];
  return row ? sumOf(atter, row.attrs) : [];
}

export const refineAttributes = (tables: BookTables, { id, refineLv, refineExp }: BookGrowth): Attribute[] =>
  attributesOfSteps(tables.newdunshuLvproConfig?.[id]?.[refineLv], refineExp);

export const injectAttributes = (tables: BookTables, { id, zhuLingLv, zhuLingExp }: BookGrowth): Attribute[] =>
  attributesOfSteps(tables.newdunshuZhulingConfig?.[id]?.[zhuLingLv], zhuLingExp);

/** All of them together; those that were drawn by lot stand apart. */
export const grownAttributes = (tables: BookTables, book: BookGrowth): Attribute[] =>
  sumOf(strengthenAttributes(tables, book), refineAttributes(tables, book), injectAttributes(tables, book));

/** In percent. */
export const injectRate = (tables: BookTables, { id, zhuLingLv }: BookGrowth): number =>
  tables.newdunshuZhulingConfig?.[id]?.[zhuLingLv]?.attrpower3 ?? 0;

/** What they come to once infusing has raised them. */
export function raisedAttributes(tables: BookTables, book: BookGrowth): Attribute[] {
  const grown = grownAttributes(tables, book);
  return sumOf(grown, AttributeData.AttrXCoefficient(grown, injectRate(tables, book) / 100, true));
}
