/*
 * Puts together the frames around a head, and the digits and padlock that go with them. Each frame
 * is a quality frame with one ornament turned into its four corners and, for some, a crest on top.
 * The two kinds of ornament use different origins: corner pieces are drawn around 0 0, because
 * atCorners moves and turns them, while crests are placed directly on the field of 108, around x
 * 54.
 */
import { qualityFrame } from '../frames';
import { disc, shape, stroke, tone } from '../ink';
import { colors, type Kind, kind, type Pictures, sign, words } from '../kinds';

const { amber, bronze, gold, jade, plum, river, rose, snow, stone, vermilion } = colors;

/** Something at each of the four corners, drawn for the upper left one around its own middle. */
const atCorners = (inner: string): string =>
  [
    [12, 12, 0],
    [96, 12, 90],
    [96, 96, 180],
    [12, 96, 270],
  ]
    .map(([x, y, turn]) => `<g transform="translate(${x} ${y}) rotate(${turn})">${inner}</g>`)
    .join('');

/**
 * The corners and then the crest are joined after the frame, so they lie over its border. Without
 * a crest nothing is added.
 */
const frame = (color: string, corners: string, crest = ''): Kind =>
  kind(108, 108, (_, w, h) => qualityFrame(w, h, color, true) + atCorners(corners) + crest);

const stud = (color: string) => disc(0, 0, 7, color, 2.5);
const leaf = (color: string) => shape('M-8 14C-12 0 0-12 14-8C10 2 2 10-8 14z', color, 2.5);
const blade = (color: string) => shape('M-10-10L16-4L4 0L0 4L-4 16z', color, 2.5);
/**
 * Plain text and not a function, since its colour does not vary.
 */
const cloud = stroke('M16-4C6-12-6-8-6 0S-12 8-4 16', gold, 5);
const gem = (color: string) => shape('M54-1l11 9-11 12-11-12z', color, 2.5) + stroke('M47 8h14', snow, 1.5);
/**
 * Its points reach up to y -4, above the upper edge of the field.
 */
const crown = shape('M36 14l-4-16 12 8L54-4l10 10 12-8-4 16z', gold, 2.5) + disc(54, 8, 3, vermilion, 1.5);
const flame = shape('M54-4c8 8 14 10 10 20H44c-4-8 6-10 10-20z', amber, 2.5);

export const pictures: Pictures = {
  ui_txk_1: frame(bronze, stud(tone(bronze, 0.3))),
  ui_txk_2: frame(rose, leaf(jade), disc(54, 7, 6, rose, 2.5)),
  ui_txk_3: frame(river, blade(tone(stone, 0.5)), gem(river)),
  ui_txk_4: frame(plum, cloud, gem(plum)),
  ui_txk_5: frame(amber, blade(amber), flame),
  ui_txk_6: frame(vermilion, stud(gold), crown),
  ui_txk_7: frame(jade, leaf(tone(jade, 0.25)) + stud(gold), crown),
  ...Object.fromEntries([...'0123456789'].map((digit) => [`ui_jsxq_${digit}`, words(digit, gold, 32)])),
  ui_txk_suo: sign('padlock', stone, 44),
};
