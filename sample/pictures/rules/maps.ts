import { knob, plaque, signButton } from '../frames';
import { disc, shape } from '../ink';
import { bar, colors, icon, kind, mark, type Pictures, ribbon, scene, square, tone } from '../kinds';
import { figureWhole } from '../portraits';

const { amber, gold, ink, jade, plum, river, rose, snow, stone, vermilion, walnut } = colors;

const light = (color: string) => square(26, () => disc(50, 50, 40, color, 11));
const fold = (sign: 'left' | 'right') => kind(36, 36, (_, w, h) => signButton(w, h, walnut, sign));

const plinth = [
  shape('M4 24C4 8 186 8 186 24V78C186 98 4 98 4 78z', tone(stone, -0.25)),
  shape('M4 24C4 4 186 4 186 24C186 46 4 46 4 24z', tone(stone, 0.2)),
  shape('M62 58h66v18h-66z', gold, 2),
].join('');

/** The last layer of a boss's life is red. */
const layers = [plum, river, jade, rose, gold, amber, vermilion];

/** What lies over fields, battles and the city. */
export const pictures: Pictures = {
  ui_zd_wjxt: bar(jade, 114, 8),
  ui_zd_wjxt2: bar(vermilion, 114, 8),
  ui_zd_dzicon: mark('star', gold),
  ui_zd_jn_pz_hong: ribbon(tone(vermilion, -0.3), '', 250, 100),
  ui_zd_jn_pz_lv: ribbon(tone(jade, -0.3), '', 250, 100),
  'ui_bisha_box*': kind(330, 140, (_, w, h) => plaque(w, h)),
  ...Object.fromEntries(layers.map((color, at) => [`ui_zd_bosstx_${at}`, bar(color, 300, 28)])),
  // What a boss has just lost, unlike any of his layers.
  ui_zd_bosstx_bai: bar(snow, 300, 28),
  // The joystick: its base, its knob, and the arrow that turns around them.
  ui_yg_pan: kind(180, 180, (_, w) => `<g opacity="0.55">${knob(w)}${disc(w / 2, w / 2, w * 0.36, ink, 2)}</g>`),
  ui_yg_hua: kind(80, 80, (_, w) => knob(w)),
  ui_yg_jt: kind(300, 300, (_, w) => shape(`M${w / 2} 2l20 22h-40z`, gold)),
  // How crowded a line of the city is.
  ui_zc_bm_xian_lv: light(jade),
  ui_zc_bm_xian_huang: light(gold),
  ui_zc_bm_xian_hong: light(vermilion),
  // The treasure boxes of the city: picking them up, and folding what is told of them.
  ui_tjbw_icon_cj: icon('chest', vermilion),
  ui_tjbw_icon_cjz: icon('chest', amber),
  tyzy_cbtc1: fold('right'),
  tyzy_cbtc2: fold('left'),
  // The plinth of a statue.
  ui_zc_diaoxiang: kind(190, 100, () => plinth),
  // Where a new role is made.
  ui_cj_0: kind(480, 760, (_, w, h) => figureWhole('nvzhujue', w, h)),
  ui_cj_1: kind(480, 760, (_, w, h) => figureWhole('nanzhujue', w, h)),
  ui_cj_map: scene(),
};
