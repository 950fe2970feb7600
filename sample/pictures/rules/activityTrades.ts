/*
 * Lists the pictures of the activities that trade and exchange, with icon and banner alike in sign
 * and colour.
 */
import { badge, banner, colors, entry, icon, mark, type Pictures, sign } from '../kinds';

const { amber, gold, jade, river, vermilion } = colors;

const head = [720, 300] as const;

/**
 * The discount badges carry the tenths of the price that remain: ui_sb_zk_5 reads 5折, which is
 * half price, and ui_sb_zk_9 takes off only a tenth.
 */
export const pictures: Pictures = {
  ui_A_hdjs: entry('活动集市', 'shop', amber),

  ui_hd_xsdh: icon('hourglass', gold),
  ui_hd_bg_xsdh: banner('限时兑换', 'hourglass', gold, ...head),
  ui_hd_zksd: icon('saleTag', vermilion),
  ui_hd_bg_zksd: banner('折扣商店', 'saleTag', vermilion, ...head),
  ui_hd_jwhx: icon('swap', jade),
  ui_hd_bg_jwhx: banner('旧物换新', 'swap', jade, ...head),
  ui_hd_yysr: icon('camel', amber),
  ui_hd_bg_yysr: banner('云游商人', 'camel', amber, ...head),
  ui_hd_yyhy: icon('shaking-hands', river),
  ui_hd_bg_yyhy: banner('以友会友', 'shaking-hands', river, ...head),
  ui_hd_jt: mark('right', gold, 30),
  ui_hd_chaozhi: sign('present', vermilion),

  ...Object.fromEntries([5, 6, 7, 8, 9].map((tenths) => [`ui_sb_zk_${tenths}`, badge(`${tenths}折`)])),
};
