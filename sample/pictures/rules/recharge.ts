/*
 * Draws the pictures for the recharge list: eight heaps of ingots that grow in number, a calendar
 * sign, an icon and three ribbons. A heap's place in the list gives the number in its name, so
 * reordering the heaps renames them.
 */
import { moved } from '../ink';
import { colors, drawSign, icon, kind, type Pictures, ribbon, sign } from '../kinds';

const { amber, gold, jade, river, vermilion } = colors;
const [width, height] = [124, 110];

/** So many ingots lie in each row of a heap, from above. */
const heaps = [[1], [2], [1, 2], [2, 3], [1, 2, 3], [2, 3, 4], [1, 2, 3, 4], [2, 3, 4, 5]];

const heap = (rows: readonly number[]) =>
  kind(width, height, () => {
    // Only the widest row sets the scale: one ingot stays at 1, two give 124 / 160 = 0.775.
    const scale = Math.min(1, width / (62 * Math.max(...rows) + 36));
    const [step, rise] = [62 * scale, 44 * scale];
    const top = (height - rise * rows.length - 55 * scale) / 2;
    const ingots = rows.flatMap((count, row) =>
      Array.from({ length: count }, (_, at) => {
        // Centres each row on its own count; a single ingot starts at 62 - 50 = 12.
        const x = width / 2 + (at - count / 2 + 0.5) * step - 50 * scale;
        return moved(x, top + row * rise, scale, drawSign('ingot', gold));
      }),
    );
    return ingots.join('');
  });

/** The list of recharges. */
export const pictures: Pictures = {
  zzdt_cz: icon('ingot', gold),
  ...Object.fromEntries(heaps.map((rows, at) => [`ui_zzdt_yb${at + 1}`, heap(rows)])),
  ui_zzdt_yk: sign('calendar', river, 110),
  font_zzdt_scfbei: ribbon(vermilion, '首充双倍', 116, 34),
  font_zzdt_wxdb: ribbon(amber, '超值返利', 116, 34),
  font_zzdt_sxtquan: ribbon(jade, '尊享特权', 116, 34),
};
