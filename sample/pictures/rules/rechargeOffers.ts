/*
 * Supplies buttons, banners and a strip of paper for recharge offers, and three pairs of heading
 * and ground. Each heading takes its ground's colour by position, so a fourth text would need a
 * fourth colour as well.
 */
import { banner, button, colors, dark, type Pictures, panel, paper, words } from '../kinds';

const { amber, gold, jade, river, vermilion } = colors;

/** What stands over the gifts for all that was recharged, and behind them. */
const royal = ['累充好礼', '豪杰厚礼', '至尊豪礼'].flatMap((text, at) => [
  [`ui_zzhl_hf${at + 1}`, words(text, gold, 64)],
  [`ui_zzhl_bg${at + 1}`, panel(dark([river, jade, vermilion][at]!), 616, 380, gold)],
]);

export const pictures: Pictures = {
  ui_mrsc_an_lq: button(jade, '领 取', 220, 66),
  ui_mrsc_an_qwcz: button(vermilion, '前往充值', 220, 66),
  ui_xssc_bg: banner('限时首充', 'hourglass', vermilion, 596, 190),
  ui_mrsc_bg: banner('每日累充', 'gold-stack', amber, 596, 190),
  ui_mrsc_wz: paper(596, 56),
  ...Object.fromEntries(royal),
};
