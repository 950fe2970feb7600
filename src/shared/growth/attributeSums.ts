import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import type { Sproto } from '../../net/schema';

type List = readonly Attribute[];

/** One entry for each type, by rising type. Lists that are not there add nothing. */
export function sum(...lists: readonly (List | undefined)[]): Attribute[] {
  const sums: number[] = [];
  for (const list of lists) if (list) AttributeData.AttrAddTo(sums, list);
  const all: Attribute[] = [];
  sums.forEach((value, type) => {
    all.push({ type, value });
  });
  return all;
}

/** Nothing at all for a count of 0. */
export const times = (list: List = [], count: number): Attribute[] =>
  count ? list.map(({ type, value }) => ({ type, value: value * count })) : [];

interface LevelRow {
  /** Of each step, and of the level itself. */
  attrpower1?: List;
  attrpower2?: List;
}

/** What a level gives with the steps that were taken within it. */
export const ofSteps = (row: LevelRow | undefined, steps: number): Attribute[] =>
  row?.attrpower2 ? sum(row.attrpower2, times(row.attrpower1, steps)) : [];

/** A list that came in a message. */
export const readAttributes = (list: readonly Sproto['attribute_data'][] = []): Attribute[] =>
  list.map(({ type = 0, value = 0 }) => ({ type, value }));
