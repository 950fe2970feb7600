/*
 * Draws buildings and furnishings as sprites: SVG text around an origin at the foot, with heights
 * as negative y, and a box that says how far the drawing reaches. Parts are joined in the order of
 * painting, so a later part covers an earlier one, and many joints rely on that. The hall is put
 * together from roof, lattice and door, floor by floor; the other sprites are drawn in one go.
 * Only the tent varies by chance, and its box follows its width.
 */
import { colors, disc, stroke, tone } from '../pictures/ink';
import type { NameRandom } from '../pictures/random';
import { type Sprite, shade, soft } from './plants';

const { gold, ink, parchment, stone, straw, vermilion, wood } = colors;

/** A roof with turned-up corners over a wall `w` wide; its eaves lie at `y`. */
export function roof(y: number, w: number, h: number, color: string): string {
  const half = w / 2;
  const ridge = w * 0.3;
  let tiles = '';
  // Nine lines fan out from ridge to eaves. Dividing by 4.5 rather than 4 keeps the outermost at
  // 89% of the ridge's half width, inside the roof's outline.
  for (let i = -4; i <= 4; i++) {
    tiles += stroke(
      `M${(ridge * i) / 4.5} ${y - h + 6}Q${(half * 0.72 * i) / 4.5} ${y - h * 0.4} ${(half * 0.96 * i) / 4.5} ${y - 2}`,
      tone(color, -0.22),
      2.5,
    );
  }
  return (
    soft(
      `M${-half - 12} ${y - 12}C${-half + 10} ${y - 6} ${-ridge - 10} ${y - h + 12} ${-ridge} ${y - h}H${ridge}C${ridge + 10} ${y - h + 12} ${half - 10} ${y - 6} ${half + 12} ${y - 12}L${half + 2} ${y + 7}H${-half - 2}z`,
      color,
    ) +
    tiles +
    soft(`M${-ridge - 8} ${y - h - 9}q8 2 12 5H${ridge - 4}q4-3 12-5l-3 13H${-ridge - 5}z`, tone(color, -0.3), 2) +
    stroke(`M${-half} ${y + 8}H${half}`, tone(wood, 0.05), 5)
  );
}

/**
 * Width is that of the ground floor; floors above are narrower. At least one floor is needed for
 * walls and a roof.
 */
export interface HallOptions {
  width: number;
  floors: number;
  tiles: string;
  wall?: string;
}

/**
 * Builds upwards, with `y` as the foot of the next floor and `w` as its width. For width 240 and
 * two floors, y goes from -18 to -96 at the first eaves, -132 at the second floor, -172 at the
 * upper eaves and -250 at the ridge.
 */
export function hall({ width, floors, tiles, wall = parchment }: HallOptions): Sprite {
  let w = width;
  let y = -18;
  let svg =
    shade(0, 6, width * 0.62, 20) + soft(`M${-w / 2 - 16} 8L${-w / 2 - 10} -18H${w / 2 + 10}L${w / 2 + 16} 8z`, stone);
  for (let floor = 0; floor < floors; floor++) {
    const high = floor ? 40 : 78;
    // Never fewer than four, so the divisions by posts - 1 are sound: a width of 300 gives six
    // posts, and 177.6 gives four instead of three.
    const posts = Math.max(4, Math.round(w / 52));
    svg += soft(`M${-w / 2 + 8} ${y}v${-high}H${w / 2 - 8}v${high}z`, wall);
    for (let i = 0; i < posts; i++) {
      const x = -w / 2 + 14 + ((w - 28) * i) / (posts - 1);
      const next = (w - 28) / (posts - 1);
      // The door fills the middle gap of the ground floor; with an odd number of posts it is the
      // gap right of the middle.
      const isDoor = !floor && i === Math.floor((posts - 1) / 2);
      if (i < posts - 1 && !isDoor) svg += lattice(x + 10, y - high + 14, next - 20, high * 0.42);
      if (isDoor) svg += door(x + 7, y, next - 14, high * 0.78);
      // Painted after the window or door to its right, so the post stays whole in front of them.
      svg += soft(`M${x - 4} ${y}v${-high}h8v${high}z`, tone(vermilion, -0.05), 2);
    }
    y -= high;
    svg += roof(y, w + 26, floor === floors - 1 ? 78 : 46, tiles);
    // A lower roof is 46 high but the next floor starts only 36 up, so its wall covers the ridge
    // and no gap shows.
    y -= floor === floors - 1 ? 78 : 36;
    w *= 0.74;
  }
  return { svg, left: -width / 2 - 40, right: width / 2 + 40, top: y - 24, bottom: 28 };
}

/**
 * Draws nothing in gaps too narrow for bars. Here y is the upper edge, while for `door` it is the
 * foot.
 */
const lattice = (x: number, y: number, w: number, h: number): string =>
  w < 12
    ? ''
    : soft(`M${x} ${y}h${w}v${h}h${-w}z`, tone(wood, 0.12), 2) +
      stroke(`M${x + w / 3} ${y}v${h}M${x + (2 * w) / 3} ${y}v${h}M${x} ${y + h / 2}h${w}`, tone(straw, -0.1), 2);

const door = (x: number, y: number, w: number, h: number): string =>
  soft(`M${x} ${y}v${-h}h${w}v${h}z`, tone(vermilion, -0.3), 2) +
  stroke(`M${x + w / 2} ${y}v${-h}`, tone(vermilion, -0.6), 2) +
  disc(x + w / 2 - 5, y - h / 2, 2.5, gold, 0) +
  disc(x + w / 2 + 5, y - h / 2, 2.5, gold, 0);

export function lantern(): Sprite {
  const svg =
    shade(0, 0, 20, 6) +
    soft('M-13 2l3-9h20l3 9z', stone, 2.5) +
    soft('M-5-7v-34H5v34z', stone, 2.5) +
    soft('M-15-41h30l-4-5v-20h-22v20z', tone(stone, 0.12), 2.5) +
    soft('M-7-47v-17H7v17z', gold, 0) +
    soft('M-21-64q13-4 17-16h8q4 12 17 16z', tone(stone, -0.1), 2.5);
  return { svg, left: -24, right: 24, top: -86, bottom: 8 };
}

/** A basin of fire on three legs. */
export function brazier(): Sprite {
  // The bowl comes last and hides both the tops of the legs and the flat lower edge of the flames
  // at -62.
  const svg =
    shade(0, 2, 32, 8) +
    stroke('M-16-40L-24 2M16-40L24 2M0-40V6', tone(ink, 0.2), 7) +
    soft('M0-112c4 18 26 24 22 50H-22c-4-18 10-22 10-34 4 2 6 4 6 8 4-6 8-14 6-24z', colors.amber) +
    soft('M1-84c2 8 11 10 10 22H-11c-1-12 10-12 12-22z', gold, 0) +
    soft('M-32-62h64c0 18-12 26-32 26s-32-8-32-26z', colors.bronze);
  return { svg, left: -34, right: 34, top: -114, bottom: 10 };
}

/**
 * The origin is the foot of the pole and the cloth hangs to its right, so the box is lopsided: 20
 * to the left, 62 to the right.
 */
export function banner(color: string): Sprite {
  const svg =
    shade(0, 0, 18, 5) +
    stroke('M0 0V-190', tone(wood, -0.2), 7) +
    stroke('M-2-184H58', tone(wood, -0.2), 5) +
    soft('M8-180H54v96l-23 16L8-84z', color) +
    `<circle cx="31" cy="-130" r="14" fill="none" stroke="${gold}" stroke-width="4"/>` +
    disc(0, -194, 6, gold, 0);
  return { svg, left: -20, right: 62, top: -204, bottom: 8 };
}

export function tent(color: string, random: NameRandom): Sprite {
  // Half the width of the tent; at 100 the box reaches 114 to either side.
  const w = random.between(96, 116);
  const svg =
    shade(0, 4, w * 1.15, 16) +
    soft(`M${-w} 4Q${-w * 0.4} -60 0 -142Q${w * 0.4} -60 ${w} 4Q0 16 ${-w} 4z`, color) +
    soft(`M-24 10Q-12-44 0-108Q12-44 24 10z`, tone(wood, -0.45), 0) +
    soft(`M-24 10Q-14-44 0-108L-32-46Q-44-18-42 9z`, tone(color, 0.2), 2) +
    stroke(`M${-w * 0.62} -18Q0 -2 ${w * 0.62} -18`, tone(vermilion, 0.05), 5) +
    stroke('M0-142v-26', tone(wood, -0.1), 5) +
    soft('M2-168l30 9-30 10z', vermilion, 2);
  return { svg, left: -w - 14, right: w + 14, top: -176, bottom: 22 };
}

export function stall(color: string): Sprite {
  // The goods follow the counter and overlap its top by 4, so they seem to lie on it; the awning
  // then covers the tops of the poles.
  const svg =
    shade(0, 2, 74, 13) +
    stroke('M-58 0v-96M58 0v-96', wood, 7) +
    soft('M-64-4v-38H64v38z', tone(wood, 0.2)) +
    [-44, -22, 0, 22, 44].map((x, i) => disc(x, -48, 10, [vermilion, gold, colors.jade][i % 3]!, 2)).join('') +
    soft('M-74-84l14-32H60l14 32z', color) +
    [-44, -15, 15, 44].map((x) => stroke(`M${x * 0.8}-114L${x}-86`, tone(color, 0.4), 9)).join('');
  return { svg, left: -84, right: 84, top: -122, bottom: 16 };
}

/** A piece of a town wall, 128 wide. */
export function wallPiece(): Sprite {
  // Joints shift from row to row, at -44, 0 and 44 or at -22, 22 and 64, each 26 high to reach the
  // row below.
  const bricks = [-24, -50, -76].map(
    (y, row) => `M-64 ${y}H64M${row % 2 ? -22 : -44} ${y}v26M${row % 2 ? 22 : 0} ${y}v26M${row % 2 ? 64 : 44} ${y}v26`,
  );
  // The face is 130 wide, one more on each side than the piece, so that neighbours overlap.
  // Battlements stand 32 apart, also across the seam.
  const svg =
    `<path d="M-65 6v-112H65V6z" fill="${tone(stone, 0.05)}"/>` +
    stroke(bricks.join(''), tone(stone, -0.18), 2) +
    [-48, -16, 16, 48].map((x) => soft(`M${x - 11} -104v-24h22v24z`, tone(stone, 0.15), 2.5)).join('') +
    stroke('M-65-104H65', tone(stone, -0.4), 4) +
    stroke('M-65 5H65', tone(stone, -0.4), 4);
  return { svg, left: -66, right: 66, top: -132, bottom: 8 };
}

/** A palisade of stakes, 96 wide. */
export function fence(): Sprite {
  let svg = stroke('M-48-22H48M-48-46H48', tone(wood, 0.05), 6);
  for (let i = -3; i <= 3; i++) {
    // Stakes are 12 wide and 15 apart, so the rails painted before them show through gaps of 3.
    svg += soft(`M${i * 15 - 6} 2v-58l6-12 6 12v58z`, tone(wood, 0.2), 2.5);
  }
  return { svg, left: -56, right: 56, top: -72, bottom: 6 };
}
