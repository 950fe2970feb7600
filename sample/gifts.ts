import type { Attribute } from '../src/core/attr/AttributeData';
import type { Addition } from '../src/role_growth/tables';
import { AttrPowerConfig } from './tables/attributes';

/** What things give to fighters: the same attributes stand in texts and go into battle. */

/** An attribute, and how much of it. Shares are ten-thousandths. */
export type Gift = readonly [type: number, value: number];

export const [forRole, forGenerals] = [0, 1];

export const givenTo = (field: number, gifts: readonly Gift[], times = 1): Addition[] =>
  gifts.map(([type, value]) => ({ field, type, value: times * value }));

/** For everybody in the field. */
export const givenToAll = (gifts: readonly Gift[]): Addition[] =>
  [forRole, forGenerals].flatMap((field) => givenTo(field, gifts));

export const attributesOf = (gifts: readonly Gift[], times = 1): Attribute[] =>
  gifts.map(([type, value]) => ({ type, value: times * value }));

/** As rich text; those that rise by the same are told together. Numbers that rise with stars stand in square brackets. */
export function describeGifts(gifts: readonly Gift[], times = 1, isRising = false): string {
  const names = new Map<string, string[]>();
  for (const [type, value] of gifts) {
    const { name = '', showType = 1 } = AttrPowerConfig[type] ?? {};
    const isShare = showType > 1;
    const number = isShare ? (times * value) / 100 : times * value;
    const text = `${isRising ? `[${number}]` : number}${isShare ? '%' : ''}`;
    names.set(text, [...(names.get(text) ?? []), name.replace('加成', '')]);
  }
  return [...names].map(([text, raised]) => `${raised.join('、')}提升|C:0x58bc58&T:${text}|`).join('，');
}
