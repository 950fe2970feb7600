import { beam, closeButton, inset, knob, signButton } from '../frames';
import { bar, button, colors, dark, fill, frame, kind, mark, type Pictures, panel, strip, tone } from '../kinds';

const { amber, bronze, gold, ink, jade, rose, snow, stone, vermilion, walnut } = colors;

const edge = (isTop: boolean) => kind(240, 92, (_, w, h) => beam(w, h, isTop));
const field = (width: number, height: number) => kind(width, height, (_, w, h) => inset(w, h));

/** The standard controls and the frames of all windows. */
export const pictures: Pictures = {
  '*_btn_close': kind(56, 56, (_, w, h) => closeButton(w, h)),
  '*_btn_return': kind(56, 56, (_, w, h) => signButton(w, h, amber, 'left')),
  '*_btn_help': kind(56, 56, (_, w, h) => signButton(w, h, jade, 'question')),
  '*_btn_yellow': button(amber),
  '*_slider_knob': kind(52, 52, (_, w) => knob(w)),
  '*_check_box': field(40, 40),
  '*_input_bg': field(200, 60),
  '*_row_bg': panel(tone(walnut, 0.1), 200, 60),
  '*_row_gold_bg': panel(dark(bronze), 200, 60, gold),
  '*_dialog_bg': panel(walnut, 200, 200, gold),
  ui_window_top: edge(true),
  ui_window_bottom: edge(false),
  ui_tab_select: panel(tone(vermilion, -0.35), 110, 96, gold),
  ui_tab_normal: panel(walnut, 110, 60),
  ui_redpoint: mark('dot', vermilion, 26),
  ui_tyzy_hd: fill(ink),
  // A value of a book that can be locked, beside the closed lock of one that is.
  ui_tyzy_suo2: mark('unlocked', stone, 44),
  ui_tyzy_xuanzhong: frame(gold, true),
  tyzy_jdtiao: bar(),
  // What would be lost, and what would be gained.
  tyzy_jindutiao1: bar(vermilion),
  tyzy_jindutiao3: bar(jade),
  // What short messages stand on.
  '*tishibg': strip(),
  '*_zbts': strip(tone(amber, -0.55)),
  '*_zbts2': strip(dark(vermilion)),
  '*_zbts3': strip(dark(rose)),
  ui_tyzy_circle: kind(100, 100, (_, w) => `<circle cx="${w / 2}" cy="${w / 2}" r="${w / 2}" fill="${snow}"/>`),
};
