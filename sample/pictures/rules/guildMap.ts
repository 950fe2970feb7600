import { colors, icon, type Pictures } from '../kinds';

const { amber } = colors;

/** The guild's own map. */
export const pictures: Pictures = {
  ui_lmdt_duihuan: icon('cauldron', amber),
};
