import { marks, qualityFrame } from '../frames';
import { box, moved } from '../ink';
import { colors, headline, icon, kind, mark, type Pictures, panel, tone } from '../kinds';
import { landscape } from '../places';

const { amber, gold, ink, jade, rose, vermilion } = colors;

/** Around the head of a general who was chosen. */
const chosen = (color: string) =>
  kind(112, 142, (_, w, h) => qualityFrame(w, h, color, true) + moved(w - 48, h - 78, 0.44, marks.tick(color)));

/** Behind the figures in the upper half of a page: a landscape in the dusk. */
const dusk = kind(
  720,
  580,
  (_, w, h, random) => `${landscape(random, w, h, true)}<rect width="${w}" height="${h}" fill="${ink}" opacity=".62"/>`,
);

export const pictures: Pictures = {
  ui_wjlb_bg1: dusk,
  ui_wj_zr_bg1: dusk,
  ui_wjzh_bg2: dusk,
  ui_wjzh_kapai: panel(tone(colors.walnut, -0.2), 320, 420, colors.bronze),
  wj_sx: icon('stars-stack', gold),
  ui_bt_chongsheng: icon('lotus', rose),
  ui_wjhc_xuanzhongda: chosen(gold),
  ui_wjhc_xuanzhongxiao: chosen(jade),
  ui_wjhc_di2: kind(112, 142, (_, w, h) => `<g opacity=".6">${box(2, 2, w - 4, h - 4, 8, ink, 0)}</g>`),
  ui_wjhc_sxcg: headline('升星成功', vermilion),
  ui_wj_bf_jiahao: mark('plus', amber, 48),
};
