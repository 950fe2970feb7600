/*
 * Lists the signs of the mail; the second picture of each numbered pair is drawn in the colour of
 * stone.
 */
import { colors, icon, type Pictures, sign, stamp } from '../kinds';

export const pictures: Pictures = {
  hy_yj: icon('envelope', colors.river),
  yj_xf01: sign('envelope', colors.amber, 100),
  yj_xf02: sign('scroll', colors.stone, 100),
  yj_bx01: sign('chest', colors.vermilion, 92),
  yj_bx02: sign('open-chest', colors.stone, 92),
  ui_yj_yilingqu: stamp('已领取'),
};
