import { banner, colors, entry, icon, type Pictures } from '../kinds';

const { gold, jade, vermilion } = colors;

const head = [720, 300] as const;

export const pictures: Pictures = {
  ui_A_thlb: entry('特惠礼包', 'present', vermilion),

  ui_hd_zk_ljhd: banner('购买立得', 'card-draw', vermilion, 596, 150),
  ui_hd_zk_mrlq: banner('每日领取', 'calendar', jade, 596, 150),
  ui_hd_czzk: icon('calendar', gold),
  ui_hd_bg_czzk: banner('超值周卡', 'calendar', gold, ...head),
};
