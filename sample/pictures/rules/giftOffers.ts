/*
 * Supplies the pictures for four gift offers. Each has an icon and a banner under the same number,
 * with matching colours for the last three, and the marks for plus and right join them in gold.
 */
import { banner, colors, icon, mark, type Pictures, stamp } from '../kinds';

const { amber, gold, jade, plum, vermilion } = colors;

/** The timed offers of gifts. */
export const pictures: Pictures = {
  ui_tjhl_yq1: icon('coins', amber),
  ui_tjhl_yq2: icon('ingot', gold),
  ui_tjhl_yq3: icon('sack', plum),
  ui_tjhl_yq4: icon('present', vermilion),
  ui_tjhl_banner1: banner('天降豪礼', 'present', vermilion, 592, 150),
  ui_tjhl_banner2: banner('累充豪礼', 'ingot', gold, 592, 150),
  ui_tjhl_banner3: banner('消费豪礼', 'sack', plum, 592, 150),
  ui_tjhl_banner4: banner('限时特惠', 'saleTag', jade, 592, 150),
  ui_tjhl_ylq: stamp('已领取'),
  tyzy_jiahao: mark('plus', gold),
  tyzy_dengyu: mark('right', gold),
};
