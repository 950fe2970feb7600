/*
 * An icon, a coin sign and two stamps for gifts sent and received.
 */
import { colors, icon, type Pictures, sign, stamp } from '../kinds';

export const pictures: Pictures = {
  hy_hy: icon('comrades', colors.jade),
  ui_hy_songbi: sign('two-coins', colors.gold),
  ui_hy_yisong: stamp('已送', colors.vermilion, 46, 46),
  ui_hy_yishou: stamp('已收'),
};
