/*
 * Lists the pictures of activities about wishes and draws; each icon shares its sign with the
 * ui_hd_bg_ banner of the same ending, though for cffl the colours differ: gold on the icon,
 * vermilion on the banner.
 */
import { banner, colors, entry, icon, type Pictures, sign, words } from '../kinds';

const { gold, jade, plum, vermilion } = colors;

const head = [720, 300] as const;

export const pictures: Pictures = {
  ui_A_hdqy: entry('祈愿招募', 'lantern', plum),

  ui_hd_cffl: icon('fortune', gold),
  ui_hd_bg_cffl: banner('赐福返利', 'fortune', vermilion, ...head),
  ui_hd_xyzm: icon('lantern', plum),
  ui_hd_bg_xyzm: banner('心愿招募', 'lantern', plum, ...head),
  ui_hd_zxqj: icon('treasureBowl', jade),
  ui_hd_bg_zxqj: banner('自选奇珍', 'treasureBowl', jade, ...head),
  ui_hd_qfxy: icon('prayer', vermilion),
  ui_hd_bg_qfxy: banner('祈福许愿', 'prayer', vermilion, ...head),
  ui_hd_zzdj: sign('plumes', gold, 180),
  ui_hd_qxzjl: words('请选择奖励', vermilion),
};
