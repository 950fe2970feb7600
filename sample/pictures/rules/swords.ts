import { colors, icon, type Pictures, sign } from '../kinds';

const { gold, river, vermilion } = colors;

/** The holy swords. */
export const pictures: Pictures = {
  zc_sj: icon('sword-altar', river),
  ui_shenjian_lu: icon('secret-book', vermilion),
  ui_shenjian_zhuling: sign('soul', gold, 60),
};
