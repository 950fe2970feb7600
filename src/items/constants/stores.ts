/*
 * Maps the kind of an item to the store that holds it, and derives from that store whether the
 * item uses up cells of the bag.
 */
import { BagType } from './BagType';
import { ItemType } from './itemKinds';

/**
 * A kind without an entry, such as GEM, goes to OTHTER. Moving a kind can also change its need for
 * room: RIDE takes cells through EQUIP, HERO_EQUIP takes none.
 */
const stores: ReadonlyMap<ItemType, BagType> = new Map([
  [ItemType.EQUIP, BagType.EQUIP],
  [ItemType.RIDE, BagType.EQUIP],
  [ItemType.PET_TL, BagType.EQUIP],
  [ItemType.GH_EQUIP, BagType.EQUIP],
  [ItemType.GUARD_EQUIP, BagType.EQUIP],
  [ItemType.ROLEGS, BagType.EQUIP],
  [ItemType.SPECIALPARTS, BagType.EQUIP],
  [ItemType.ZHENFA_EQUIP, BagType.EQUIP],
  [ItemType.HERO_EQUIP, BagType.HERO_EQUIP],
  [ItemType.EXCLUSIVE, BagType.HERO_EQUIP],
  [ItemType.BingFu, BagType.HERO_EQUIP],
  [ItemType.DEITY_EQUIP, BagType.DEITYEQUIP],
  [ItemType.STAR, BagType.STAR],
  [ItemType.HERO_TREASURE, BagType.HERO_TREASURE],
  [ItemType.SOUL, BagType.HERO_SOUL],
  [ItemType.TREASUREMAP, BagType.TREASUREMAP],
  [ItemType.HERO_ITEM, BagType.HERO_ITEM],
  [ItemType.MW, BagType.MW_ITEM],
  [ItemType.GENERAL_DEBRIS, BagType.GENERAL_DEBRIS],
  [ItemType.GENERAL_GEM, BagType.GENERAL_GEM],
]);

/** Where items of a kind lie. */
export const storeOf = (kind: ItemType): BagType => stores.get(kind) ?? BagType.OTHTER;

/** Whether items of a kind take up cells of the bag; all others find room without end. */
export const takesRoom = (kind: ItemType): boolean => [BagType.EQUIP, BagType.DEITYEQUIP].includes(storeOf(kind));
