/*
 * Lists the icons, lettering and wide banners of several gift offers under the names by which they
 * are looked up. An offer's icon and its banner repeat the same sign and colour, so a change to
 * one belongs in the other too.
 */
import { banner, colors, entry, icon, type Pictures, words } from '../kinds';

const { amber, gold, jade, plum, river, vermilion } = colors;

/**
 * Width and height of the large banners; as a constant tuple it spreads into exactly two
 * arguments.
 */
const head = [720, 300] as const;

export const pictures: Pictures = {
  ui_zjm_thzhouli: entry('特惠周礼', 'swap-bag', vermilion),
  ui_hd_thzl: icon('present', vermilion),
  ui_hd_bg_thzl: banner('特惠周礼', 'present', vermilion, ...head),
  ui_hd_cblb: icon('honours', amber),
  ui_hd_bg_cblb: banner('冲榜礼包', 'honours', amber, ...head),
  ui_hd_hhlb: icon('chest', gold),
  ui_hd_bg_hhlb: banner('豪华礼包', 'chest', gold, ...head),
  ui_hd_hhlb_bt1: words('新秀礼包', jade),
  ui_hd_hhlb_bt2: words('名将礼包', river),
  ui_hd_hhlb_bt3: words('王侯礼包', gold),

  ui_hd_hlxy: icon('present', plum),
  ui_hd_bg_hlxy: banner('豪礼四选一', 'present', plum, ...head),
  ui_hd_zmyl: icon('scroll-unfurled', river),
  ui_hd_bg_zmyl: banner('招募有礼', 'scroll-unfurled', river, ...head),
  ui_hd_xfyl: icon('ingot', gold),
  ui_hd_bg_xfyl: banner('消费有礼', 'ingot', gold, ...head),
};
