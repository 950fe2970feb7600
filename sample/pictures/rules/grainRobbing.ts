import { shape, stroke } from '../ink';
import { colors, icon, kind, type Pictures, paper, sign, stamp, strip, tone } from '../kinds';

const { amber, bronze, gold, jade, river, stone, straw, wood } = colors;

/** A broad blade that stands on its hilt, on a field of 28 x 84. */
const blade =
  shape('M8 58V20Q10 6 22 3Q24 30 20 58z', tone(stone, 0.45), 2) +
  stroke('M12 54V22', tone(stone, 0.8), 2) +
  shape('M3 58H25V63H3z', gold, 2) +
  stroke('M14 64V78', wood, 6);

/** The event in which guilds rob each other's grain. */
export const pictures: Pictures = {
  wj_jtdl: icon('wheat', amber),
  ui_dl_dao: kind(28, 84, () => blade),
  ui_dl_liangcang: sign('granary', amber, 100),
  ui_dl_wofang: stamp('我方', jade, 110, 56),
  ui_dl_paihang: icon('honours', gold),
  ui_dl_jiangli: icon('open-treasure-chest', bronze),
  ui_dl_jilubtn: icon('tied-scroll', river),
  ui_dl_jilu: paper(616, 720),
  ui_dl_jiludi: strip(tone(straw, -0.25), 600, 68),
};
