/*
 * Ties three picture names to two icons and one soul sign of size 60.
 */
import { colors, icon, type Pictures, sign } from '../kinds';

const { gold, river, vermilion } = colors;

/** The holy swords. */
export const pictures: Pictures = {
  zc_sj: icon('sword', river),
  ui_shenjian_lu: icon('book', vermilion),
  ui_shenjian_zhuling: sign('soul', gold, 60),
};
