/*
 * Two icons: a plum gem and a jade rune stone.
 */
import { colors, icon, type Pictures } from '../kinds';

const { plum, jade } = colors;

/** Gems that generals wear. */
export const pictures: Pictures = {
  dz_bs: icon('gem', plum),
  ui_wjbs_shenwen: icon('rune-stone', jade),
};
