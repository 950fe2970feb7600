/*
 * Draws sprites in the same form as plants.ts: SVG around a foot point, with extents set by hand
 * that cellOf reads. Functions that vary take a random source, while ruin, totem and grave depend
 * on their colour alone. bare and snowy build on trunk and pine and rely on how those are drawn.
 * Palm stems, bare arms and cactuses get their outline by being painted twice, first wide and
 * dark, then narrower on top.
 */
import { colors, disc, stroke, tone } from '../pictures/ink';
import type { NameRandom } from '../pictures/random';
import { pine, type Sprite, shade, soft, trunk } from './plants';

const { jade, rose, snow, stone, straw, wood } = colors;

/** What grows and lies where no meadow is: in snow, sand, marshes, jungles and burnt land. */

export function palm(color: string, random: NameRandom): Sprite {
  const high = random.between(130, 180);
  const lean = random.between(-26, 26);
  const stem = `M0 2Q${-lean * 0.4} ${-high * 0.5} ${lean} ${-high}`;
  // The rings follow the bend by the square of their height: with lean 20 the fourth of eight
  // steps is moved by 5, and the stroke starts 6 before that to lie centred.
  let rings = '';
  for (let i = 1; i < 8; i++)
    rings += stroke(`M${lean * (i / 8) ** 2 - 6} ${(-high * i) / 8}h12`, tone(wood, -0.3), 2.5);
  // A leaf is drawn to the right of the origin, then turned and moved to the top of the stem.
  // Angles run clockwise, so 236 and -54 point up while 124 and 62 hang down.
  const leaf = (angle: number, size: number, fill: string) =>
    `<g transform="translate(${lean} ${-high}) rotate(${angle})">${soft(`M0 0Q${size * 0.5} ${-size * 0.42} ${size} ${size * 0.16}Q${size * 0.5} ${-size * 0.1} 0 8z`, fill, 2.5)}</g>`;
  const leaves = [200, 158, 236, 124, -54, 22, -18, 62].map((angle, at) =>
    leaf(angle + random.between(-8, 8), random.between(66, 84), tone(color, at % 2 ? 0.12 : -0.06)),
  );
  const svg =
    shade(0, 2, 46, 11) +
    stroke(stem, tone(wood, -0.42), 19) +
    stroke(stem, tone(wood, 0.14), 13) +
    rings +
    leaves.join('') +
    disc(lean - 6, -high + 8, 7, tone(wood, -0.1), 2) +
    disc(lean + 7, -high + 9, 7, tone(wood, -0.1), 2);
  return { svg, left: -115, right: 115, top: -high - 70, bottom: 16 };
}

export function bare(color: string, random: NameRandom): Sprite {
  const high = random.between(110, 150);
  const side = random.next() < 0.5 ? 1 : -1;
  const arms = [
    `M0 ${-high * 0.5}q${side * 26}-12 ${side * 50}-${high * 0.42}`,
    `M0 ${-high * 0.66}q${-side * 26}-10 ${-side * 46}-${high * 0.34}`,
    `M${side * 30} ${-high * 0.7}q${side * 18} 2 ${side * 34}-16`,
    `M0 ${-high * 0.9}q${side * 8}-18 ${side * 22}-34M0 ${-high * 0.9}q${-side * 6}-20 ${-side * 14}-38`,
  ];
  // The dark arms go under the trunk and the coloured ones over it, so no outline crosses where
  // they join. trunk paints with colors.wood whatever the colour, hence the replacement in its
  // text.
  const svg =
    shade(0, 2, 36, 10) +
    stroke(arms.join(''), tone(color, -0.42), 12) +
    trunk(high, 11).replaceAll(colors.wood, color) +
    stroke(arms.join(''), color, 6.5);
  // Half the width is 88, just under the 90 of HOUSE, so near the foot cellOf blocks 34 to either
  // side; a wider extent would block like a house.
  return { svg, left: -88, right: 88, top: -high - 52, bottom: 16 };
}

/** A pine whose branches carry snow. */
export function snowy(color: string, random: NameRandom): Sprite {
  const { svg, ...rest } = pine(color, random);
  const size = rest.right / 66;
  // The lower two caps are 60 high and not 90 and 84 like the pine's layers: they are painted over
  // the finished tree, and longer ones would cover more of the branches above.
  const cap = (y: number, w: number, h: number) =>
    `<path d="M0 ${(y - h) * size}C${w * 0.22 * size} ${(y - h * 0.5) * size} ${w * 0.5 * size} ${(y - 30) * size} ${w * 0.74 * size} ${(y - 20) * size}q${-w * 0.2 * size} ${14 * size} ${-w * 0.36 * size} 0t${-w * 0.38 * size} 2t${-w * 0.4 * size}-2t${-w * 0.34 * size} 0C${-w * 0.5 * size} ${(y - 30) * size} ${-w * 0.22 * size} ${(y - h * 0.5) * size} 0 ${(y - h) * size}z" fill="${snow}"/>`;
  return { svg: svg + cap(-34, 58, 60) + cap(-84, 46, 60) + cap(-134, 33, 76), ...rest };
}

export function willow(color: string, random: NameRandom): Sprite {
  const high = random.between(120, 150);
  let svg =
    shade(0, 2, 66, 13) +
    trunk(high * 0.8, 12) +
    soft(
      `M-58 ${-high * 0.8}C-66 ${-high * 1.4} 66 ${-high * 1.4} 58 ${-high * 0.8}Q0 ${-high * 0.62} -58 ${-high * 0.8}z`,
      color,
    );
  for (let i = -5; i <= 5; i++) {
    const length = random.between(62, 96) - Math.abs(i) * 3;
    const [x, y] = [i * 12, -high * 0.88 + Math.abs(i) * 3];
    svg += stroke(`M${x} ${y}q${i * 2.4} ${length * 0.5} ${i * 1.6} ${length}`, tone(color, i % 2 ? 0.2 : -0.12), 8);
  }
  return { svg, left: -92, right: 92, top: -high * 1.35, bottom: 16 };
}

export function cactus(color: string, random: NameRandom): Sprite {
  const high = random.between(60, 96);
  // An arm begins on the stem, goes out and then up: with high 80 the left one leaves at 32 and
  // ends at 59.2.
  const body = `M0 0V${-high}M0 ${-high * 0.4}h-22v-${high * 0.34}M0 ${-high * 0.26}h20v-${high * 0.42}`;
  const svg =
    shade(0, 2, 30, 8) +
    stroke(body, tone(color, -0.42), 24) +
    stroke(body, color, 18) +
    stroke(`M-3-4V${-high}`, tone(color, 0.3), 3);
  return { svg: svg + disc(0, -high - 9, 5, rose, 2), left: -40, right: 40, top: -high - 24, bottom: 12 };
}

/** A heap that the wind left, of snow or sand. */
export function drift(color: string, random: NameRandom): Sprite {
  // Half the width stays under 30, so cellOf passes it over and one can walk across.
  const w = random.between(18, 28);
  const svg = `<path d="M${-w} 4Q${-w * 0.5} ${-w * 0.5} 0 ${-w * 0.42}T${w} 4Q0 14 ${-w} 4z" fill="${color}"/><path d="M${-w * 0.6} -6Q${-w * 0.2} ${-w * 0.4} ${w * 0.2} ${-w * 0.3}Q${-w * 0.1} ${-w * 0.14} ${-w * 0.6} -6z" fill="${tone(color, 0.5)}"/>`;
  return { svg, left: -w, right: w, top: -w * 0.55, bottom: 12 };
}

/** Arrows that stick in the ground where they fell. */
export function arrows(_color: string, random: NameRandom): Sprite {
  let svg = '';
  // Starting the slice at 1 leaves out the arrow on the left, so two or three stand there.
  for (const x of [-13, 2, 15].slice(random.between(0, 1))) {
    const [lean, high] = [random.between(-12, 12), random.between(22, 34)];
    const feathers = `M${x + lean} ${-high}l-4-7M${x + lean} ${-high}l4-7M${x + lean * 0.8} ${-high * 0.8}l-4-7M${x + lean * 0.8} ${-high * 0.8}l4-7`;
    svg += stroke(`M${x} 2L${x + lean} ${-high}`, tone(wood, -0.2), 3) + stroke(feathers, tone(straw, 0.1), 2.5);
  }
  return { svg, left: -28, right: 29, top: -44, bottom: 6 };
}

export function fern(color: string, random: NameRandom): Sprite {
  let svg = '';
  for (const lean of [-24, -15, -5, 6, 16, 26]) {
    const high = random.between(22, 38) - Math.abs(lean) * 0.3;
    svg += soft(
      `M0 2Q${lean * 0.3} ${-high} ${lean} ${-high * 0.8}Q${lean * 0.6} ${-high * 0.3} 4 2z`,
      tone(color, lean > 0 ? 0.12 : -0.1),
      2,
    );
  }
  return { svg, left: -28, right: 28, top: -44, bottom: 6 };
}

/** Fire that has not gone out. */
export function embers(_color: string, random: NameRandom): Sprite {
  const high = random.between(24, 44);
  // The flames share one height and are painted from the largest to the smallest, so that the
  // inner ones stay visible. The highest reaches 44 * 1.1 = 48.4, within the extent of 52.
  const flame = (size: number, fill: string) =>
    `<path d="M0 2C${-16 * size} 0 ${-14 * size} ${-high * 0.4 * size} ${-4 * size} ${-high * 0.6 * size}Q${-2 * size} ${-high * size} ${6 * size} ${-high * 1.1 * size}Q${4 * size} ${-high * 0.7 * size} ${12 * size} ${-high * 0.4 * size}C${18 * size} 0 ${8 * size} 2 0 2z" fill="${fill}"/>`;
  const logs = stroke('M-20 4L16-4M-14-5L22 4', tone(wood, -0.5), 7);
  return {
    svg: logs + flame(1, colors.vermilion) + flame(0.62, colors.amber) + flame(0.3, colors.gold),
    left: -26,
    right: 28,
    top: -52,
    bottom: 10,
  };
}

/** What is left of a gate. */
export function ruin(color: string): Sprite {
  const column = (x: number, high: number) =>
    soft(`M${x - 17} 4v${-high}l9-9 8 6 9-8 8 10v${high}z`, color) +
    stroke(`M${x - 6} 0V${-high + 6}M${x + 6} 0V${-high + 10}`, tone(color, -0.2), 2.5) +
    soft(`M${x - 25} 8v-14h50v14z`, tone(color, -0.1));
  const svg =
    shade(0, 6, 150, 15) +
    column(-104, 150) +
    column(0, 74) +
    column(106, 138) +
    soft('M-136-150l92-14 6 22-94 16z', tone(color, 0.12)) +
    soft('M30 10l22-24 34 6 8 20z', tone(color, -0.05));
  return { svg, left: -146, right: 146, top: -176, bottom: 22 };
}

export function totem(color: string): Sprite {
  // y is the foot of a face. With its arch a face is 52 high but the next begins 48 further up, so
  // painting upwards covers the top of the one below.
  const face = (y: number, fill: string) =>
    soft(`M-22 ${y}v-46q22-12 44 0v46z`, fill) +
    disc(-9, y - 30, 5, snow, 2) +
    disc(9, y - 30, 5, snow, 2) +
    stroke(`M-11 ${y - 12}h22`, tone(wood, -0.6), 5);
  const svg =
    shade(0, 2, 34, 9) +
    face(2, color) +
    face(-46, tone(jade, -0.1)) +
    face(-94, tone(colors.vermilion, -0.1)) +
    soft('M-20-128l-34-18 6 30zM20-128l34-18-6 30z', colors.amber);
  return { svg, left: -58, right: 58, top: -160, bottom: 10 };
}

export function grave(color: string): Sprite {
  const svg =
    shade(0, 2, 34, 8) +
    soft('M-22 4v-54q22-26 44 0v54z', color) +
    stroke('M-8-44v7m0 5v7m0 5v7M8-44v7m0 5v7m0 5v7', tone(color, -0.35), 4) +
    soft('M-32 8v-9h64v9z', tone(stone, -0.15));
  // With half a width of 36 and a height of 70 it counts as a low thing: cellOf blocks 36 * 0.8 +
  // 16 = 44.8 to either side.
  return { svg, left: -36, right: 36, top: -70, bottom: 12 };
}
