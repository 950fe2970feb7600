/*
 * Supplies the pictures of the souls and of the four trees of talents. Heads come from the list of
 * souls, one for each figure, and rune tiles from the qualities 1 to 6. Each tree yields seven
 * pictures from one row of the table, so its grounds, rings and circles keep one colour.
 */
import { souls } from '../../souls';
import { orb, panel, roundFrame, stand } from '../frames';
import {
  badge,
  colorOfQuality,
  colors,
  icon,
  type Kind,
  kind,
  mark,
  type Pictures,
  square,
  stamp,
  tile,
  tone,
} from '../kinds';
import { figureHead } from '../portraits';

const { amber, jade, plum, river, stone, vermilion } = colors;

/** The colours of the four trees of talents: their letters in lines and frames, in circles, and the ground's number. */
const trees = [
  ['lvs', 'lv', 4, jade],
  ['hs', 'hong', 2, vermilion],
  ['ls', 'lan', 3, river],
  ['js', 'huagn', 1, amber],
] as const;

/** Rings of light on a dark ground. */
const ground = (color: string): Kind =>
  kind(
    696,
    560,
    (_, w, h) => `${panel(w, h, tone(color, -0.72))}<g transform="translate(78 10)">${stand(540, 540)}</g>`,
  );
const disc = (color: string): Kind => square(84, () => orb(color, ''));
const ring = (color: string): Kind => kind(92, 92, (_, w) => roundFrame(w, color));

/**
 * The row of hs gives ui_wjtf_bg2 and ui_wjtf_bg2_1, which look alike, three rings such as
 * ui_wjtf_tbkhs_jn, and the circles ui_jianghun_dbg_hong and ui_jianghun_xbg_hong. The letters
 * enter the names exactly as spelled. The number stands in the row itself, so rows can change
 * places without renaming anything. The ring ending in _jn is gold for each tree.
 */
export const pictures: Pictures = {
  ui_tyzy_jianghun: icon('soul', plum),
  ui_jianghun_chuzhan: badge('战', vermilion),
  ui_jianghun_zaizhan: stamp('出战中', vermilion),
  ui_jianghun_yuandi: square(72, () => orb(colors.lacquer, '')),
  ui_jianghun_dashi: icon('rune-stone', amber),
  ui_jianghun_yulan: icon('spyglass', river),
  xcsf_rwxq_g_xingxing: mark('star', tone(stone, -0.4), 34),
  xcsf_rwxq_xingxing01: mark('star', colors.gold, 34),
  xcsf_rwxq_xingxing02: mark('star', vermilion, 34),
  xcsf_rwxq_xingxing03: mark('star', plum, 34),
  ...Object.fromEntries(souls.map(({ figure }) => [`item_single/${figure}`, kind(90, 90, figureHead)])),
  ...Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((quality) => [
      `ui_jianghun_fushi${quality}`,
      tile('rune-stone', colorOfQuality(quality), 84),
    ]),
  ),
  ...Object.fromEntries(
    trees.flatMap(([letters, circle, number, color]) => [
      [`ui_wjtf_bg${number}`, ground(color)],
      [`ui_wjtf_bg${number}_1`, ground(color)],
      [`ui_wjtf_tbk${letters}_jn`, ring(colors.gold)],
      [`ui_wjtf_tbk${letters}_sx1`, ring(color)],
      [`ui_wjtf_tbk${letters}_sx2`, ring(tone(color, 0.3))],
      [`ui_jianghun_dbg_${circle}`, disc(tone(color, 0.25))],
      [`ui_jianghun_xbg_${circle}`, disc(color)],
    ]),
  ),
};
