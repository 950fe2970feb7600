/** Kinds of treasure hunts that have a window of their own. */
export enum NewTreasureType {
  SHENZHUANG_8 = 8,
  SHENZHUANG_10 = 10,
  DUNSHU_12 = 12,
  JIANGHUN_13 = 13,
}
