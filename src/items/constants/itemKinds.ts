/** What kind of thing an item is: the field `type` of the item table. */
export enum ItemType {
  EQUIP = 0,
  MATERIAL = 1,
  RIDE = 2,
  HERO_EQUIP = 3,
  FIGHT = 4,
  DEITY_EQUIP = 5,
  PET_TL = 6,
  ATT_ITEM = 7,
  SACRIFICE = 8,
  GH_EQUIP = 9,
  GUARD_EQUIP = 10,
  ROLEGS = 11,
  HUA = 12,
  LINGQI = 13,
  STAR = 14,
  GEM = 15,
  BOX = 16,
  HERO_TREASURE = 17,
  SEAL = 18,
  TREASURE_EXP = 19,
  EXCLUSIVE = 22,
  SPECIALPARTS = 23,
  SOUL = 24,
  TREASUREMAP = 25,
  ZHENFA_EQUIP = 27,
  HERO_ITEM = 29,
  BingFu = 30,
  MW = 31,
  GENERAL_DEBRIS = 32,
  WING = 33,
  BAGUA = 34,
  TYPE_PAYGIFT = 35,
  GENERAL_GEM = 36,
  XIAN_XW = 55,
  NONE = 10000,
}

/** What happens when an item is used: the field `useType` of the item table. */
export enum ItemUseType {
  TYPE00 = 0,
  TYPE01 = 1,
  TYPE02 = 2,
  TYPE03 = 3,
  TYPE04 = 4,
  TYPE05 = 5,
  TYPE06 = 6,
  TYPE07 = 7,
  TYPE08 = 8,
  TYPE09 = 9,
  TYPE010 = 10,
  TYPE012 = 12,
  TYPE014 = 14,
  /** Tapping the item opens nothing. */
  TYPE015 = 15,
  TYPE016 = 16,
}

/** Ids of items that several features spend. */
export enum ItemCostType {
  DEITYEQUIP_PIECE = 2107,
  DEITYEQUIP_CUILIAN_P = 2108,
  DEITYEQUIP_CUILIAN_H = 2109,
  DEITYEQUIP_INJECT = 2110,
  DEITYEQUIP_SUITSTONE = 2111,
  GUARD_UPLVITEM = 2144,
  GUARD_ATTRDAN = 2145,
}

/** The role's equipment slots; `MAX` is their number. */
export enum EquipPos {
  WEAPON = 0,
  HEAD = 1,
  NECKLACE = 2,
  CLOTHES = 3,
  SHOULDER = 4,
  BELT = 5,
  CUFF = 6,
  RING = 7,
  PANTS = 8,
  SHOE = 9,
  MAX = 10,
}

export { EquipPos as EquipType };

/** A general's equipment slots. */
export enum HeroEquipPos {
  WEAPON = 1,
  CLOTHES = 2,
  CUISH = 3,
  SHOE = 4,
}

/** The field `quality` of the item table. Colours and frames go on beyond it. */
export enum ITEM_QUALITY {
  WHITE_QUALITY = 0,
  GREEN_QUALITY = 1,
  BLUE_QUALITY = 2,
  VIOLET_QUALITY = 3,
  ORANGE_QUALITY = 4,
  RED_QUALITY = 5,
  SHAN_QUALITY = 6,
}

/** Marks of equipment by its stage of awakening. */
export const EQUIP_AWAKE_ICON: Readonly<Record<number, string>> = { 1: 'ui_dj_bq_t1', 2: 'ui_dj_bq_t2' };
