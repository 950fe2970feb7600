/*
 * Builds the pictures of a battle: announcements, skill frames, formation badges, coin piles and
 * small signs. The exported table links a name to a kind, which holds a size and a function that
 * returns SVG text. Where a name contains a star, the drawing function receives the name asked for
 * and reads its variant from the end of it. The names of paired skills and the coloured card
 * frames are spread into the same table when the module loads.
 */
import { pairs } from '../../generals/bonds';
import { calligraphy } from '../calligraphy';
import { marks, medallion, plaque, roundFrame, shade } from '../frames';
import { box, disc, glyph, moved, shape, stroke } from '../ink';
import { colors, frame, headline, type Kind, kind, type Pictures, ring, square, stamp, tone } from '../kinds';
import { things } from '../things';

const { amber, gold, ink, jade, plum, river, rose, snow, stone, vermilion } = colors;

function lineup(w: number, name: string): string {
  // A name ending in "_5jia2ge" gives size 5 and more 2, lettered 阵5+2; "_5ge" leaves the second
  // group undefined, so more falls back to an empty text and no plus appears. A name that does not
  // match falls back to size 0, just like "_0ge", and gets the grey badge with 布阵.
  const [, size = '0', more = ''] = /_(\d)(?:jia(\d))?ge$/.exec(name) ?? [];
  const isOn = size !== '0';
  return (
    moved(0, 0, w / 100, medallion(things.banner(isOn ? vermilion : stone))) +
    box(w * 0.18, w * 0.68, w * 0.64, w * 0.28, 8, ink, 0) +
    glyph(isOn ? `阵${size}${more && `+${more}`}` : '布阵', w / 2, w * 0.89, w * 0.22, isOn ? '#ffe28a' : snow)
  );
}

/**
 * The square hole is 0.6 of the radius wide and starts 0.3 of it left of and above the centre, so
 * it stays centred at any size.
 */
const coin = (x: number, y: number, r: number): string =>
  disc(x, y, r, gold, 2.5) +
  `<rect x="${x - r * 0.3}" y="${y - r * 0.3}" width="${r * 0.6}" height="${r * 0.6}" fill="${ink}"/>`;

/** Coins about the foot of the box: the higher the pile, the further it reaches. */
function coins(w: number, h: number, level: number): string {
  // Places are fractions of the width and height, one row for each level.
  const rows = [
    [
      [0.28, 0.9],
      [0.5, 0.94],
      [0.72, 0.9],
    ],
    [
      [0.14, 0.84],
      [0.38, 0.82],
      [0.62, 0.82],
      [0.86, 0.84],
    ],
    [
      [0.22, 0.7],
      [0.78, 0.7],
      [0.1, 0.94],
      [0.9, 0.94],
    ],
  ] as const;
  // Levels start at 1, so level 2 takes rows[1]. A name that does not end in 1, 2 or 3 gives no
  // row, NaN included, and the first row is used. Taking 0.05 off y keeps the lowest coins inside:
  // at 130 high their centre is 0.89 * 130 = 115.7, and the radius of 12.6 ends at 128.3.
  return (rows[level - 1] ?? rows[0]).map(([x, y]) => coin(w * x, h * (y - 0.05), w * 0.09)).join('');
}

const hand =
  'M30 8c6-4 12 0 13 6l3 26 4-2c4-2 8 0 9 4 4-3 9-1 10 3 5-2 9 1 10 5l4 18c2 10-4 22-14 24l-14 3c-8 1-15-2-20-9L14 62c-4-6 3-13 9-8l9 8-8-46c-1-4 2-7 6-8z';

/**
 * The drawing of a square uses a field of 100 units whatever its final size, hence the centre at
 * 50 in a picture of 40.
 */
const job = (text: string, color: string): Kind =>
  square(40, () => disc(50, 50, 45, color, 8) + glyph(text, 50, 70, 54, snow));
const bout = (text: string): Kind => headline(text, tone(amber, -0.2), 308, 130);
const joint = (text: string): Kind => kind(300, 202, (_, w, h) => calligraphy(w, h, text));

/** The light around a skill that is ready. */
const glowing = kind(76, 76, (_, size) =>
  [0, 3, 6]
    .map(
      (inset) =>
        `<rect x="${2 + inset}" y="${2 + inset}" width="${size - 4 - 2 * inset}" height="${size - 4 - 2 * inset}" rx="10" fill="none" stroke="#ffe28a" stroke-width="3" opacity="${1 - inset * 0.13}"/>`,
    )
    .join(''),
);

/**
 * The keys become part of the picture names, as in ui_wjzm2_kuan_lvse2, so renaming one here
 * renames its picture.
 */
const cards = Object.entries({ lvse: jade, lanse: river, zise: plum, chengse: amber, hongse: vermilion, fense: rose });

export const pictures: Pictures = {
  ui_zd_bosslaixi: headline('首领来袭', vermilion, 645, 200),
  ui_zd_hudunposui: headline('护盾破碎', river, 645, 200),
  ui_zd_bq_sz: bout('首战'),
  ui_zd_bq_zz: bout('次战'),
  ui_zd_bq_mz: bout('末战'),
  ui_tyzy_sxicon_li: job('力', vermilion),
  ui_tyzy_sxicon_ji: job('技', river),
  ui_tyzy_sxicon_su: job('速', jade),
  ui_tyzy_sxicon_j: job('精', amber),
  'ui_wjzrxk_t*': kind(84, 84, (name, w) => lineup(w, name)),
  ui_zd_touxiangquan: ring(gold, 94),
  ui_zd_jinengkuang: square(98, () => disc(50, 50, 45, ink, 0) + roundFrame(100, gold)),
  ui_zd_jinengxuan: glowing,
  ui_zd_shizhong: square(26, () => disc(50, 50, 43, snow, 11) + stroke('M50 26v24h18', ink, 10)),
  ui_zd_zhenwang: stamp('阵亡', vermilion, 60, 36),
  ...Object.fromEntries(pairs.map(({ name }, index) => [`ui_heji_mz${index + 1}`, joint(name)])),
  ...Object.fromEntries(cards.map(([name, color]) => [`ui_wjzm2_kuan_${name}2`, frame(color, false, 160, 220)])),
  'ui_guaji_jinbi*': kind(140, 130, (name, w, h) => coins(w, h, Number(name.at(-1)))),
  ui_guaji_xiang: kind(140, 130, (_, w, h) => moved(w * 0.14, h * 0.06, w * 0.0072, things.chest(vermilion))),
  ui_guaji_di: kind(140, 40, (_, w, h) => shade(w, h)),
  ui_yindao_shou: square(96, () => shape(hand, snow, 4)),
  ui_zd_lianzhan: kind(160, 40, (_, w, h) => plaque(w, h) + moved(6, 4, h / 120, marks.star(gold))),
};
