import { colors, icon, type Pictures, scene, skill } from '../kinds';

/** The bosses of a guild's chapters. */
export const pictures: Pictures = {
  sl_lmsl: icon('horned-skull', colors.plum),
  ui_lmsl_haojiao: icon('hunting-horn', colors.amber),
  ui_lmsl_changjing: scene(696, 474),
  ui_lmsl_buff: skill('sword-array', colors.vermilion),
};
