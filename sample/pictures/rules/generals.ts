/*
 * Supplies the icons, badges, card frames and titles for the pages of the generals. Most are
 * listed by hand; the frames come from cardColors, and the names of line-ups and yokes from the
 * lists of bonds.
 */
import { lineUps, yokes } from '../../generals/bonds';
import { badge, colors, fill, frame, headline, icon, type Pictures, scene, stamp, title } from '../kinds';

const { amber, jade, plum, river, vermilion } = colors;

/**
 * The key becomes part of the picture name: lvse gives ui_wjzm2_kuan_lvse1, a jade frame of 160 by
 * 232.
 */
const cardColors = Object.entries({
  lvse: jade,
  lanse: river,
  zise: plum,
  chengse: amber,
  hongse: vermilion,
  fense: colors.rose,
});

/**
 * Bond titles are numbered from 1 in list order, so a bond put in the middle shifts the number of
 * each one after it.
 */
export const pictures: Pictures = {
  wj_wj: icon('helmet', vermilion),
  wj_tj: icon('slips', river),
  wj_wjxx: icon('helmet', river),
  ui_tianfu_tianfu: icon('three-leaves', jade),
  'wujiangBg_0*': scene(),
  ui_wj_shengxing: icon('upgrade', amber),
  ui_wj_chongzhi: icon('clockwise-rotation', river),
  ui_wj_jinjiechenggong: headline('进阶成功'),
  ui_wj_mojing: icon('crystal-growth', plum),
  ui_wj_goumai: icon('sack', amber),
  ui_wj_fenxiang: icon('conversation', jade),
  ui_wj_zr_suotou1: icon('padlock', vermilion),
  ui_wj_zr_suotou2: icon('padlock-open', river),
  ui_tyzy_yimanji: stamp('已满级', amber, 180, 84),
  ...Object.fromEntries(cardColors.map(([name, color]) => [`ui_wjzm2_kuan_${name}1`, frame(color, true, 160, 232)])),
  'ui_wjzm2_kuan_andi*': fill('#1a100ab8'),
  ui_wjzz_a: badge('甲', plum),
  ui_wjzz_s: badge('绝', amber),
  ui_wjzz_ss: badge('神', vermilion),
  ...Object.fromEntries(lineUps.map(({ name }, index) => [`ui_zrtj_mz${index + 1}`, title(name)])),
  ...Object.fromEntries(yokes.map(({ name }, index) => [`ui_wjjb_mz${index + 1}`, title(name)])),
};
