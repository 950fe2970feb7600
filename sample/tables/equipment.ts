import { attributesOf, equipment } from '../equipment';
import type { Sample } from '../types';

const fragment = 1001015;

/** What equipment grants. */
export const CharacterConfig: Sample<'CharacterConfig'> = Object.fromEntries(
  equipment.map(({ id, slot, strength }) => [id, { attrs: attributesOf(slot, strength) }]),
);

/** The equipment exchange takes fragments. */
export const ZhuangBeiStore: Sample<'ZhuangBeiStore'> = Object.fromEntries(
  equipment
    .filter(({ price }) => price)
    .map(({ id, price }, index) => [
      index + 1,
      { index: index + 1, id, currency: { id: fragment, count: price }, tabnum: 2 },
    ]),
);
