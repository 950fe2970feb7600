/*
 * Gives an icon to each of three ways to money, under its image path.
 */
import { colors, icon, type Pictures } from '../kinds';

const { amber, gold, river } = colors;

/** Ways to money. */
export const pictures: Pictures = {
  'image/wayIcon/银票兑换': icon('tied-scroll', amber),
  'image/wayIcon/点石成金': icon('coins-pile', gold),
  'image/wayIcon/元宝兑换': icon('ingot', river),
};
