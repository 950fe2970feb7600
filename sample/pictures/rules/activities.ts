/*
 * Lists the pictures of some activities, where an icon and its wide banner share one sign and one
 * colour.
 */
import { banner, colors, icon, type Pictures, stamp, tab } from '../kinds';

const { amber, gold, river, vermilion } = colors;

/**
 * A tuple, so that it can be spread into the width and height of banner.
 */
const head = [720, 300] as const;

/**
 * In these tabs the name ending in 1 takes true, the reverse of the ui_cj_fenlei and ui_hd_lylb
 * tabs.
 */
export const pictures: Pictures = {
  tyzy_syicon_ysq: stamp('已售罄'),

  ui_hdxq_tx_lb1: tab(true, '礼包', 340, 64),
  ui_hdxq_tx_lb2: tab(false, '礼包', 340, 64),
  ui_hdxq_tx_smy1: tab(true, '充值好礼', 340, 64),
  ui_hdxq_tx_smy2: tab(false, '充值好礼', 340, 64),

  ui_hd_tspm: icon('upgrade', gold),
  ui_hd_zlph: icon('honours', gold),
  ui_hd_bg_zlph: banner('战力排行', 'honours', vermilion, ...head),
  ui_hd_mmlb: icon('horse', amber),
  ui_hd_bg_mmlb: banner('秣马厉兵', 'horse', amber, ...head),
  ui_hd_yqs: icon('fruitTree', gold),
  ui_hd_bg_yqs: banner('摇钱树', 'fruitTree', gold, ...head),
  ui_hd_kbzl: icon('crossed-swords', vermilion),
  ui_hd_bg_kbzl: banner('狂暴之路', 'crossed-swords', vermilion, ...head),
  ui_hd_wjzm: icon('scroll-unfurled', river),
  ui_hd_bg_wjzm: banner('武将招募', 'scroll-unfurled', river, ...head),
};
