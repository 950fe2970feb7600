/*
 * Lists the icons, the badge and the two arrows of the auction houses, each a plain call to a
 * shared builder.
 */
import { badge, colors, icon, mark, type Pictures } from '../kinds';

const { amber, bronze, jade, river } = colors;

/** The auction houses. */
export const pictures: Pictures = {
  pmh_lmpm: icon('banging-gavel', jade),
  pmh_qfpm: icon('gavel', amber),
  pmh_cjjl: icon('scroll-unfurled', bronze),
  ui_pmh_wode: badge('我的', river),
  tyzy_xiangxia: mark('down', amber),
  tyzy_xiangshang: mark('up', amber),
};
