import { colors, icon, type Pictures, panel, tone } from '../kinds';

const { amber, bronze, gold, plum, river, stone, walnut } = colors;

/** The grounds of the first three places of a ranking, and of all others. */
export const pictures: Pictures = {
  ui_phb_phb: icon('honours', gold),
  ui_pm_huang: panel(tone(amber, -0.45), 552, 54, gold),
  ui_pm_zi: panel(tone(plum, 0.92), 552, 54, plum),
  ui_pm_lan: panel(tone(river, -0.7), 552, 54, river),
  tyzy_kuang3: panel(walnut, 552, 54),
  ui_wdzy_phb_dymhx: panel(tone(amber, -0.45), 580, 116, gold),
  ui_wdzy_phb_demhx: panel(tone(stone, -0.45), 580, 116, gold),
  ui_wdzy_phb_dsmhx: panel(tone(bronze, -0.35), 580, 116, gold),
  ui_wszb_pm_zijid2: panel(walnut, 580, 116),
};
