import { officialProConfig } from '../../../sample/tables/offices';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

export const office = slice('office', () => ({
  rank: 0,
  /** The points of all days. */
  points: 0,
  /** The highest rank whose reward was taken. */
  rewarded: 0,
}));

export const attributesOfOffice = (actor: Actor): readonly Attribute[] =>
  officialProConfig[office({ actor }).rank]?.attrpower ?? [];
