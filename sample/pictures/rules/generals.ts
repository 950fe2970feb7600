import { lineUps, yokes } from '../../generals/bonds';
import { badge, banner, colors, icon, type Pictures, scene, stamp, title } from '../kinds';

const { amber, jade, plum, river, vermilion } = colors;
const grounds = [jade, vermilion, amber, river, plum];

export const pictures: Pictures = {
  wj_wj: icon('overlord-helm', vermilion),
  wj_tj: icon('open-book', river),
  wj_wjxx: icon('overlord-helm', river),
  ui_tianfu_tianfu: icon('three-leaves', jade),
  'wujiangBg_0*': scene(),
  ui_wj_shengxing: icon('upgrade', amber),
  ui_wj_chongzhi: icon('clockwise-rotation', river),
  ui_wj_fenxiang: icon('conversation', jade),
  ui_wj_zr_suotou1: icon('padlock', vermilion),
  ui_wj_zr_suotou2: icon('padlock-open', river),
  ui_tyzy_yimanji: stamp('已满级', amber, 180, 84),
  ui_wjzz_a: badge('甲', plum),
  ui_wjzz_s: badge('绝', amber),
  ui_wjzz_ss: badge('神', vermilion),
  ...Object.fromEntries(lineUps.map(({ name }, index) => [`ui_zrtj_mz${index + 1}`, title(name)])),
  ...Object.fromEntries(yokes.map(({ name }, index) => [`ui_wjjb_mz${index + 1}`, title(name)])),
  ...Object.fromEntries(
    yokes.map(({ name }, index) => [`ui_wjjb_tu${index + 1}`, banner(name, 'three-friends', grounds[index])]),
  ),
};
