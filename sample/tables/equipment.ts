/*
 * Builds the attribute tables for equipment, gear and gems, and a store that sells equipment for
 * fragments. Gear is listed after equipment, so its row wins if both use an id. Pieces without a
 * price are filtered out before numbering, which keeps the store's keys without gaps.
 */
import { attributesOf, equipment } from '../equipment';
import { gear } from '../items/gear';
import { gems } from '../items/gems';
import type { Sample } from '../types';

const fragment = 1001015;

/** What equipment grants. */
export const CharacterConfig: Sample<'CharacterConfig'> = Object.fromEntries([
  ...equipment.map(({ id, slot, strength }) => [id, { attrs: attributesOf(slot, strength) }]),
  ...gear.map(({ id, attrs }) => [id, { attrs }]),
]);

export const GemConfig: Sample<'GemConfig'> = Object.fromEntries(
  gems.map(({ id, level, attrs }) => [id, { level, attrs }]),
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
