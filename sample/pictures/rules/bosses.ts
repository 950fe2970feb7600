/*
 * Maps three picture names to one entry and two icons.
 */
import { colors, entry, icon, type Pictures } from '../kinds';

const { amber, jade, vermilion } = colors;

export const pictures: Pictures = {
  ui_A_shouling: entry('首领', 'beast', vermilion),
  sl_gr: icon('duel', jade),
  sl_vip: icon('crown', amber),
};
