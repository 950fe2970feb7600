/** The stores of the bag. The kind of an item decides where it lies. */
export enum BagType {
  OTHTER = 0,
  EQUIP = 1,
  TREASUREMAP = 2,
  STAR = 3,
  HERO_EQUIP = 4,
  DEITYEQUIP = 5,
  BOX = 6,
  HERO_SOUL = 7,
  ZHENFA_EQUIP = 8,
  HERO_ITEM = 9,
  MW_ITEM = 10,
  GENERAL_DEBRIS = 11,
  HERO_TREASURE = 12,
  GENERAL_GEM = 13,
}

/** Free cells that are enough for what a fight or a mail may bring. */
export const BAG_ENOUGH = 20;
