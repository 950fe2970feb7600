/*
 * Pairs patterns of picture names with a default size and a function that draws the picture as SVG
 * markup. Such a function is handed the name and the size, so a single rule can serve a family:
 * the digit at the end of a name picks a combination or a heap of coins, and a colour word in it
 * picks the frame of a card. The small lists of bouts and jobs are spread into battleRules as one
 * rule for each entry. Nothing is drawn while the table is built.
 */
import { marks, medallion, plaque, qualityFrame, roundFrame, shade, stamp } from './frames';
import { box, colors, disc, glyph, moved, shape, stroke, tone } from './ink';
import type { Kind } from './kinds';
import { banner } from './results';
import { things } from './things';

const { amber, gold, ink, jade, plum, river, snow, stone, vermilion } = colors;

const kind = (width: number, height: number, draw: Kind['draw']): Kind => ({ width, height, draw });
/**
 * The draw function gets the width alone, so a round picture asked for with unequal sides is drawn
 * by its width.
 */
const round = (size: number, draw: (size: number) => string): Kind => kind(size, size, (_, w) => draw(w));
const headline = (word: string, cloth: string, width = 645, height = 200): Kind =>
  kind(width, height, (_, w, h) => banner(w, h, word, { cloth, letters: '#ffe28a', rays: gold }));

/** Colours of what a skill's name speaks of. */
const elements: readonly [RegExp, string][] = [
  [/火|炎/, vermilion],
  [/雷|电/, plum],
  [/冰|水|霜/, river],
  [/风|木|兑|巽/, jade],
];

/** The name of a skill, written with a broad brush. */
export function calligraphy(w: number, h: number, word: string): string {
  // The first pattern that matches wins: 风火 turns vermilion, since 火 stands above 风 in elements.
  // Without a match it is amber.
  const color = elements.find(([pattern]) => pattern.test(word))?.[1] ?? amber;
  const [top, bottom] = [h * 0.24, h * 0.8];
  // A larger inset pulls the tips of the same outline inwards, so the three calls below nest and
  // each leaves a rim of the one before.
  const strokeAt = (inset: number, fill: string, alpha: number) =>
    `<path d="M${inset} ${h * 0.56}C${w * 0.18} ${top + inset * 0.4} ${w * 0.5} ${h * 0.42} ${w - inset} ${top + inset * 0.3}L${w - inset * 2.4} ${h * 0.5}L${w - inset * 1.2} ${h * 0.58}C${w * 0.72} ${bottom} ${w * 0.3} ${h * 0.7} ${inset * 1.6} ${bottom - inset * 0.2}L${inset * 2.6} ${h * 0.66}z" fill="${fill}" opacity="${alpha}"/>`;
  // In 300 by 202, four letters get min(101, 55.5) = 55.5 and two get 101. An empty word divides
  // by zero, but the minimum with Infinity is still h * 0.5 and no letter follows.
  const size = Math.min(h * 0.5, (w * 0.74) / word.length);
  const letters = [...word].map((letter, index) => {
    const x = w / 2 + (index - (word.length - 1) / 2) * size * 1.06;
    return glyph(letter, x, h * 0.52 + size * 0.36 - (index % 2) * 6, size, snow, size * 0.16);
  });
  return strokeAt(4, ink, 0.85) + strokeAt(16, color, 0.9) + strokeAt(34, tone(color, 0.3), 0.5) + letters.join('');
}

/**
 * The key is the last character of the picture's name; other digits fall back to 合击.
 */
const combinations: Record<string, string> = { 1: '桃园结义', 2: '卧龙出山' };
/**
 * The endings go into patterns closed by $, so j does not also catch names in ji.
 */
const jobs: readonly [string, string, string][] = [
  ['li', '力', vermilion],
  ['ji', '技', river],
  ['su', '速', jade],
  ['j', '精', amber],
];
const bouts: readonly [string, string][] = [
  ['sz', '首战'],
  ['zz', '次战'],
  ['mz', '末战'],
];

function lineup(w: number, name: string): string {
  // A name in _3jia1ge gives 阵3+1, one in _3ge gives 阵3. Without such an ending size stays '0',
  // which means the stone banner and 布阵.
  const [, size = '0', more = ''] = /_(\d)(?:jia(\d))?ge$/.exec(name) ?? [];
  const isOn = size !== '0';
  return (
    moved(0, 0, w / 100, medallion(things.banner(isOn ? vermilion : stone))) +
    box(w * 0.18, w * 0.68, w * 0.64, w * 0.28, 8, ink, 0) +
    glyph(isOn ? `阵${size}${more && `+${more}`}` : '布阵', w / 2, w * 0.89, w * 0.22, isOn ? '#ffe28a' : snow)
  );
}

const coin = (x: number, y: number, r: number): string =>
  disc(x, y, r, gold, 2.5) +
  `<rect x="${x - r * 0.3}" y="${y - r * 0.3}" width="${r * 0.6}" height="${r * 0.6}" fill="${ink}"/>`;

/** Coins about the foot of the box: the higher the pile, the further it reaches. */
function coins(w: number, h: number, level: number): string {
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
  // level runs from 1 to 3 and picks a single set, without those below it. At 140 by 130 the first
  // coin of level 1 lies at 39.2, 110.5 with a radius of 12.6.
  return rows[level - 1]!.map(([x, y]) => coin(w * x, h * (y - 0.05), w * 0.09)).join('');
}

const hand =
  'M30 8c6-4 12 0 13 6l3 26 4-2c4-2 8 0 9 4 4-3 9-1 10 3 5-2 9 1 10 5l4 18c2 10-4 22-14 24l-14 3c-8 1-15-2-20-9L14 62c-4-6 3-13 9-8l9 8-8-46c-1-4 2-7 6-8z';

/** Pictures of the battle screen. */
export const battleRules: readonly (readonly [RegExp, Kind])[] = [
  [/^ui_zd_bosslaixi$/, headline('首领来袭', vermilion)],
  [/^ui_zd_hudunposui$/, headline('护盾破碎', river)],
  ...bouts.map(
    ([end, word]) => [new RegExp(`^ui_zd_bq_${end}$`), headline(word, tone(amber, -0.2), 308, 130)] as const,
  ),
  ...jobs.map(
    ([end, word, color]) =>
      [
        new RegExp(`^ui_tyzy_sxicon_${end}$`),
        round(
          40,
          (size) =>
            disc(size / 2, size / 2, size / 2 - 2, color, 3) + glyph(word, size / 2, size * 0.7, size * 0.54, snow),
        ),
      ] as const,
  ),
  [/^ui_wjzrxk_t/, kind(84, 84, (name, w) => lineup(w, name))],
  [/^ui_zd_touxiangquan$/, round(94, (size) => roundFrame(size, gold))],
  [/^ui_zd_jinengkuang$/, round(98, (size) => disc(size / 2, size / 2, size / 2 - 5, ink, 0) + roundFrame(size, gold))],
  [
    /^ui_zd_jinengxuan$/,
    round(76, (size) =>
      [0, 3, 6]
        .map(
          (inset) =>
            `<rect x="${2 + inset}" y="${2 + inset}" width="${size - 4 - 2 * inset}" height="${size - 4 - 2 * inset}" rx="10" fill="none" stroke="#ffe28a" stroke-width="3" opacity="${1 - inset * 0.13}"/>`,
        )
        .join(''),
    ),
  ],
  [
    /^ui_zd_shizhong$/,
    round(
      26,
      (size) =>
        disc(size / 2, size / 2, size / 2 - 2, snow, 3) +
        stroke(`M${size / 2} ${size * 0.26}V${size / 2}H${size * 0.68}`, ink, 2.5),
    ),
  ],
  [/^ui_zd_zhenwang$/, kind(60, 36, (_, w, h) => stamp(w, h, '阵亡', vermilion))],
  [/^ui_heji_mz\d$/, kind(300, 202, (name, w, h) => calligraphy(w, h, combinations[name.at(-1)!] ?? '合击'))],
  [/^ui_wjzm2_kuan_.*2$/, kind(160, 220, (name, w, h) => qualityFrame(w, h, cardColor(name), false))],
  [/^ui_guaji_jinbi\d$/, kind(140, 130, (name, w, h) => coins(w, h, Number(name.at(-1))))],
  [/^ui_guaji_xiang$/, kind(140, 130, (_, w, h) => moved(w * 0.14, h * 0.06, w * 0.0072, things.chest(vermilion)))],
  [/^ui_guaji_di$/, kind(140, 40, (_, w, h) => shade(w, h))],
  [/^ui_yindao_shou$/, round(96, (size) => moved(0, 0, size / 100, shape(hand, snow, 4)))],
  [/^ui_zd_lianzhan$/, kind(160, 40, (_, w, h) => plaque(w, h) + moved(6, 4, h / 120, marks.star(gold)))],
];

function cardColor(name: string): string {
  const colorsByName: readonly [RegExp, string][] = [
    [/lvse/, jade],
    [/lanse/, river],
    [/zise/, plum],
    [/chengse/, amber],
    [/hongse/, vermilion],
  ];
  // A name with none of these colour words gets rose.
  return colorsByName.find(([pattern]) => pattern.test(name))?.[1] ?? colors.rose;
}
