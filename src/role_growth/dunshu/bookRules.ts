import type { Attribute } from '../../core/attr/AttributeData';
import { MathUtils } from '../../core/helpers/MathUtils';
import type { RewardEntry } from '../../core/helpers/Util';
import { MoneyConst } from '../../core/money/MoneyConst';
import { ofSteps, sum } from '../../shared/growth/attributeSums';
import type { BookBaseRow, BookTables } from './tables';

/** How books of battle skills grow. Client and server follow the same rules. */

type List = readonly Attribute[];
type Tables = Partial<BookTables>;

export interface BookGrowth {
  readonly id: number;
  stengthenLv: number;
  refineLv: number;
  /** Refinements within the level. */
  refineExp: number;
  /** What rerolling gave it. */
  xilianAttrs: List;
  zhuLingLv: number;
  zhuLingExp: number;
}

export const bookSlots = 3;

// Its rows; `ahead` levels after the one that it has

export const strengthRow = (tables: Tables, { id, stengthenLv }: BookGrowth, ahead = 0) =>
  tables.newdunshuLvupConfig?.[tables.newdunshuListConfig?.[id]?.quality ?? 0]?.[stengthenLv + ahead];

export const refineRow = (tables: Tables, { id, refineLv }: BookGrowth, ahead = 0) =>
  tables.newdunshuLvproConfig?.[id]?.[refineLv + ahead];

export const injectRow = (tables: Tables, { id, zhuLingLv }: BookGrowth, ahead = 0) =>
  tables.newdunshuZhulingConfig?.[id]?.[zhuLingLv + ahead];

/** Infusing begins where refining ends. */
export const isRefined = (tables: Tables, book: BookGrowth): boolean => !refineRow(tables, book)?.cost;

// What a book gives

export function strengthenAttributes(tables: Tables, book: BookGrowth, ahead = 0): Attribute[] {
  const row = strengthRow(tables, book, ahead);
  return row ? sum(tables.newdunshuListConfig?.[book.id]?.atter, row.attrs) : [];
}

/** A level begins without any steps. */
export const refineAttributes = (tables: Tables, book: BookGrowth, ahead = 0): Attribute[] =>
  ofSteps(refineRow(tables, book, ahead), ahead ? 0 : book.refineExp);

export const injectAttributes = (tables: Tables, book: BookGrowth, ahead = 0): Attribute[] =>
  ofSteps(injectRow(tables, book, ahead), ahead ? 0 : book.zhuLingExp);

export const grownAttributes = (tables: Tables, book: BookGrowth): Attribute[] =>
  sum(strengthenAttributes(tables, book), refineAttributes(tables, book), injectAttributes(tables, book));

/** The same with what infusing adds to all of it. */
export function raisedAttributes(tables: Tables, book: BookGrowth): Attribute[] {
  const rate = injectRow(tables, book)?.attrpower3 ?? 0;
  const own = grownAttributes(tables, book);
  return sum(
    own,
    own.map(({ type, value }) => ({ type, value: MathUtils.Floor((value * rate) / 100) })),
  );
}

// Rerolling

/** The highest value that it can give. */
export function highestValue({ newdunshuxiliannumConfig }: Tables, quality: number, type: number): number {
  const ranges = newdunshuxiliannumConfig?.[quality];
  return ranges?.[ranges[0] ? type - 1 : type]?.at(-1)?.max ?? 1;
}

/** The colour of a value, from 1 on. */
export function colorOfValue(tables: Tables, quality: number, { type, value }: Attribute): number {
  const percent = Math.min(100, Math.floor((100 * value) / highestValue(tables, quality, type)));
  return (
    1 +
    Math.max(
      0,
      (tables.newdunshuBaseConfig?.xlcolor ?? []).findIndex((threshold) => threshold >= percent),
    )
  );
}
export const redValue = 5;

/** What locking so many attributes costs, in ingots. */
export const lockPrice = ({ freshMoney }: BookBaseRow, locks: number): number =>
  (locks && freshMoney?.[locks - 1]?.[0]?.count) || 0;

/** Without enough material, ingots pay for the reroll and for the locks. */
export function rerollCost(base: BookBaseRow, locks: number, countOf: (item: number) => number): RewardEntry[] {
  const { xlcost1 = [], xlcost2 = [] } = base;
  const [material] = xlcost1;
  const price = lockPrice(base, locks);
  if (material && countOf(material.id) >= material.count) {
    return price ? [...xlcost1, { type: 0, id: MoneyConst.yuanbao, count: price }] : [...xlcost1];
  }
  return xlcost2.slice(0, 1).map((money) => ({ ...money, count: money.count + price }));
}

/** Seconds from the beginning of a battle until the book in a slot is used; slots count from 1. */
export const delayOf = ({ castCD = [] }: Partial<BookBaseRow>, slot: number): number =>
  castCD.slice(0, slot).reduce((total, seconds) => total + seconds, 0);
