/*
 * Supplies the pictures for the funds, the gold tree and the activity boxes. The same chest
 * appears in gold and in stone, with a ring of its own for the chosen one.
 */
import { banner, colors, icon, type Pictures, ring, scene, sign, stamp } from '../kinds';

const { amber, gold, jade, river, stone, vermilion } = colors;

/**
 * Width and height for both fund banners; as a constant tuple it can be spread into two arguments.
 */
const head = [720, 300] as const;

/** Funds, the gold tree, and the boxes for a day's activity. */
export const pictures: Pictures = {
  ui_jj_bg_czjj: banner('成长基金', 'treasureBowl', amber, ...head),
  ui_jj_ygm: stamp('已购买', jade),

  ui_jj_bg_yjj: banner('月基金', 'calendar', vermilion, ...head),
  ui_qd_jihuolingqu: stamp('激活领取', river, 108, 38),
  ui_qd_gold_kelingqu: stamp('可领取', gold, 100, 38),

  ui_yqs_jing: scene(596, 300),
  ui_yqs_tree: sign('fruitTree', amber, 250),
  ui_yqs_box: icon('locked-chest', gold),
  ui_yqs_dlsj: icon('calendar', amber),

  ui_icon_vlfl: icon('meditation', gold),
  ui_ll_baoxiangliang: sign('locked-chest', gold),
  ui_ll_baoxianghui: sign('locked-chest', stone),
  ui_ll_xuanzhong: ring(gold),
};
