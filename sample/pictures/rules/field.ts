/*
 * Supplies the signs, words and icons laid over the idle field. The small signs at 44 are those
 * that fly into the box, and the ranking has both a title and an entry with the same text.
 */
import { colors, entry, icon, type Pictures, sign, title, words } from '../kinds';

const { amber, bronze, gold, jade, snow, vermilion } = colors;

/** What lies over the idle field. */
export const pictures: Pictures = {
  ui_zjm_ditu: sign('treasure-map', bronze, 40),
  ui_zjm_zidong: icon('sword-clash', vermilion, 60),
  ui_zjm_anniu_andianniuzitzbss: words('挑战首领', snow, 38),
  ui_zjm_anniu_andianniuzilqjl: words('领取奖励', snow, 38),
  // What flies into the box.
  ui_common_res_004: sign('two-coins', gold, 44),
  ui_icon_item_wujiangjingyan: sign('upgrade', jade, 44),
  ui_zjm_zlpm: title('战力比拼', 160, 32),
  ui_A_zlph: entry('战力比拼', 'honours', amber),
};
