import { colors, type Pictures, panel, tone } from '../kinds';

const { amber, bronze, gold, stone, walnut } = colors;

/** The grounds of the first three places of a ranking, and of all others. */
export const pictures: Pictures = {
  ui_wdzy_phb_dymhx: panel(tone(amber, -0.45), 580, 116, gold),
  ui_wdzy_phb_demhx: panel(tone(stone, -0.45), 580, 116, gold),
  ui_wdzy_phb_dsmhx: panel(tone(bronze, -0.35), 580, 116, gold),
  ui_wszb_pm_zijid2: panel(walnut, 580, 116),
};
