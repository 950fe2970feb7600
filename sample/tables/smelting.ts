/*
 * Works out what smelting returns for items, from their kind, level and quality. It walks
 * ItemConfig, asks remainsOf for the entries and files them under the group that smeltGroupOf
 * gives, leaving out kinds without a material.
 */
import { ItemType } from '../../src/items/constants/itemKinds';
import { smeltGroupOf } from '../../src/items/constants/smelting';
import { coins, item } from '../entries';
import type { Item } from '../items/row';
import type { Sample } from '../types';
import { ItemConfig } from './items';

/** Whatever helps to make a new piece of the kind comes back, the more the better the old one was. */
const materials = new Map<ItemType, number>([
  [ItemType.EQUIP, 1001015],
  [ItemType.DEITY_EQUIP, 2107],
  [ItemType.HERO_EQUIP, 2107],
  [ItemType.RIDE, 200003],
  [ItemType.GH_EQUIP, 200006],
  [ItemType.GUARD_EQUIP, 2144],
  [ItemType.ROLEGS, 200004],
  [ItemType.ZHENFA_EQUIP, 200005],
  [ItemType.SPECIALPARTS, 200001],
  [ItemType.PET_TL, 1001003],
]);

/**
 * An empty result means that the item can't be smelted. Missing fields count as type 0, level 1
 * and quality 0.
 */
function remainsOf({ type = 0, level = 1, quality = 0 }: Item) {
  const material = materials.get(type);
  // Qualities 1 to 5 give 0, 4, 13, 32 and 62 pieces. At 0 the material is left out and only the
  // coins remain.
  const count = Math.floor(quality ** 3 / 2);
  return material === undefined ? [] : [coins(100 * level), ...(count ? [item(material, count)] : [])];
}

/**
 * Items of one group share a row, and the last of them in ItemConfig decides its cost.
 */
export const SmeltConfig: Sample<'SmeltConfig'> = Object.fromEntries(
  Object.values(ItemConfig).flatMap((row) => {
    const cost = remainsOf(row ?? {});
    return row && cost.length ? [[smeltGroupOf(row), { cost }]] : [];
  }),
);
