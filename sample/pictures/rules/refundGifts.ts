/*
 * Pairs tabs with lines of praise for four gifts, beside an icon and a poster.
 */
import { colors, icon, type Pictures, tab, words } from '../kinds';
import { poster } from '../poster';

const { amber, jade, vermilion } = colors;

/**
 * Position gives the number: the first gift yields ui_lyg_tab1_ for the resting tab, ui_lyg_tab1_1
 * for the chosen one and ui_lyg_ms1.
 */
const gifts = [
  ['良驹', '的卢宝马 免费相赠'],
  ['神兵', '青冥神兵 免费相赠'],
  ['名将', '老将黄忠 免费相赠'],
  ['百宝', '精英招募 免费相赠'],
].flatMap(([name = '', praise = ''], at) => [
  [`ui_lyg_tab${at + 1}_`, tab(false, name, 126, 64)],
  [`ui_lyg_tab${at + 1}_1`, tab(true, name, 126, 64)],
  [`ui_lyg_ms${at + 1}`, words(praise, amber, 44)],
]);

/** Gifts that pay themselves back. */
export const pictures: Pictures = {
  ui_lyg_rk: icon('chest', jade),
  ui_lyg_bg: poster('零元购', undefined, vermilion, 640, 930),
  ...Object.fromEntries(gifts),
};
