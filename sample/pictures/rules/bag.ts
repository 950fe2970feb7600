/*
 * Lists the pictures of the bag and of item descriptions. The grounds are numbered from 0 by their
 * place in qualityColors, so ui_tips_bg0 takes its first colour. The level mask is half clear,
 * which lets the item under it show through.
 */
import { colors, icon, kind, type Pictures, panel, qualityColors, tone } from '../kinds';

const { amber, ink, jade, plum, river, rose, vermilion, walnut } = colors;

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
  ui_fy1_baowu: icon('jade', jade),
  ui_tyzy_bt_wjbs: icon('gem', rose),
  ui_bag_level_mask: kind(
    82,
    82,
    (_, w, h) =>
      `<rect x="3" y="3" width="${w - 6}" height="${h - 6}" rx="6" fill="${ink}" fill-opacity=".55" stroke="${vermilion}" stroke-width="5"/>`,
  ),
  ...Object.fromEntries(grounds),
};
