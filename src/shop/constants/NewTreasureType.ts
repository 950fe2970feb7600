/** Kinds of treasure hunts that have a window of their own. */
export enum NewTreasureType {
  SHENZHUANG_8 = 8,
  SHENZHUANG_10 = 10,
  DUNSHU_12 = 12,
  JIANGHUN_13 = 13,
  SHENHUN_14 = 14,
}

/** Those that the treasure icon leads to, in the order of their tabs. */
export const mTreasureTypes: readonly NewTreasureType[] = [
  NewTreasureType.SHENZHUANG_8,
  NewTreasureType.SHENZHUANG_10,
  NewTreasureType.DUNSHU_12,
  NewTreasureType.JIANGHUN_13,
  NewTreasureType.SHENHUN_14,
];
