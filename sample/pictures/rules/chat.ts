/*
 * Builds the faces, speech bubbles and small signs of the chat. Faces are put together from SVG
 * fragments made once at load: a head first, then eyes, a mouth and extras, each covering what
 * came before. All fragments share one field of 100 units with the eyes around 33 and 67, so they
 * combine freely without being moved. The place of a face in the list decides the letter in its
 * picture name.
 */
import { manHead, womanHead } from '../common';
import { panel as ground } from '../frames';
import { disc, oval, shape, stroke } from '../ink';
import { colors, kind, type Pictures, square, strip, tone } from '../kinds';

const { amber, gold, ink, jade, river, rose, snow, vermilion, walnut } = colors;

/**
 * The head must come first in a face, as its filled disc would cover anything before it.
 */
const head = (color: string = gold) => disc(50, 50, 44, color, 5) + oval(38, 30, 16, 9, snow, 0.35);
const eye = (x: number) => disc(x, 42, 5.5, ink, 0);
const open = eye(33) + eye(67);
/**
 * The y axis points down, so the negative control point bends these eyes upwards; the shut ones
 * below bend the other way.
 */
const arcs = stroke('M23 44q10-14 20 0M57 44q10-14 20 0', ink, 5);
const shut = stroke('M23 42q10 9 20 0M57 42q10 9 20 0', ink, 5);
/**
 * The whites come before the pupils, which they would hide otherwise.
 */
const wide = disc(33, 42, 10, snow, 3) + disc(67, 42, 10, snow, 3) + disc(33, 42, 4, ink, 0) + disc(67, 42, 4, ink, 0);
/**
 * Brings its own open eyes, as worried does, so a face with either adds no others.
 */
const angry = `${open}${stroke('M20 26l20 9M80 26l-20 9', ink, 5)}`;
const worried = `${open}${stroke('M20 33l18-8M80 33l-18-8', ink, 4)}`;
const smile = stroke('M28 60q22 22 44 0', ink, 5);
const laugh = shape('M26 57h48q-4 27-24 27T26 57z', vermilion, 4);
const sad = stroke('M31 74q19-18 38 0', ink, 5);
const flat = stroke('M34 68h32', ink, 5);
const gasp = disc(50, 69, 10, vermilion, 4);
const cheeks = oval(22, 60, 9, 6, rose, 0.8) + oval(78, 60, 9, 6, rose, 0.8);
/**
 * Hangs from y 50, just below the line of the eyes.
 */
const tear = (x: number) => shape(`M${x} 50q12 20 0 25q-12-5 0-25z`, river, 2);
/**
 * Takes the place of an eye, with x as its middle.
 */
const heart = (x: number) => shape(`M${x} 52c-22-16-10-27 0-16c10-11 22 0 0 16z`, vermilion, 2);

/** From the first letter to the last. */
const faces = [
  head() + open + smile,
  head() + arcs + laugh,
  head() + heart(33) + heart(67) + smile,
  head() + arcs + smile + cheeks,
  head() + eye(33) + stroke('M57 43h20', ink, 5) + smile,
  head() + open + smile + shape('M42 70h20v10q-10 12-20 0z', rose, 3),
  head() + shut + flat + cheeks,
  head() + worried + sad,
  head() + shut + sad + tear(28) + tear(72),
  head(amber) + angry + sad,
  head(vermilion) + angry + shape('M32 62h36v14H32z', snow, 3) + stroke('M44 62v14M56 62v14', ink, 2),
  head() + wide + gasp,
  head() + open + flat + shape('M84 18q14 20 0 26q-14-6 0-26z', river, 2),
  head() + stroke('M24 36l16 12M40 36L24 48M60 36l16 12M76 36L60 48', ink, 5) + gasp,
  head() + shape('M14 34h72l-6 18q-16 6-26-8h-8q-10 14-26 8z', ink, 0) + smile,
  head() + shut + disc(50, 68, 7, vermilion, 3) + stroke('M72 10h14L72 24h14', snow, 4),
  head(jade) + worried + stroke('M30 70q7-9 13 0t14 0 13 0', ink, 5),
  head() + open + stroke('M36 68q14 8 28-4', ink, 5) + stroke('M58 26q10-8 20 0', ink, 4),
  head() + arcs + smile + shape('M26 20l10-16 14 12L64 4l10 16-24 6z', amber, 3),
];

/** What is said, on a ground that light text and the colours of qualities stand on. */
const bubble = (color: string) => kind(200, 60, (_, w, h) => ground(w, h, color));

/**
 * Code 97 is the letter a, so the first face is ui_fca and the nineteenth, at index 18, is ui_fcs.
 * A face inserted in the middle would shift the letters of all after it; new ones belong at the
 * end, and only 26 fit the alphabet.
 */
export const pictures: Pictures = {
  ui_zjm_ntxz: manHead,
  ui_zjm_zntx: womanHead,
  ...Object.fromEntries(
    faces.map((drawn, index) => [`ui_fc${String.fromCharCode(97 + index)}`, square(48, () => drawn)]),
  ),
  ui_lt_biaoqing: square(60, () => faces[0]!),
  ui_lt_qipao_di: bubble(tone(walnut, -0.25)),
  ui_lt_qipaoziji_di: bubble(tone(jade, -0.62)),
  ui_lt_gonggao: strip(ink, 600, 44),
  ui_lt_zaixian: square(14, () => disc(50, 50, 42, jade, 8)),
};
