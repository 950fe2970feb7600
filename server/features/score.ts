import { AttrPowerConfig } from '../../sample/tables/attributes';
import type { Attribute } from '../../src/core/attr/AttributeData';

/** What attributes add to the power. */
export const scoreOf = (list: readonly Attribute[]): number =>
  Math.floor(list.reduce((sum, { type, value }) => sum + value * (AttrPowerConfig[type]?.power ?? 0), 0) / 100);
