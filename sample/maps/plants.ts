/*
 * Draws plants and rocks as SVG around a foot point at 0, 0, with y growing downwards, so that
 * left and top are negative. The sprite functions take a colour and a random source, and
 * spriteMaker files their results under names, by which the stands of a map refer to them. The
 * extents are estimates written by hand, and cellOf judges by them what blocks the way, so
 * changing them changes where one can walk. Parts are painted in the order of the string, which is
 * why a shadow comes first.
 */
import { colors, disc, oval, stroke, tone } from '../pictures/ink';
import type { NameRandom } from '../pictures/random';

/** Something that stands on a map, drawn around its foot point. */
export interface Sprite {
  svg: string;
  /** How far it reaches from its foot point. */
  left: number;
  right: number;
  top: number;
  bottom: number;
}

const edge = (color: string): string => tone(color, -0.42);

/** A shape in one colour, with a line that is darker and not black: figures stand out before it. */
export const soft = (d: string, fill: string, width = 3): string =>
  `<path d="${d}" fill="${fill}" stroke="${edge(fill)}" stroke-width="${width}" stroke-linejoin="round"/>`;

export const shade = (x: number, y: number, rx: number, ry: number): string => oval(x, y, rx, ry, colors.ink, 0.16);

type Ball = readonly [x: number, y: number, r: number];

/** Leaves as a heap of balls with one common outline, lit from the upper left. */
function foliage(balls: readonly Ball[], color: string): string {
  // Painting in passes over all balls lets the fills hide the rims inside the heap, and just the
  // outer 3 units stay dark. Ball by ball, outlines would cross the crown. Radii have to be
  // positive, since the path text writes minus signs before them.
  const light = tone(color, 0.14);
  return (
    balls.map(([x, y, r]) => disc(x, y, r + 3, edge(color), 0)).join('') +
    balls.map(([x, y, r]) => disc(x, y, r, color, 0)).join('') +
    balls.map(([x, y, r]) => disc(x - r * 0.22, y - r * 0.24, r * 0.68, light, 0)).join('') +
    balls
      .map(([x, y, r]) =>
        stroke(`M${x - r * 0.5} ${y - r * 0.2}q${r * 0.1}-${r * 0.36} ${r * 0.5}-${r * 0.4}`, tone(color, 0.32), 3),
      )
      .join('')
  );
}

/**
 * The fill is always colors.wood: bare in strangeLands.ts looks for that very colour in the result
 * to replace it.
 */
export const trunk = (height: number, width: number): string =>
  soft(
    `M${-width} 2C${-width * 0.5} ${-height * 0.3} ${-width * 0.6} ${-height * 0.6} ${-width * 0.9} ${-height}H${width * 0.8}C${width * 0.5} ${-height * 0.6} ${width * 0.5} ${-height * 0.3} ${width * 1.2} 2z`,
    colors.wood,
  );

export function tree(color: string, random: NameRandom): Sprite {
  const high = random.between(70, 110);
  const wide = random.between(48, 62);
  // With high 100 and wide 50 the top ball has its centre at -139 and a radius of 39, so with its
  // rim it reaches -181; the extent of -185 just holds it.
  const balls: Ball[] = [
    [-wide * 0.8, -high, wide * 0.62],
    [wide * 0.82, -high - 4, wide * 0.6],
    [random.between(-8, 8), -high - wide * 0.78, wide * 0.78],
    [0, -high + 4, wide * 0.72],
  ];
  const svg = shade(0, 2, wide * 1.25, 15) + trunk(high, 11) + foliage(balls, color);
  return { svg, left: -wide * 1.5, right: wide * 1.5, top: -high - wide * 1.7, bottom: 20 };
}

export function pine(color: string, random: NameRandom): Sprite {
  const size = random.between(90, 115) / 100;
  // y is the lower edge, w half the width and h the height of a layer. Painted from the lowest up,
  // a layer covers the tip of the one below.
  const layer = (y: number, w: number, h: number) =>
    soft(
      `M0 ${(y - h) * size}C${w * 0.25 * size} ${(y - h * 0.4) * size} ${w * 0.7 * size} ${(y - 8) * size} ${w * size} ${y * size}q${-w * 0.5 * size} ${14 * size} ${-w * size} ${9 * size}t${-w * size} ${-9 * size}C${-w * 0.7 * size} ${(y - 8) * size} ${-w * 0.25 * size} ${(y - h * 0.4) * size} 0 ${(y - h) * size}z`,
      color,
    );
  const gleam = stroke(
    `M${-24 * size} ${-52 * size}q14-8 20-26M${-16 * size} ${-112 * size}q10-8 14-24`,
    tone(color, 0.25),
    3,
  );
  const svg =
    shade(0, 2, 54 * size, 13) +
    trunk(40 * size, 8) +
    layer(-34, 58, 90) +
    layer(-84, 46, 84) +
    layer(-134, 33, 76) +
    gleam;
  // snowy in strangeLands.ts divides right by 66 to get size back, so that number must change in
  // both places.
  return { svg, left: -66 * size, right: 66 * size, top: -220 * size, bottom: 18 };
}

export function bamboo(color: string, random: NameRandom): Sprite {
  let svg = shade(0, 2, 52, 12);
  for (let i = 0; i < 5; i++) {
    const x = -40 + i * 19 + random.between(-5, 5);
    const high = random.between(170, 240);
    const lean = random.between(-14, 14);
    svg +=
      stroke(`M${x} 0Q${x} ${-high * 0.6} ${x + lean} ${-high}`, edge(color), 9) +
      stroke(`M${x} 0Q${x} ${-high * 0.6} ${x + lean} ${-high}`, tone(color, 0.18), 5);
    for (let leaf = 0; leaf < 6; leaf++) {
      const y = -high + leaf * 24;
      const side = leaf % 2 ? 1 : -1;
      // The leaves start roughly where the leaning stem is, 24 units further down each time: with
      // lean 10 the first begins at x + 10, the sixth at x + 4.
      const from = x + lean * (1 - leaf * 0.12);
      svg += soft(`M${from} ${y}q${side * 18}-10 ${side * 36} 8q${-side * 20} 3 ${-side * 36}-8z`, color, 2);
    }
  }
  return { svg, left: -100, right: 100, top: -260, bottom: 16 };
}

export function bush(color: string, random: NameRandom): Sprite {
  const size = random.between(22, 32);
  const balls: Ball[] = [
    [-size, -size * 0.5, size * 0.72],
    [size, -size * 0.5, size * 0.7],
    [0, -size * 0.85, size * 0.9],
  ];
  let svg = shade(0, 2, size * 2, 9) + foliage(balls, color);
  // Blooming bushes draw further random numbers, so the outcome here also changes what later
  // sprites get.
  if (random.next() < 0.4) {
    const petal = random.pick([colors.rose, colors.snow, colors.gold]);
    for (let i = 0; i < 5; i++) svg += disc(random.between(-size, size), -random.between(8, size * 1.4), 3.5, petal, 0);
  }
  return { svg, left: -size * 2.2, right: size * 2.2, top: -size * 2, bottom: 12 };
}

export function rock(color: string, random: NameRandom): Sprite {
  const w = random.between(44, 70);
  const h = random.between(38, 62);
  // This shifts the upper corners sideways; the height is h.
  const top = random.between(-14, 10);
  const svg =
    shade(0, 0, w * 1.15, 12) +
    soft(
      `M${-w} 4L${-w * 0.82} ${-h * 0.5}L${-w * 0.3 + top} ${-h}L${w * 0.36 + top} ${-h * 0.92}L${w * 0.86} ${-h * 0.42}L${w} 4Q0 14 ${-w} 4z`,
      color,
    ) +
    `<path d="M${-w * 0.82} ${-h * 0.5}L${-w * 0.3 + top} ${-h}L${w * 0.36 + top} ${-h * 0.92}L${w * 0.1} ${-h * 0.52}L${-w * 0.44} ${-h * 0.34}z" fill="${tone(color, 0.25)}"/>` +
    `<path d="M${w * 0.1} ${-h * 0.52}L${w * 0.36 + top} ${-h * 0.92}L${w * 0.86} ${-h * 0.42}L${w * 0.97} 2L${w * 0.3} 6z" fill="${tone(color, -0.14)}"/>`;
  return { svg, left: -w - 6, right: w + 6, top: -h - 6, bottom: 16 };
}

export function tuft(color: string, random: NameRandom): Sprite {
  let svg = '';
  for (let i = -2; i <= 2; i++) {
    const high = random.between(12, 24) - Math.abs(i) * 3;
    svg += stroke(`M${i * 4} 0q${i * 1.5} ${-high * 0.6} ${i * 4} ${-high}`, i % 2 ? color : tone(color, -0.15), 3.5);
  }
  // Half its width is 20, under the 30 from which cellOf takes notice, so tufts never block the
  // way.
  return { svg, left: -20, right: 20, top: -28, bottom: 4 };
}

/**
 * spriteMaker passes a colour to whatever it calls; this one ignores it and picks one petal colour
 * for the whole patch.
 */
export function flowers(_color: string, random: NameRandom): Sprite {
  const petal = random.pick([colors.snow, colors.rose, colors.gold, tone(colors.plum, 0.3)]);
  let svg = '';
  for (let i = 0; i < 5; i++) {
    const x = random.between(-22, 22);
    const y = random.between(-12, 8);
    svg +=
      stroke(`M${x} ${y + 9}v-9`, tone(colors.jade, -0.1), 2) +
      disc(x, y, 4, petal, 0) +
      disc(x, y, 1.6, colors.amber, 0);
  }
  return { svg, left: -28, right: 28, top: -18, bottom: 20 };
}

export function reeds(color: string, random: NameRandom): Sprite {
  let svg = '';
  for (let i = 0; i < 7; i++) {
    const x = -26 + i * 9;
    const high = random.between(44, 78);
    const lean = random.between(-10, 12);
    svg += stroke(`M${x} 0Q${x} ${-high * 0.6} ${x + lean} ${-high}`, i % 2 ? color : tone(color, -0.2), 3.5);
    if (i % 3 === 0) svg += stroke(`M${x + lean} ${-high}l2-14`, colors.bronze, 7);
  }
  // Half the width is 47 and the height 100, which is above 90, so near the foot cellOf blocks 34
  // units to either side, as for a tree trunk.
  return { svg, left: -44, right: 50, top: -100, bottom: 6 };
}

export function lily(color: string, random: NameRandom): Sprite {
  // The arc takes the long way round and ends short of its start, which leaves the notch of the
  // leaf.
  const leaf = (x: number, y: number, r: number) =>
    `<path d="M${x} ${y}L${x + r} ${y - r * 0.18}A${r} ${r * 0.5} 0 1 1 ${x + r * 0.8} ${y - r * 0.34}z" fill="${color}" stroke="${edge(color)}" stroke-width="2"/>`;
  const bloom = random.next() < 0.6 ? soft('M0-12q-9 3-8 12q8 4 16 0q1-9-8-12z', tone(colors.rose, 0.3), 2) : '';
  return {
    svg: leaf(-20, 4, 18) + leaf(16, -6, 15) + leaf(8, 12, 13) + bloom,
    left: -42,
    right: 36,
    top: -20,
    bottom: 24,
  };
}

/** Draws a number of sprites of one kind, each in the next of the colours, and answers their names. */
export const spriteMaker =
  (sprites: Record<string, Sprite>, random: NameRandom) =>
  (
    kind: string,
    draw: (color: string, random: NameRandom) => Sprite,
    palette: readonly string[],
    count: number,
  ): string[] =>
    Array.from({ length: count }, (_, index) => {
      // The palette wraps round: with four colours and five trees, tree4 gets the colour of tree0.
      // Using a kind twice on one site overwrites the earlier sprites.
      sprites[`${kind}${index}`] = draw(palette[index % palette.length]!, random);
      return `${kind}${index}`;
    });
