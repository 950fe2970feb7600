/*
 * Lists the pictures of the main screen and of the role's window. Drawings from frames return
 * plain SVG text and need kind around them to get a size, while sign, icon, panel and strip give
 * finished entries. The city's icon makes its own NameRandom from a fixed letter instead of taking
 * the one offered to its drawing, so its building does not follow the picture's name. Its scale of
 * 0.56 and its offsets put the building's middle at x 50 and its foot just above 100.
 */
import { shade, stand } from '../frames';
import { moved } from '../ink';
import { colors, icon, type Kind, kind, type Pictures, panel, sign, square, strip, title, tone } from '../kinds';
import { building } from '../places';
import { NameRandom } from '../random';

const { amber, bronze, gold, ink, jade, plum, river, vermilion } = colors;

/**
 * Fixes one size, 360 x 76, for both messages of success, so that they can take each other's
 * place.
 */
const headline = (text: string): Kind => title(text, 360, 76);

/** The main screen, and the ways that start from the role's window. */
export const pictures: Pictures = {
  ui_zjm_icon_js: sign('helmet', vermilion, 84),
  ui_zjm_icon_wj: sign('banner', amber, 84),
  ui_zjm_icon_bz: sign('drum', plum, 84),
  ui_zjm_icon_zq: sign('horse', bronze, 84),
  ui_zjm_icon_lm: sign('seal', jade, 84),
  ui_zjm_icon_bb: sign('sack', river, 84),
  ui_zjm_icon_zd: sign('sword', vermilion, 84),
  ui_zjm_icon_zc2: square(84, () => moved(-6, -10, 0.56, building(new NameRandom('c')))),
  ui_zjm_xuanzhong: panel(tone(vermilion, -0.35), 92, 104, gold),
  ui_zjm_toudi: kind(298, 88, (_, w, h) => shade(w, h)),
  ui_zjm_vipdi: panel(tone(vermilion, -0.45), 64, 32, gold),
  ui_zjm_djdi: panel(ink, 48, 24, gold),
  ui_zjm_ltdi: kind(704, 86, (_, w, h) => shade(w, h)),
  // Behind announcements.
  ui_zjm_pmdbg: strip(ink, 720, 40),
  ui_zjm_gdxxdk: strip(ink, 720, 40),
  ui_hddj_bg2: panel(tone(vermilion, -0.6), 520, 104, gold),
  // Under the time that an event begins or ends.
  'ui_zjm_kaiqishijian*': kind(90, 24, (_, w, h) => shade(w, h)),
  ui_zjm_liaotian: icon('scroll', jade, 64),
  ui_gnkq_di: strip(ink, 720, 320),
  ui_jh_jhcg: headline('激活成功'),
  ui_jh_sjcg: headline('升级成功'),
  ui_js_zhandi: kind(460, 500, (_, w, h) => stand(w, h)),
  ui_js_icon_ch: icon('scroll', vermilion),
  ui_js_icon_sz: icon('robe', plum),
  ui_js_icon_sq: icon('armour', vermilion),
  ui_js_icon_ds: icon('sword', jade),
  ui_js_icon_jh: icon('soul', river),
  ui_js_icon_qm: icon('book', vermilion),
  ui_js_icon_bg: icon('gem', jade),
  ui_js_icon_zz: icon('order', amber),
  ui_zjpy_icon_sz: icon('armour', vermilion),
  ui_zjpy_icon_zb: icon('sword', bronze),
  js_js: icon('helmet', vermilion),
  js_jn: icon('book', plum),
};
