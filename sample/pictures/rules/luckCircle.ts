/*
 * Draws two labels and a marker whose rectangle is inset by 4, so that its stroke of 6 ends 1
 * inside the field.
 */
import { colors, kind, type Pictures, words } from '../kinds';

const { gold, snow } = colors;

export const pictures: Pictures = {
  'ui_qzddb_qzdb*': words('群雄夺宝', snow, 34),
  'ui_qzddb_qzdb01*': words('每周消费', snow, 34),
  ui_qzddb_xuanzhong: kind(
    112,
    112,
    (_, w, h) =>
      `<rect x="4" y="4" width="${w - 8}" height="${h - 8}" rx="10" fill="${gold}" fill-opacity=".35" stroke="${gold}" stroke-width="6"/>`,
  ),
};
