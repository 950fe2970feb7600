/*
 * Builds the pictures around star gazing as a table from picture name to Kind. Round slots share
 * one dark orb and differ in the mark on it, while rings, coloured orbs and beast orbs come from
 * loops over qualities, tiers and beasts, whose pairs are spread into the table. The loops build
 * the keys from list entries or positions, so changing a list also changes which names exist.
 */
import { marks, orb, roundFrame } from '../frames';
import { disc, moved, tone } from '../ink';
import {
  bright,
  colorOfQuality,
  colors,
  drawSign,
  icon,
  type Kind,
  kind,
  type Pictures,
  ring,
  type SignName,
  square,
  words,
} from '../kinds';

const { gold, ink, jade, plum, river, snow, stone, vermilion, amber } = colors;

const size = 110;
/** A slot for a star: a dark orb, and what lies on it. */
const slot = (sign = ''): Kind => kind(size, size, () => moved(5, 5, 1, orb(tone(river, -0.7), sign)));
/**
 * Shrinks a mark from a field of 100 to 46 and centres it, since 27 + 46 + 27 = 100.
 */
const small = (sign: string): string => moved(27, 27, 0.46, sign);

/** The tiers of gazing, each with its name in the pictures. */
const tiers = [
  ['lv', '绿星', jade],
  ['lan', '蓝星', river],
  ['zi', '紫星', plum],
  ['cheng', '橙星', amber],
  ['hong', '红星', vermilion],
] as const;

/** The sky at night: the same stars each time. */
const night = kind(684, 384, (_, w, h) => {
  // Wraps multiples of a prime into 0 to most - 1, which scatters the stars without a random
  // source.
  const at = (index: number, prime: number, most: number) => (index * prime) % most;
  const stars = Array.from({ length: 70 }, (_, index) => {
    // Star 8 gets x = 776 % 684 = 92, y = 488 % 384 = 104 and r = 0.8 + 1 / 2.5 = 1.2.
    const [x, y, r] = [at(index, 97, w), at(index, 61, h), 0.8 + at(index, 7, 5) / 2.5];
    return `<circle cx="${x}" cy="${y}" r="${r}" fill="${snow}" opacity="${0.25 + at(index, 5, 6) / 10}"/>`;
  });
  const glow = `<radialGradient id="sky" cx=".5" cy=".3" r=".9"><stop stop-color="${tone(river, -0.35)}"/><stop offset="1" stop-color="${ink}"/></radialGradient>`;
  return `${glow}<rect width="${w}" height="${h}" rx="8" fill="url(#sky)"/>${stars.join('')}`;
});

/**
 * The discs overlap, so the light grows inwards in steps: about .16 at the rim, .29 further in and
 * .41 in the middle.
 */
const light = square(128, () =>
  [48, 38, 28].map((r) => `<circle cx="50" cy="50" r="${r}" fill="${gold}" opacity=".16"/>`).join(''),
);

/**
 * The position sets the key: the dragon becomes ui_xinghun_1 and the turtle ui_xinghun_4, while 0
 * is a separate entry below.
 */
const beasts: readonly (readonly [SignName, string])[] = [
  ['dragon', jade],
  ['tiger-head', snow],
  ['eagle-emblem', vermilion],
  ['turtle', river],
];

/** Stars that generals wear, gazing, and the souls of stars. */
export const pictures: Pictures = {
  bb_jx_gx: icon('star-swirl', gold),
  ui_jx_yulan: icon('spyglass', river),
  ui_jx_xingkong: night,
  ui_jx_guang: light,
  ui_jx_kuangdi: slot(),
  ui_xinghun_0: square(110, () => orb(tone(stone, -0.3), drawSign('star-swirl', stone, bright))),
  ui_jx_yx_jiahao: slot(small(marks.plus(jade))),
  ui_jx_yx_suot: slot(small(marks.lock(tone(stone, -0.1)))),
  ui_jx_zhezhao: kind(size, size, () => `<g opacity=".6">${disc(55, 55, 50, ink, 0)}</g>`),
  ui_jx_quan: kind(118, 118, (_, w) => roundFrame(w, gold)),
  ...Object.fromEntries(
    [0, 1, 2, 3, 4, 5, 6].map((quality) => [`ui_jx_${quality}`, ring(colorOfQuality(quality), size)]),
  ),
  ...Object.fromEntries(
    tiers.flatMap(([letters, text, color]) => [
      [`ui_jx_${letters}`, square(100, () => orb(color, drawSign('polar-star', color, bright)))],
      [`ui_jx_${letters}xing`, words(text, tone(color, 0.35), 30)],
    ]),
  ),
  ...Object.fromEntries(
    beasts.map(([sign, color], index) => [
      `ui_xinghun_${index + 1}`,
      square(110, () => orb(color, drawSign(sign, color, bright))),
    ]),
  ),
};
