import { colors, fill, icon, type Pictures, panel, qualityColors, tone } from '../kinds';

const { amber, jade, plum, river, rose, vermilion, walnut } = colors;

/** Behind the description of an item. */
const grounds = qualityColors.map((color, quality) => [
  `ui_tips_bg${quality}`,
  panel(tone(walnut, -0.1), 200, 200, color),
]);

/** The bag, and what describes the things in it. */
export const pictures: Pictures = {
  dd_zb: icon('armour', river),
  bb_dj: icon('sack', amber),
  ui_tyzy_bt_sp: icon('jigsaw-piece', plum),
  ui_fy1_baowu: icon('jeweled-chalice', jade),
  ui_tyzy_bt_wjbs: icon('gem', rose),
  ui_bag_level_mask: fill(vermilion, 90, 90),
  ...Object.fromEntries(grounds),
};
