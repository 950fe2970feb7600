/*
 * Gives each of the seven days its own sign and colour, and adds two stamps for rewards that can
 * be taken or have been.
 */
import { colors, type Pictures, sign, stamp } from '../kinds';

const { amber, gold, jade, plum, river, rose, vermilion } = colors;

export const pictures: Pictures = {
  ui_qrmb_day1: sign('armour', amber),
  ui_qrmb_day2: sign('anvil', river),
  ui_qrmb_day3: sign('crossed-swords', vermilion),
  ui_qrmb_day4: sign('horse', jade),
  ui_qrmb_day5: sign('gems', plum),
  ui_qrmb_day6: sign('dragon', rose),
  ui_qrmb_day7: sign('crown', gold),
  ui_qrzt_klqb: stamp('可领取', gold),
  ui_qrzt_ylqb: stamp('已领取'),
};
