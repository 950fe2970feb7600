/*
 * Builds the pictures for first, daily and repeated recharges and for the small offers beside
 * them. Pictures that differ only in text or number come from short helpers and from two lists of
 * name and picture pairs, which are turned into objects and spread among the entries written by
 * hand. A spread entry replaces an earlier one of the same name, so generated and written names
 * must stay distinct.
 */
import {
  banner,
  button,
  colors,
  dark,
  icon,
  mark,
  type Pictures,
  panel,
  type SignName,
  sign,
  stamp,
  tab,
  words,
} from '../kinds';
import { poster } from '../poster';

const { amber, gold, jade, plum, river, snow, vermilion } = colors;

const wide = [596, 170] as const;

const gift = (text: string, name: SignName, color: string) => banner(text, name, color, 596, 220);
/**
 * Only the numeral varies: 一 gives 领取第一天.
 */
const take = (day: string) => button(jade, `领取第${day}天`, 230, 66);

/** The tabs of the sums. */
const sums = [6, 30, 98, 198, 328, 648, 1280, 1980].flatMap((sum) => [
  [`ui_sc_dl_${sum}a`, words(`${sum}元`, snow, 32)],
  [`ui_sc_dl_${sum}b`, words(`${sum}元`, gold, 36)],
]);

/** What heads the sums of a stage. */
const stages = (
  [
    ['赵云来投', 'helmet', river],
    ['关羽助阵', 'crossed-swords', jade],
    ['王侯之礼', 'crown', vermilion],
  ] as const
).flatMap(([text, name, color], at) => [
  [`ui_ljcz_tp${at + 1}`, banner('', name, color, 720, 300)],
  [`ui_ljcz_mz${at + 1}`, words(text, gold, 56)],
]);

/**
 * The sums put their own number into the name, so 6 yields ui_sc_dl_6a in snow at 32 and
 * ui_sc_dl_6b in gold at 36, and their order is free. The stages are numbered by position instead:
 * swapping two of them swaps which banner and which words are found under ui_ljcz_tp1 and
 * ui_ljcz_mz1.
 */
export const pictures: Pictures = {
  ui_sc_sczlbg01: gift('首充即得赵云', 'helmet', vermilion),
  ui_sc_30zlbg01: gift('三十元豪礼', 'chest', jade),
  ui_sc_100zlbg01: gift('百元将军礼', 'open-treasure-chest', plum),
  ui_sc_200zlbg01: gift('二百元王侯礼', 'crown', gold),
  ui_sc_dytjl: take('一'),
  ui_sc_detjl: take('二'),
  ui_sc_dstjl: take('三'),

  ui_mrsc_ditu: poster('每日首充', 'coins-pile', amber),
  ui_mrsc_bzdd: button(vermilion, '前往充值', 230, 72),
  ui_mrsc_lq: button(jade, '领 取', 230, 72),

  ui_sc_dl: tab(false, '', 150, 76),
  ui_sc_dl_over: tab(true, '', 150, 76),
  ui_sc_dl_zs: sign('open-treasure-chest', gold, 300),
  ...Object.fromEntries(sums),
  ...Object.fromEntries(stages),
  ui_kfcc_lxcz: banner('连续充值', 'calendar', jade, 720, 300),

  ui_ttcz_bg: panel(dark(vermilion), 556, 210, gold),
  ui_ttcz_xing: mark('star', gold, 40),
  ui_ttcz_jlklq: stamp('可领取', jade),
  ui_ttcz_jlylq: stamp('已领取'),
  ui_ttcz_dj1: icon('coins-pile', jade, 72),
  ui_ttcz_dj2: icon('gold-stack', river, 72),
  ui_ttcz_dj3: icon('open-treasure-chest', vermilion, 72),

  ui_yyg_banner: banner('一元超值礼包', 'present', vermilion, ...wide),
  tyzy_syicon_ygm: stamp('已购买'),
  ui_paybag_banner: banner('特惠军需', 'sack', amber, 556, 160),
  'y-yyg_ditu': poster('十元特惠', 'present', vermilion),
  'y-yyg_ditu1': poster('首日特惠', 'present', vermilion),
  'y-yyg_ditu2': poster('次日特惠', 'locked-chest', jade),
  'y-yyg_ditu3': poster('三日特惠', 'open-treasure-chest', plum),
  'y-yyg_anniu': button(amber, '10元购买', 230, 72),
  'y-yyg_anniu2': button(jade, '领 取', 230, 72),

  ui_wjmb_banner: banner('名将目标', 'archery-target', vermilion, 596, 210),
  ui_wjmb_yl: icon('open-treasure-chest', gold),
  ui_wjmb_mb: stamp('前往', river, 116, 48),
  ui_wjmb_gou: mark('tick', jade, 60),
  ui_wjmb_ywc: words('大奖已领取', jade, 34),
  ui_wjmb_wwc: words('目标未完成', amber, 34),
};
