import { colors, icon, type Pictures } from '../kinds';

const { amber, jade, vermilion } = colors;

/** The guild's own map. */
export const pictures: Pictures = {
  ui_tjbw_icon_cj: icon('herbs-bundle', jade, 110),
  ui_tjbw_icon_cjz: icon('herbs-bundle', vermilion, 110),
  ui_lmdt_duihuan: icon('cauldron', amber),
};
