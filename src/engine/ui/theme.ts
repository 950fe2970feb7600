import type { NineSlice } from '../display/texture';

/**
 * The pictures of the standard controls, by the names under which the client asks for them. A picture that is missing
 * leaves a hole in every window, so whoever supplies pictures must have these.
 */
export const pictures = {
  /** Buttons: what is meant to be pressed, what is offered beside it, what cannot be taken back, what is good. */
  buttonYellow: 'ui_btn_yellow',
  buttonBlue: 'ui_btn_blue',
  buttonRed: 'ui_btn_red',
  buttonGreen: 'ui_btn_green',
  close: 'ui_btn_close',
  tab: 'ui_fenye1',
  tabChosen: 'ui_fenye2',
  row: 'ui_row_bg',
  rowChosen: 'ui_row_gold_bg',
  /** Parchment for whatever belongs together. */
  panel: 'ui_panel_bg',
  input: 'ui_input_bg',
  barTrack: 'ui_jdtiao',
  barYellow: 'ui_jdtiao_huang',
  barGreen: 'ui_jdtiao_lv',
  barRed: 'ui_jdtiao_hong',
  knob: 'ui_slider_knob',
  box: 'ui_check_box',
  tick: 'ui_check_gou',
} as const;

/** What stays unstretched in pictures that come without a nine-slice of their own. The first pattern that fits holds. */
const slices: readonly (readonly [RegExp, NineSlice])[] = [
  [/_btn_(close|help|return)$|knob|check|^ui(_tyzy)?_bt_/, [0, 0, 0, 0]],
  [/btn|anniu/i, [20, 18, 20, 18]],
  [/fenye/, [22, 20, 22, 8]],
  [/jindutiao|jdtiao/, [13, 0, 13, 0]],
  [/_bt(_|\d|$)|_title$/, [70, 0, 70, 0]],
  [/kuang|_k\d*$|_bg\d*$|_di\d*$|_db\d*$/, [16, 16, 16, 16]],
];

const known = new Map<string, NineSlice | undefined>();

/** The nine-slice for a picture's name; nothing for pictures that stretch as a whole. */
export function sliceOf(name: string): NineSlice | undefined {
  if (!known.has(name)) {
    const slice = slices.find(([pattern]) => pattern.test(name))?.[1];
    known.set(name, slice?.some(Boolean) ? slice : undefined);
  }
  return known.get(name);
}
