import { badge, colors, type Pictures } from '../kinds';

const { amber, plum, vermilion } = colors;

export const pictures: Pictures = {
  ui_wjzz_a: badge('甲', plum),
  ui_wjzz_s: badge('绝', amber),
  ui_wjzz_ss: badge('神', vermilion),
};
