/** The treasure hunts by which generals are recruited. */
export enum TreasureType {
  normal = 1,
  high = 2,
  sxtx = 3,
  qxlw = 4,
  wjzs = 5,
  qrsd = 6,
  wjcb = 7,
  zqzm = 8,
  hfhd = 9,
}

/** The one that brings gods, which came later. */
export const godRecruits = 11;
