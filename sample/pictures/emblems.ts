/*
 * Draws emblems as SVG markup in a box of 100 by 100 units. A drawing is a function that takes the
 * main colour, and in a few cases a letter, and joins its pieces with +; the later piece covers
 * the earlier, so the order of the terms runs from back to front. Lines with an outline are drawn
 * twice, first wide in ink and then narrower in colour. flower is the shared ground of medal and
 * placeMark, and the table at the end gathers the drawings under their names.
 */
import { box, colors, disc, glyph, moved, oval, shape, stroke, tone } from './ink';
import type { Thing } from './things';

const { bronze, gold, ink, jade, parchment, river, skin, snow, stone, straw, vermilion, wood } = colors;

/** The small golden crown of those in office, held by a long pin. */
const crown: Thing = (color) =>
  stroke('M6 62h88', ink, 11) +
  stroke('M6 62h88', tone(gold, 0.45), 5) +
  disc(94, 62, 5, vermilion, 2.5) +
  shape(
    'M26 80C24 56 10 48 12 26c12 0 20 6 24 16 0-16 6-26 14-36 8 10 14 20 14 36 4-10 12-16 24-16 2 22-12 30-14 54z',
    gold,
  ) +
  stroke(
    'M50 20c-6 10-8 20-8 30M50 20c6 10 8 20 8 30M22 36c8 6 12 14 12 26M78 36c-8 6-12 14-12 26',
    tone(gold, -0.4),
    3,
  ) +
  disc(50, 56, 9, color) +
  disc(47, 53, 2.5, snow, 0) +
  box(20, 76, 60, 14, 4, color) +
  stroke('M30 83h40', tone(gold, 0.4), 3);

/** A flower of eight petals, as mirrors of bronze have it. */
export function flower(color: string): string {
  // The ring is drawn twice, all ink petals before all coloured ones. Neighbouring centres lie
  // about 21 apart, so petals overlap, and with ink and colour taken petal by petal each new ink
  // disc would cut into the one before it.
  const petals = (r: number, fill: string) =>
    [0, 1, 2, 3, 4, 5, 6, 7].map((at) => {
      const turn = (at * Math.PI) / 4;
      // No outline of its own, as the ink ring supplies it; with radius 18 the flower reaches from
      // 4 to 96.
      return disc(50 + 28 * Math.cos(turn), 50 + 28 * Math.sin(turn), r, fill, 0);
    });
  // Radii of 18 and 14 leave an ink rim of 4. The disc of 36 closes the gaps in the middle, and
  // the petals stand out 6 beyond it, to 42. The disc of 29 is the darker ground for a number or
  // the core of a medal.
  return [
    ...petals(18, ink),
    ...petals(14, color),
    disc(50, 50, 36, color, 0),
    disc(50, 50, 29, tone(color, -0.3), 0),
  ].join('');
}

/** A mark of honour, worn at the belt. */
const medal: Thing = (color) =>
  shape('M44 70h12l6 28H38z', vermilion) +
  stroke('M46 82v14M54 82v14', tone(vermilion, -0.4), 2.5) +
  moved(8, 0, 0.84, flower(color) + disc(50, 50, 13, tone(color, 0.45)) + disc(50, 50, 4, ink, 0));

/**
 * Ordered by place: place 1 reads entry 0 and place 3 entry 2, so placeMark takes 1 to 3 only. It
 * enlarges the flower by 1.08 and shifts it by -4, which keeps the middle at 50 and widens the
 * reach to nearly the whole box.
 */
const metals = [gold, tone(stone, 0.35), bronze];

/** The first, second or third place. */
export const placeMark = (place: number): string =>
  moved(-4, -4, 1.08, flower(metals[place - 1]!) + glyph(`${place}`, 50, 67, 48, snow, 7));

/** A tripod, the prize of those who rule. */
const tripod: Thing = (color) =>
  box(18, 8, 20, 26, 5, color) +
  box(25, 15, 6, 14, 2, ink, 0) +
  box(62, 8, 20, 26, 5, color) +
  box(69, 15, 6, 14, 2, ink, 0) +
  shape('M22 62l-4 32h13l6-26zM78 62l4 32H69l-6-26zM43 70h14l-2 24H45z', tone(color, -0.3)) +
  shape('M10 30h80l-6 14c0 22-12 32-34 32S16 66 16 44z', color) +
  stroke('M18 44h64', gold, 4) +
  stroke('M36 62c-8 0-8-10 0-10 6 0 6 6 2 6M64 62c8 0 8-10 0-10-6 0-6 6-2 6', tone(color, 0.55), 3.5) +
  stroke('M16 35h60', tone(color, 0.5), 3);

/** The list of the best, for all to see. */
const honours: Thing = (color) =>
  stroke('M34 12L50 2l16 10', ink, 4) +
  shape('M18 16h64v66H18z', tone(gold, 0.25)) +
  shape('M18 16h8v66h-8zM74 16h8v66h-8z', color, 2) +
  glyph('榜', 50, 65, 44, vermilion, 0) +
  box(10, 10, 80, 12, 6, wood) +
  box(10, 78, 80, 12, 6, wood);

/**
 * Head and shoulders in units of their own, with a robe 50 wide, placed by x and y and scaled by
 * size. The comrades at the sides come out 47.5 wide; the one in the middle is 64 wide and drawn
 * last, so he stands in front. The knot of hair comes first, behind robe and face, while the other
 * hair follows the face to cover its forehead.
 */
const bust = (x: number, y: number, size: number, robe: string): string =>
  moved(
    x,
    y,
    size,
    disc(25, 3, 5, ink, 0) +
      shape('M0 62c0-20 10-26 25-26s25 6 25 26z', robe) +
      shape('M18 38h14l-7 12z', snow, 2) +
      disc(25, 24, 14, skin) +
      shape('M10 24C8 8 18 6 25 6s17 2 15 18c-4-8-8-10-15-10s-11 2-15 10z', ink, 0) +
      disc(20, 26, 1.8, ink, 0) +
      disc(30, 26, 1.8, ink, 0),
  );

/** Three who stand together. */
const comrades: Thing = (color) =>
  bust(2, 16, 0.95, tone(color, -0.2)) + bust(51, 16, 0.95, tone(color, -0.2)) + bust(18, 18, 1.28, tone(color, 0.15));

/** Brush and ink. */
const brush: Thing = (color) =>
  shape('M8 78h56l6 14H2z', tone(ink, 0.25)) +
  oval(35, 82, 20, 3.5, ink) +
  stroke('M90 8L56 50', ink, 13) +
  stroke('M90 8L56 50', straw, 7) +
  stroke('M60 45l-7 9', ink, 15) +
  stroke('M60 45l-7 9', color, 9) +
  shape('M46 48l14 12c-4 10-16 16-26 18 0-12 4-22 12-30z', snow) +
  shape('M40 60l11 9c-6 5-12 8-17 9 0-7 2-13 6-18z', ink, 0);

/** The towers over the gate of a city. */
const citadel: Thing = (color) =>
  stroke('M50 2v10', ink, 4) +
  shape('M51 3l14 4-14 5z', vermilion, 2) +
  shape('M36 26h28v12H36zM28 46h44v12H28z', parchment) +
  stroke('M44 46v12M56 46v12', vermilion, 4) +
  shape('M24 28c8 0 12-8 15-16h22c3 8 7 16 15 16l-3 5H27z', color) +
  shape('M12 48c10 0 15-8 18-14h40c3 6 8 14 18 14l-4 6H16z', color) +
  shape('M6 94V56h10v8h10v-8h10v8h28v-8h10v8h10v-8h10v38z', stone) +
  shape('M38 94V82c0-14 24-14 24 0v12z', ink, 0) +
  stroke('M14 74h14M72 74h14M18 84h12M70 84h12', tone(stone, -0.35), 3);

/** A dragon's head with horns, mane and whiskers. */
const dragon: Thing = (color) =>
  stroke('M56 32c2-14 10-22 26-26M68 16l-4-10', ink, 10) +
  stroke('M56 32c2-14 10-22 26-26M68 16l-4-10', gold, 5) +
  shape('M58 26l28 0-8 10 18 8-14 8 14 14-18 2 8 18-20-6-8 14-20-20z', vermilion) +
  shape(
    'M74 44c4 20-6 34-24 38-8 2-14 0-18-4l6-8-22 0c-6-2-8-8-6-12l8-4-10-6c0-10 8-16 18-14 6-10 14-14 24-14 14 0 22 10 24 24z',
    color,
  ) +
  shape('M18 68l4-8 4 8zM30 68l4-8 4 8z', snow, 1.5) +
  stroke('M14 58c12 4 24 2 36-4', ink, 3.5) +
  disc(48, 40, 7, snow) +
  disc(46, 41, 3, ink, 0) +
  stroke('M36 32c6-4 14-4 20 0', gold, 5) +
  disc(17, 44, 2.5, ink, 0) +
  stroke('M10 46C2 40 2 28 10 22M18 74c-8 4-10 12-4 18', ink, 7) +
  stroke('M10 46C2 40 2 28 10 22M18 74c-8 4-10 12-4 18', gold, 3.5) +
  stroke('M58 58c4 2 8 0 10-4M54 70c4 2 8 0 10-4', tone(color, -0.4), 3);

/** A letter, with the strip that names its reader. */
const envelope: Thing = (color, letter = '信') =>
  `<g transform="rotate(8 50 50)">${
    box(22, 6, 56, 88, 4, parchment) +
    box(36, 6, 28, 88, 0, color, 2.5) +
    glyph(letter, 50, 44, 25, snow, 4) +
    disc(50, 72, 8, gold, 2.5)
  }</g>`;

/** Money as a gift. */
const redPacket: Thing = (color) =>
  box(20, 6, 60, 88, 6, color) +
  shape('M20 12c0-4 2-6 6-6h48c4 0 6 2 6 6v18c-18 16-42 16-60 0z', tone(color, -0.3)) +
  disc(50, 42, 15, gold) +
  box(45, 37, 10, 10, 1, tone(gold, -0.6), 0) +
  stroke('M30 82h40', gold, 4);

/**
 * A shield with a fanged face. The gold plate is 72 wide and the coloured one above it 56, which
 * leaves a rim of 8 at the sides. The mouth comes before the fangs, which would otherwise vanish
 * under it.
 */
const shield: Thing = (color) =>
  shape('M26 6h48l12 16-4 34 4 24-18 14H32L14 80l4-24-4-34z', gold) +
  shape('M30 14h40l8 11-4 31 4 20-14 10H36L22 76l4-20-4-31z', color) +
  stroke('M30 34l14 7M70 34l-14 7', ink, 6) +
  disc(37, 46, 6, snow, 2.5) +
  disc(63, 46, 6, snow, 2.5) +
  disc(38, 47, 2.5, ink, 0) +
  disc(62, 47, 2.5, ink, 0) +
  shape('M44 52h12l4 8H40z', gold, 2.5) +
  shape('M32 66h36v6c-6 8-30 8-36 0z', ink, 0) +
  shape('M35 66h8l-4 9zM57 66h8l-4 9z', snow, 0);

/** A book of bamboo slips. */
const slips: Thing = (color) =>
  [0, 1, 2, 3, 4, 5].map((at) => box(6 + at * 11, 16, 11, 68, 2, at % 2 ? straw : tone(straw, 0.3), 2.5)).join('') +
  stroke('M11 42v16M22 42v10M33 42v18M44 42v12M55 42v16', ink, 2.5) +
  stroke('M6 32h68M6 70h68', color, 5) +
  box(70, 10, 22, 80, 9, tone(straw, -0.1)) +
  stroke('M78 14v72M85 14v72', tone(straw, -0.4), 2) +
  stroke('M71 32h20M71 70h20', color, 6);

/** A page of the almanac. */
const calendar: Thing = (color, letter = '日') =>
  box(16, 12, 68, 80, 4, tone(parchment, -0.15)) +
  box(16, 12, 68, 74, 4, parchment) +
  shape('M16 30V16c0-3 1-4 4-4h60c3 0 4 1 4 4v14z', color) +
  stroke('M30 6v12M50 6v12M70 6v12', ink, 7) +
  stroke('M30 6v12M50 6v12M70 6v12', gold, 3.5) +
  glyph(letter, 50, 74, 42, tone(color, -0.3));

/**
 * Laid level, the board runs from -6 to 104, longer than the box is wide; turned by -38 degrees
 * about the middle it lies along the diagonal. Strings and pegs sit in the same group, so their
 * coordinates are those of the level board.
 */
const zither: Thing = (color) =>
  `<g transform="rotate(-38 50 50)">${
    shape('M-6 38c20-6 36 2 52-2s40-4 58 2v26c-18 4-40 6-58 2s-32 4-52-2z', color) +
    stroke('M0 45h98M0 51h98M0 57h98', parchment, 2) +
    stroke('M14 36v30M90 36v29', ink, 4) +
    [28, 42, 56, 70].map((x) => disc(x, 40, 2, gold, 0)).join('')
  }</g>`;

/**
 * A ship under sail: the sail hides much of the mast, the hull covers its foot below 68, and the
 * waves run last along the keel.
 */
const junk: Thing = (color) =>
  stroke('M48 6v66', ink, 6) +
  shape('M24 12c18-4 34-2 46 4 6 14 6 30 2 44-16-4-32-4-50 0 6-16 6-32 2-48z', parchment) +
  stroke('M27 24c16-3 32-2 45 3M28 36c16-3 32-2 46 2M26 48c16-3 32-3 47 1', bronze, 3) +
  shape('M6 62l12 6h60l16-12c0 16-8 28-18 32H26C14 84 8 74 6 62z', color) +
  stroke('M20 76h58', gold, 3.5) +
  stroke('M2 92c10-6 18 4 28 0s18 4 28 0 18 4 38-1', river, 5);

/** What is carried under guard. */
const cart: Thing = (color, letter = '镖') =>
  stroke('M22 4v50', ink, 6) +
  shape('M24 6h38l-8 13 8 13H24z', vermilion) +
  glyph(letter, 38, 26, 18, gold, 2) +
  box(16, 40, 62, 24, 3, color) +
  stroke('M34 40v24M58 40v24', gold, 4) +
  stroke('M10 66h86', ink, 9) +
  stroke('M10 66h86', bronze, 5) +
  disc(46, 76, 18, wood) +
  disc(46, 76, 12, straw, 2) +
  stroke('M46 64v24M34 76h24M38 68l16 16M54 68L38 84', wood, 3) +
  disc(46, 76, 4, gold, 2);

/** Stones on their board. */
const goBoard: Thing = (color) =>
  shape('M10 16h80v64H10z', tone(straw, -0.1)) +
  shape('M10 80h80v12H10z', color) +
  stroke('M26 16v64M42 16v64M58 16v64M74 16v64M10 32h80M10 48h80M10 64h80', tone(straw, -0.55), 2) +
  disc(42, 48, 9, ink, 0) +
  disc(58, 32, 9, ink, 0) +
  disc(26, 64, 9, ink, 0) +
  disc(58, 48, 9, snow, 2.5) +
  disc(42, 32, 9, snow, 2.5) +
  disc(74, 64, 9, snow, 2.5);

/**
 * The letter on the sign is 店 unless another is given. The roof comes after wall and posts and
 * covers their tops down to 52; the sign comes after the roof, as it overlaps the eaves from 40.
 */
const shop: Thing = (color, letter = '店') =>
  box(16, 44, 68, 48, 0, parchment) +
  box(24, 68, 52, 24, 0, wood) +
  stroke('M24 78h52', gold, 3) +
  stroke('M16 44v48M84 44v48', vermilion, 6) +
  shape('M2 44c12-2 18-14 22-26h52c4 12 10 24 22 26l-6 8H8z', color) +
  stroke('M26 18h48', gold, 6) +
  stroke('M34 26l-6 18M50 26v18M66 26l6 18', tone(color, -0.35), 3) +
  box(36, 40, 28, 27, 3, vermilion) +
  glyph(letter, 50, 61, 22, snow, 2);

/** The mask of a demon. */
const beast: Thing = (color) => {
  // Left side only; both adds the right. The roots reach into the area of the face, which hides
  // them.
  const horn =
    shape('M30 34C12 30 4 18 10 2c6 12 16 16 30 18z', gold) + shape('M22 50l-14-4 8 14-8 6 16 6z', tone(color, -0.3));
  // The left half of the features. The mouth ends at exactly 50, so that its mirror image meets it
  // at the axis.
  const half =
    shape('M24 40l22 10c-2 8-18 8-22-10z', tone(gold, 0.4)) +
    disc(38, 49, 3, ink, 0) +
    stroke('M22 36l22 8', ink, 6) +
    shape('M30 68h20v14c-10 0-18-4-20-14z', ink, 0) +
    shape('M32 68h8l-3 14z', snow, 1.5);
  // The matrix turns x into 100 - x and leaves y alone, so a pupil at 38 gets its twin at 62.
  const both = (part: string) => `${part}<g transform="matrix(-1 0 0 1 100 0)">${part}</g>`;
  const face = shape('M50 18c20 0 32 12 32 32 0 22-14 38-32 44-18-6-32-22-32-44 0-20 12-32 32-32z', color);
  // Horns lie behind the face, the features on it. The nose is symmetrical by itself, from 38 to
  // 62, and is drawn once.
  return both(horn) + face + both(half) + shape('M42 56h16l4 8H38z', tone(color, 0.3), 2.5);
};

/** The bowl that never empties. */
const treasureBowl: Thing = (color) =>
  disc(23, 37, 14, gold) +
  box(18, 32, 10, 10, 1, tone(gold, -0.6), 0) +
  disc(77, 37, 14, gold) +
  box(72, 32, 10, 10, 1, tone(gold, -0.6), 0) +
  shape('M28 26c8 4 14 2 16 0 4 4 12 4 16 0 4 2 8 4 16 0-2 18-10 26-24 26S30 44 28 26z', tone(gold, 0.2)) +
  shape('M42 26c0-10 4-12 10-12s10 2 10 12c-4 6-16 6-20 0z', tone(gold, 0.5)) +
  shape('M6 48h88l-6 10c-2 18-12 28-24 32H36C24 86 14 76 12 58z', color) +
  stroke('M12 58h76', gold, 4) +
  disc(50, 72, 8, jade, 2.5);

/** A tree with fruits of that colour: peaches, or coins. */
const fruitTree: Thing = (color) => {
  const fruits = [
    [30, 30],
    [50, 18],
    [70, 32],
    [22, 50],
    [42, 44],
    [60, 50],
    [78, 52],
    [48, 64],
  ] as const;
  // The leaves cover the top of the trunk, and the fruits come last, each with a dark dot in it.
  return (
    shape('M42 58l-4 36h24l-4-36z', wood) +
    shape(
      'M50 4c14 0 20 8 24 16 14 2 20 14 18 24 4 14-6 26-20 26-8 8-36 8-44 0C14 70 4 58 8 44 6 34 12 22 26 20 30 12 36 4 50 4z',
      jade,
    ) +
    stroke('M20 46c2-8 6-12 12-14M58 14c6 2 10 6 12 10', tone(jade, 0.4), 4) +
    fruits.map(([x, y]) => disc(x, y, 7, color, 2.5) + disc(x, y, 2, tone(color, -0.5), 0)).join('')
  );
};

/** Where grain is kept, under straw. */
const granary: Thing = (color) =>
  shape('M16 44h68v42c-10 8-58 8-68 0z', tone(straw, -0.1)) +
  stroke('M16 58c12 6 56 6 68 0M16 72c12 6 56 6 68 0', bronze, 4) +
  shape('M40 62h20v28H40z', wood) +
  shape('M50 8l44 36c-16 10-72 10-88 0z', color) +
  stroke('M50 12L30 44M50 12v36M50 12l20 32', tone(color, -0.35), 3) +
  disc(50, 9, 5, vermilion, 2.5);

/** Good luck, as it hangs on doors. */
const fortune: Thing = (color) =>
  shape('M50 4l46 46-46 46L4 50z', color) +
  stroke('M50 14l36 36-36 36-36-36z', gold, 3) +
  glyph('福', 50, 65, 42, tone(gold, 0.3), 4);

/** The helmet of a famous general, with long feathers. */
const plumes: Thing = (color) =>
  stroke('M42 30C34 10 22 4 4 10M58 30C66 10 78 4 96 10', ink, 10) +
  stroke('M42 30C34 10 22 4 4 10M58 30C66 10 78 4 96 10', vermilion, 5.5) +
  shape('M20 64c0-30 12-40 30-40s30 10 30 40v20l-14 10V66H34v28l-14-10z', color) +
  shape('M16 56h68v12H16z', gold) +
  shape('M32 56l6-18 12 8 12-8 6 18z', tone(gold, 0.25)) +
  disc(50, 56, 6, vermilion, 2.5);

/**
 * Has to stand below the drawings, since a const cannot be read before its declaration has run.
 * The type is left to inference, so the keys stay known to the compiler and a misspelled name
 * fails to compile. placeMark, which takes a number instead of a colour, stays outside.
 */
export const emblems = {
  fruitTree,
  granary,
  fortune,
  plumes,
  crown,
  medal,
  tripod,
  honours,
  comrades,
  brush,
  citadel,
  dragon,
  envelope,
  redPacket,
  shield,
  slips,
  calendar,
  zither,
  junk,
  cart,
  goBoard,
  shop,
  beast,
  treasureBowl,
};
