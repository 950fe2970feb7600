/*
 * Maps picture names to the titles, the entry, the chest and the two banners of 616 by 150 for two
 * events.
 */
import { banner, colors, entry, type Pictures, sign, title } from '../kinds';

const { jade, plum, amber } = colors;

export const pictures: Pictures = {
  ui_lmmb_bt_lmjx: title('龙脉觉醒'),
  ui_lmmb_bt_lcjl: title('累充奖励'),
  ui_lbrz_tcbt_djjl: title('等级奖励'),
  ui_A_lbrz: entry('冒险日志', 'slips', jade),
  ui_lbrz_banner: banner('冒险日志', 'slips', jade, 616, 150),
  ui_lbrz_baoxiang: sign('locked-chest', amber),
  ui_lmmb_banner: banner('龙脉秘宝', 'dragon', plum, 616, 150),
};
