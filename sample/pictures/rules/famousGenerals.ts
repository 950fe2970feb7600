/*
 * Two icons, honours in gold and an unfurled scroll in river.
 */
import { colors, icon, type Pictures } from '../kinds';

export const pictures: Pictures = {
  ui_mjl_swjc: icon('honours', colors.gold),
  ui_mjl_sxzl: icon('scroll-unfurled', colors.river),
};
