/*
 * Lists the pictures of packs and recharge offers. The packs that pay back are built apart as name
 * and picture pairs, five for each pack, and join the table at its end through Object.fromEntries.
 * The second pack, for example, yields ui_hd_lylb2_1, ui_hd_lylb2_2, ui_hd_lylb_mz2,
 * ui_hd_lylb_sz2 and a jade ui_hd_lylb_bg2. Its colour comes from a list of three by position, so
 * a fourth pack needs a fourth colour there.
 */
import { banner, colors, dark, entry, icon, type Pictures, panel, ribbon, sign, tab, words } from '../kinds';

const { amber, gold, jade, river, stone, vermilion } = colors;

const head = [720, 300] as const;

/** Packs that pay back: tabs, names, prices, and what lies behind them. */
const repaid = [
  ['启程礼包', '98元宝'],
  ['征战礼包', '298元宝'],
  ['称雄礼包', '698元宝'],
].flatMap(([name = '', price = ''], at) => [
  [`ui_hd_lylb${at + 1}_1`, tab(false, name, 220, 72)],
  [`ui_hd_lylb${at + 1}_2`, tab(true, name, 220, 72)],
  [`ui_hd_lylb_mz${at + 1}`, words(name, gold, 56)],
  [`ui_hd_lylb_sz${at + 1}`, words(`${price}·全额返还`, amber, 44)],
  [`ui_hd_lylb_bg${at + 1}`, panel(dark([river, jade, vermilion][at]!), 696, 480, gold)],
]);

/**
 * The chests ui_hdxq_bx1 to ui_hdxq_bx6 take their colours by position, from stone to gold, so the
 * order of that list is part of their meaning.
 */
export const pictures: Pictures = {
  ui_A_thlb: entry('特惠礼包', 'present', vermilion),

  ui_hd_zk_ljhd: banner('购买立得', 'present', vermilion, 596, 150),
  ui_hd_zk_mrlq: banner('每日领取', 'calendar', jade, 596, 150),
  ui_hd_czzk: icon('calendar', gold),
  ui_hd_bg_czzk: banner('超值周卡', 'calendar', gold, ...head),

  ui_hd_xycz: icon('fortune', jade),
  ui_hd_bg_xycz: banner('幸运充值', 'fortune', jade, ...head),
  ui_hd_mrth: icon('locked-chest', vermilion),
  ui_hd_bg_mrth: banner('每日特惠', 'locked-chest', vermilion, ...head),
  ui_hd_thjx: icon('saleTag', amber),
  ui_hd_bg_thjx: banner('特惠精选', 'saleTag', amber, ...head),
  ui_hd_mrmf: icon('present', jade),
  ui_hd_yjgm: ribbon(vermilion, '超值打包', 148, 44),
  ...Object.fromEntries(
    [stone, jade, river, amber, vermilion, gold].map((color, at) => [
      `ui_hdxq_bx${at + 1}`,
      sign('locked-chest', color, 96),
    ]),
  ),

  ui_A_czhk: entry('充值回馈', 'coins', gold),
  ui_hd_mrlc: icon('coins', gold),
  ui_hd_bg_mrlc: banner('每日累充', 'coins', gold, ...head),
  ui_hd_lxcz: icon('stairs', jade),
  ui_hd_bg_lxcz: banner('连续充值', 'stairs', jade, ...head),
  ui_A_lylb: entry('零元礼包', 'present', river),
  ui_hd_lylb: icon('present', river),
  ui_hd_bg_lylb: banner('零元礼包', 'present', river, ...head),
  ...Object.fromEntries(repaid),
};
