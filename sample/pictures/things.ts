/*
 * Draws objects as strings of SVG parts joined in painting order, so a later part covers an
 * earlier one. The given colour goes to the parts that tell kinds apart, while metal, wood, paper
 * and cords mostly keep fixed inks. Lighter and darker shades come from tone with a positive or
 * negative amount. Lines get their outline from a wider ink stroke beneath. The functions are
 * gathered with the emblems in one table, whose keys form the type of valid names.
 */
import { emblems } from './emblems';
import { box, colors, disc, glyph, oval, shape, stroke, tone } from './ink';

/** A thing in a field of 100 x 100, in the colour that marks its kind; some bear a character. */
export type Thing = (color: string, letter?: string) => string;

const { bronze, gold, ink, parchment, snow, straw, wood } = colors;

/**
 * Only the guard takes the colour; blade, grip and pommel look the same on every sword.
 */
const sword: Thing = (color) =>
  shape('M78 12l10-2-2 10-42 46-10-10z', tone('#9fb0b5', 0.3)) +
  stroke('M80 17L40 59', '#6d7d82', 2) +
  shape('M26 50l24 24-6 6-24-24z', color) +
  shape('M32 67l-14 15-8 2 2-10 14-14z', wood) +
  disc(13, 87, 6, gold);

/**
 * The shaft is stroked twice, 10 wide in ink and 5 in bronze, which leaves an outline of 2.5 on
 * each side. The coloured tassel comes last to hide the joint with the head.
 */
const spear: Thing = (color) =>
  stroke('M18 86L66 36', ink, 10) +
  stroke('M18 86L66 36', bronze, 5) +
  shape('M60 42l6-24 24-10-8 26-20 10z', tone('#9fb0b5', 0.3)) +
  shape('M56 38c4 8 10 10 12 12-8 4-12 12-10 20-8-8-14-8-14-18z', color);

/**
 * Stave and string both run from (28, 12) to (88, 88), so changing one end means changing it in
 * all three strokes.
 */
const bow: Thing = (color) =>
  stroke('M28 12c52 10 60 40 60 76', ink, 11) +
  stroke('M28 12c52 10 60 40 60 76', color, 6) +
  stroke('M28 12l60 76', parchment, 2) +
  stroke('M22 78l48-48', ink, 6) +
  stroke('M22 78l48-48', straw, 3) +
  shape('M66 24l14-6-4 16z', '#9fb0b5', 2);

/**
 * The gold band covers the lower part of the shell, and the seam stops at y 52, just above it.
 */
const helmet: Thing = (color) =>
  shape('M20 62c0-34 14-44 30-44s30 10 30 44v18l-14 8V62H34v26l-14-8z', color) +
  shape('M18 54h64v12H18z', gold) +
  shape('M46 20c-2-8 2-12 4-16 2 4 6 8 4 16z', colors.vermilion) +
  stroke('M50 22v30', tone(color, -0.4), 3);

const armour: Thing = (color) =>
  shape('M30 14l12 8h16l12-8 18 14-8 20-6-2v40H26V46l-6 2-8-20z', color) +
  stroke('M28 54h44M28 66h44M28 78h44M50 24v62', tone(color, -0.45), 2.5) +
  disc(50, 42, 9, gold) +
  shape('M42 22h16l-8 8z', parchment, 2);

const robe: Thing = (color) =>
  shape('M36 12h28l26 24-10 14-10-6v44H30V44l-10 6-10-14z', color) +
  shape('M38 12h24L50 44z', parchment) +
  shape('M30 54h40v10H30z', gold);

/**
 * The second boot is darker and painted later, so it covers the toe of the first and seems to
 * stand apart from it.
 */
const boots: Thing = (color) =>
  shape('M20 14h22v44l14 8c8 4 6 16 0 16H20z', color) +
  shape('M52 20h22v42l12 8c8 4 6 14 0 14H52z', tone(color, -0.2)) +
  shape('M20 14h22v10H20z', gold, 2.5);

const trousers: Thing = (color) =>
  shape('M26 14h48l8 72H58L50 42l-8 44H18z', color) + shape('M26 14h48v11H26z', gold) + stroke('M50 25v17', ink, 2.5);

const belt: Thing = (color) =>
  shape('M8 40c20 10 64 10 84 0v20c-20 10-64 10-84 0z', color) +
  box(36, 38, 28, 28, 6, gold) +
  disc(50, 52, 6, colors.jade);

const cuff: Thing = (color) =>
  shape('M26 20h48l-6 62H32z', color) + stroke('M29 38h42M31 64h38', gold, 5) + disc(50, 51, 6, tone(color, 0.4));

/**
 * The hole is a dark disc, not an opening, so whatever lies behind the ring does not show through.
 */
const ring: Thing = (color) =>
  disc(50, 60, 27, gold) +
  disc(50, 60, 17, ink, 0) +
  shape('M36 30l14-20 14 20-14 12z', color) +
  stroke('M36 30h28', ink, 2);

const necklace: Thing = (color) =>
  stroke('M20 14c0 40 16 50 30 52 14-2 30-12 30-52', ink, 8) +
  stroke('M20 14c0 40 16 50 30 52 14-2 30-12 30-52', gold, 4) +
  shape('M50 60l14 14-14 18-14-18z', color) +
  shape('M50 66l7 8-7 9z', tone(color, 0.45), 0);

/**
 * The cord leaves a gap in the middle, and its inner ends are hidden beneath the disc, which
 * reaches from y 21 to y 75.
 */
const jade: Thing = (color) =>
  stroke('M50 8v18M50 74v6', colors.vermilion, 5) +
  disc(50, 48, 27, color) +
  disc(50, 48, 10, parchment) +
  stroke('M34 38c4-8 12-10 18-10', tone(color, 0.5), 4) +
  shape('M44 78h12l4 16H40z', colors.vermilion, 2.5);

/**
 * With a letter, the middle is a darker disc that bears it; without one, or with an empty string,
 * it is a square hole and four marks. The shine is added last in both cases.
 */
const coin: Thing = (color, letter) =>
  disc(50, 50, 38, color) +
  `<circle cx="50" cy="50" r="30" fill="none" stroke="${tone(color, -0.4)}" stroke-width="2.5"/>` +
  (letter
    ? disc(50, 50, 28, tone(color, -0.25), 0) + glyph(letter, 50, 66, 44, snow, 5)
    : box(39, 39, 22, 22, 2, tone(color, -0.65)) + stroke('M50 24v8M50 68v8M24 50h8M68 50h8', tone(color, -0.45), 5)) +
  stroke('M24 34c4-8 10-12 16-14', tone(color, 0.55), 4);

const ingot: Thing = (color) =>
  shape('M8 38c10 4 18 2 24 0 4 8 32 8 36 0 6 2 14 4 24 0-4 30-16 46-42 46S12 68 8 38z', color) +
  shape('M28 38c0-14 10-20 22-20s22 6 22 20c-6 10-38 10-44 0z', tone(color, 0.35)) +
  stroke('M20 56c4 10 10 16 18 19', tone(color, 0.6), 4);

/**
 * The pages go first and stick out to the right and below the cover, which gives the book its
 * thickness.
 */
const book: Thing = (color) =>
  shape('M22 14h52l6 6v66H28l-6-6z', tone(parchment, -0.1)) +
  shape('M18 10h54v68H18z', color) +
  box(46, 18, 16, 38, 1, parchment, 2) +
  stroke('M54 24v26', ink, 3) +
  stroke('M26 10v68M18 22h8M18 44h8M18 66h8', gold, 2.5);

/**
 * The knobs sit at opposite ends of the two rollers, at half their height: 14 + 7 = 21 and 72 + 7
 * = 79.
 */
const scroll: Thing = (color) =>
  shape('M20 24h60v52H20z', parchment) +
  stroke('M34 36h32M34 46h32M34 56h20', straw, 3.5) +
  box(14, 14, 72, 14, 6, color) +
  box(14, 72, 72, 14, 6, color) +
  disc(14, 21, 5, gold, 2.5) +
  disc(86, 79, 5, gold, 2.5);

/**
 * The two discs overlap between y 41 and y 50, and the red ribbon covers the outlines that cross
 * there.
 */
const gourd: Thing = (color) =>
  disc(50, 66, 25, color) +
  disc(50, 34, 16, color) +
  shape('M44 12h12l2 10H42z', wood) +
  shape('M36 46c8 6 20 6 28 0l2 6c-10 7-22 7-32 0z', colors.vermilion, 2.5) +
  stroke('M34 60c2-6 5-9 9-11M42 28c1-3 3-5 5-6', tone(color, 0.55), 4);

/**
 * The straps run over lid and body alike, so they are painted after both; the line of the opening
 * then crosses them, and the lock lies on top.
 */
const chest: Thing = (color) =>
  shape('M12 48h76v38H12z', color) +
  shape('M12 48c0-22 10-30 20-30h36c10 0 20 8 20 30z', tone(color, 0.2)) +
  shape('M24 20h8v66h-8zM68 20h8v66h-8z', gold, 2) +
  stroke('M12 48h76', ink, 3) +
  box(42, 42, 16, 18, 3, gold) +
  disc(50, 51, 3, ink, 0);

/**
 * The lighter facets have an outline width of 0 and get their edges from the thin lines drawn over
 * everything at the end.
 */
const gem: Thing = (color) =>
  shape('M28 18h44l18 22-40 46-40-46z', color) +
  shape('M36 40h28L50 82z', tone(color, 0.25), 0) +
  shape('M36 40L28 18h44l-8 22z', tone(color, 0.45), 0) +
  stroke('M10 40h80M36 40l14 46 14-46M36 40l14-22 14 22', tone(color, -0.45), 2);

/**
 * The default letter applies only when none is passed; an empty string would leave the plate bare.
 */
const order: Thing = (color, letter = '令') =>
  shape('M50 6l28 22v50L50 94 22 78V28z', color) +
  shape('M50 16l20 16v41L50 84 30 73V32z', tone(color, -0.25), 2) +
  glyph(letter, 50, 66, 40, gold, 4);

const seal: Thing = (color) =>
  shape('M34 46c-4-22 2-34 16-34s20 12 16 34z', color) +
  disc(50, 26, 5, tone(color, 0.5), 2) +
  box(18, 46, 64, 30, 4, tone(color, 0.15)) +
  box(18, 74, 64, 10, 2, colors.vermilion);

/**
 * The cloth stays straw-coloured, so the tie and the round patch are what show the colour.
 */
const sack: Thing = (color) =>
  shape('M38 28C14 44 8 88 28 90h44c20-2 14-46-10-62z', tone(straw, -0.1)) +
  shape('M34 12c8 6 24 6 32 0l-4 18H38z', straw) +
  shape('M36 26h28v8H36z', color, 2.5) +
  disc(50, 64, 13, color, 2.5);

const banner: Thing = (color) =>
  stroke('M22 8v86', ink, 9) +
  stroke('M22 8v86', bronze, 5) +
  shape('M26 14c20-6 32 8 60 2l-12 22 12 22c-28 6-40-8-60-2z', color) +
  disc(50, 37, 11, gold, 2.5) +
  disc(22, 8, 5, gold, 2.5);

/**
 * The leaves stay jade whatever colour is given; only the blossom changes.
 */
const herb: Thing = (color) =>
  stroke('M50 92C48 66 50 40 52 22', tone(colors.jade, -0.35), 6) +
  shape('M50 62C30 62 18 50 14 34c20 0 34 8 36 28z', colors.jade) +
  shape('M51 52c20 0 32-12 35-28-20 0-33 8-35 28z', tone(colors.jade, 0.2)) +
  disc(52, 18, 10, color);

/**
 * The skin follows the body, because its ellipse has to cover the straight upper edge.
 */
const drum: Thing = (color) =>
  shape('M14 32v34c0 24 72 24 72 0V32z', color) +
  `<ellipse cx="50" cy="32" rx="36" ry="15" fill="${parchment}" stroke="${ink}" stroke-width="3"/>` +
  stroke('M16 44c10 16 58 16 68 0M16 64c10 16 58 16 68 0', gold, 3.5) +
  disc(50, 32, 7, colors.vermilion, 2);

/**
 * The ink oval is 3 larger each way than the coloured one above it, and that difference serves as
 * the outline.
 */
const lantern: Thing = (color) =>
  stroke('M50 4v12', ink, 4) +
  oval(50, 48, 35, 29, ink) +
  oval(50, 48, 32, 26, color) +
  stroke('M50 22v52M34 26c-8 14-8 30 0 44M66 26c8 14 8 30 0 44', tone(color, -0.35), 2.5) +
  box(36, 15, 28, 9, 2, gold) +
  box(36, 72, 28, 9, 2, gold) +
  stroke('M44 81v12M50 81v15M56 81v12', gold, 3);

const horse: Thing = (color) =>
  shape('M30 90c-2-24 4-36 0-46L14 54c-6-2-8-8-6-12l22-22 8-12 6 12c26 4 40 24 40 70z', color) +
  shape('M44 18c26 4 42 28 42 72H72c2-30-8-50-28-58z', tone(color, -0.45)) +
  disc(34, 32, 3.5, ink, 0) +
  stroke('M18 42l14 8M30 44l18 6', gold, 4);

/**
 * Here the sheet is always gold and the colour does the writing.
 */
const talisman: Thing = (color) =>
  shape('M30 8h40v84H30z', gold) +
  stroke('M50 16v12M40 28h20M42 38c16 0 16 12 0 12 20 0 20 14-2 14M50 64v18M42 74l8 8 8-8', color, 4);

/**
 * The rock keeps its stone grey, and the colour marks the two lumps of ore set in it.
 */
const ore: Thing = (color) =>
  shape('M12 74l10-34 24-22 28 8 16 30-8 26-40 6z', colors.stone) +
  shape('M34 44l14-12 14 10-4 18-18 2z', color) +
  shape('M60 62l12-4 6 10-10 8z', tone(color, 0.25), 2.5) +
  stroke('M22 40l12 4M46 18l2 14', tone(colors.stone, -0.4), 2.5);

/**
 * The inner flame is a lighter shade without an outline, so it reads as a glow within the outer
 * one.
 */
const soul: Thing = (color) =>
  shape(
    'M50 6c4 20 32 28 32 54 0 20-14 32-32 32S18 80 18 60c0-14 10-18 12-32 8 4 10 10 10 16 8-10 12-22 10-38z',
    color,
  ) + shape('M50 46c4 10 14 14 14 26 0 9-6 14-14 14s-14-5-14-14c0-12 12-14 14-26z', tone(color, 0.55), 0);

const feather: Thing = (color) =>
  shape('M18 84C18 44 44 12 86 10c0 34-22 66-58 64z', color) + stroke('M12 92C30 66 50 40 76 20', snow, 3);

/** Round pills in a porcelain bowl. */
const pills: Thing = (color) =>
  disc(36, 42, 15, color) +
  disc(66, 42, 15, color) +
  disc(51, 27, 15, tone(color, 0.2)) +
  stroke('M43 24c1-4 3-6 6-7M28 40c1-4 3-6 5-7M58 40c1-4 3-6 5-7', tone(color, 0.6), 3.5) +
  shape('M12 50h76c0 24-14 34-26 36H38C26 84 12 74 12 50z', tone(snow, -0.05)) +
  stroke('M20 60c8 8 14-4 22 2s14 4 20-2 12 2 18-1', colors.river, 4);

/** The tag of a good price. */
const saleTag: Thing = (color, letter = '惠') =>
  stroke('M78 22c6-8 10-10 16-10', ink, 5) +
  shape('M50 12h30l10 10v30L44 92 8 56z', color) +
  disc(76, 26, 5, parchment, 2.5) +
  glyph(letter, 46, 66, 36, snow, 4);

/** A bill with the face of somebody who is looked for. */
const notice: Thing = (color) =>
  shape('M20 8l60 4-4 40 4 40-60-4 4-40z', parchment) +
  shape('M36 44c-2-16 6-22 14-22s16 6 14 22c-2 12-8 16-14 16s-12-4-14-16z', colors.skin, 2.5) +
  shape('M34 36c2-16 10-20 16-20s14 4 16 20c-8-6-24-6-32 0z', ink, 0) +
  stroke('M42 42h4M54 42h4M44 51c4-3 8-3 12 0', ink, 2.5) +
  stroke('M30 70h28M30 79h22', tone(straw, -0.3), 4) +
  box(60, 66, 14, 16, 2, color, 2);

/** One thing for another. */
const swap: Thing = (color) =>
  shape('M12 26h46V12l32 23-32 23V44H12z', color) + shape('M88 60H44V46L12 68l32 22V76h44z', tone(color, 0.35));

/** The flag of an army. */
const standard: Thing = (color, letter = '军') =>
  stroke('M20 6v90', ink, 9) +
  stroke('M20 6v90', bronze, 5) +
  shape('M20 12h64v50l-14-8-12 12-12-12-12 12-14-8z', color) +
  stroke('M28 19h49', gold, 3) +
  glyph(letter, 53, 50, 30, gold, 4) +
  disc(20, 7, 5, gold, 2.5);

/** The gate of a pass, to be taken. */
const gate: Thing = (color) =>
  shape('M8 50h84v42H8z', colors.stone) +
  shape('M36 92V72c0-18 28-18 28 0v20z', ink, 0) +
  stroke('M12 64h18M70 64h18M16 78h14M70 78h14', tone(colors.stone, -0.35), 3) +
  shape('M26 32h48v18H26z', parchment) +
  shape('M10 34c12 0 18-10 22-20h36c4 10 10 20 22 20l-4 6H14z', color) +
  stroke('M32 14h36', gold, 5);

/**
 * The keys are the names by which drawings are looked up. The emblems are spread last, so one with
 * the same key would replace the thing above. Without a wider type annotation the exact keys are
 * kept, and ThingName depends on that.
 */
export const things = {
  sword,
  spear,
  bow,
  helmet,
  armour,
  robe,
  boots,
  trousers,
  belt,
  cuff,
  ring,
  necklace,
  jade,
  coin,
  ingot,
  book,
  scroll,
  gourd,
  chest,
  gem,
  order,
  seal,
  sack,
  banner,
  herb,
  drum,
  lantern,
  horse,
  talisman,
  ore,
  soul,
  feather,
  pills,
  saleTag,
  notice,
  swap,
  standard,
  gate,
  ...emblems,
};

/**
 * Derived from the table, so renaming a thing that slots.ts lists makes the satisfies check there
 * fail when types are checked.
 */
export type ThingName = keyof typeof things;
