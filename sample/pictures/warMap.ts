/*
 * Draws a map of a land, and separately a single walled city, as strings of SVG. drawWarMap turns
 * roads and rivers into curves, takes sample points along both, and lets mountains and scenery
 * stand only where those points and the cities leave room. All chance comes from the one random
 * that is handed down, so the order of the draws shapes the picture. Pieces are joined from back
 * to front, since SVG paints later shapes over earlier ones.
 */
import { colors, moved, oval, shape, stroke, tone } from './ink';
import { scenery } from './places';
import type { NameRandom } from './random';

const { river: water, snow, stone, straw } = colors;

export type Spot = readonly [x: number, y: number];

export interface WarMap {
  width: number;
  height: number;
  ground: string;
  /** What must be left free around: cities, with how far they reach. */
  cities: readonly Spot[];
  reach: number;
  /** Roads from spot to spot; those that lead one way only have arrows. */
  roads: readonly { from: Spot; to: Spot; isOneWay?: boolean }[];
  /** Through these spots. */
  rivers: readonly (readonly Spot[])[];
}

/**
 * Both handles of a piece sit halfway in x, one at the old height and one at the new, so pieces
 * meet level and without a kink while x keeps its direction. From 0,0 to 100,40 this gives C50 0
 * 50 40 100 40. Needs at least one spot.
 */
const through = ([first, ...rest]: readonly Spot[]): string => {
  const all = [first!, ...rest];
  return all.slice(1).reduce((path, [x, y], at) => {
    const [lastX, lastY] = all[at]!;
    const middle = (lastX + x) / 2;
    return `${path}C${middle} ${lastY} ${middle} ${y} ${x} ${y}`;
  }, `M${first![0]} ${first![1]}`);
};

/** A road bends a little, always to the same side. */
function bend([x, y]: Spot, [toX, toY]: Spot): { path: string; at(part: number): Spot } {
  // The handle lies 8% of the road's length off its middle: from 0,0 to 100,0 it is 50,-8. The
  // side depends on the direction, so a road there and one back bow apart.
  const [middleX, middleY] = [(x + toX) / 2 + (toY - y) * 0.08, (y + toY) / 2 - (toX - x) * 0.08];
  const along = (part: number, from: number, middle: number, to: number) =>
    (1 - part) ** 2 * from + 2 * part * (1 - part) * middle + part ** 2 * to;
  return {
    path: `M${x} ${y}Q${middleX} ${middleY} ${toX} ${toY}`,
    // The same quadratic curve that the path draws, so arrows and samples lie on the visible road.
    at: (part) => [along(part, x, middleX, toX), along(part, y, middleY, toY)],
  };
}

function mountain(random: NameRandom, color: string): string {
  const peak = (x: number, w: number, h: number) =>
    shape(
      `M${x - w} 100Q${x - w * 0.4} ${100 - h * 0.5} ${x} ${100 - h}Q${x + w * 0.3} ${100 - h * 0.6} ${x + w} 100z`,
      color,
      2.5,
    ) +
    shape(
      `M${x} ${100 - h}Q${x + w * 0.3} ${100 - h * 0.6} ${x + w} 100H${x + w * 0.2}Q${x + w * 0.3} ${100 - h * 0.5} ${x} ${100 - h}z`,
      tone(color, -0.28),
      0,
    ) +
    shape(`M${x} ${100 - h}l${-w * 0.2} ${h * 0.26} ${w * 0.12}-4 ${w * 0.1} 8 ${w * 0.16}-8z`, tone(snow, -0.05), 0);
  // The right peak is drawn first and stays lower, so that the left one stands before it.
  const left = random.between(30, 45);
  return (
    oval(60, 101, 74, 9, colors.ink, 0.2) +
    peak(left + 45, random.between(36, 46), random.between(48, 66)) +
    peak(left, random.between(38, 50), random.between(70, 98))
  );
}

function arrow(road: ReturnType<typeof bend>, part: number): string {
  // A second point slightly further on gives the direction; the arrow's own shape points right,
  // which is angle 0.
  const [[x, y], [nextX, nextY]] = [road.at(part), road.at(part + 0.02)];
  const angle = (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI;
  return `<g transform="translate(${x} ${y}) rotate(${angle})">${stroke('M-9-11L7 0-9 11', snow, 6)}</g>`;
}

/** A wide land seen from above, with room for cities that lie on it. */
export function drawWarMap(map: WarMap, random: NameRandom): string {
  const { width, height, ground, cities, reach, roads, rivers } = map;
  const ways = roads.map(({ from, to, isOneWay }) => ({ ...bend(from, to), isOneWay }));
  const marks = [0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9];
  // `at` can be handed over bare: it uses no `this` and ignores the index that map adds.
  const onRoads = ways.flatMap((way) => marks.map(way.at));
  const banks = rivers.flatMap((spots) =>
    spots.slice(1).flatMap(([x, y], at) => {
      const [fromX, fromY] = spots[at]!;
      return marks.map((part): Spot => {
        // The height along a curve from `through` follows exactly this easing, while x is only
        // close to even steps. At 0.2 the river has done 0.104 of its climb.
        const eased = part * part * (3 - 2 * part);
        return [fromX + (x - fromX) * part, fromY + (y - fromY) * eased];
      });
    }),
  );
  // Heights count 1.2 times, so the room kept is flatter than a circle. Without spots everything
  // is far.
  const isFar = (spots: readonly Spot[], x: number, y: number, far: number) =>
    spots.every(([otherX, otherY]) => Math.hypot(otherX - x, (otherY - y) * 1.2) > far);
  // Rivers ask for 12 more because their strokes are 52 wide, those of roads 26.
  const isFree = (x: number, y: number, far: number) =>
    isFar(cities, x, y, reach + far) && isFar(onRoads, x, y, far) && isFar(banks, x, y, far + 12);

  const patches = Array.from({ length: Math.round((width * height) / 26_000) }, () => {
    const rx = random.between(60, 190);
    const color = tone(ground, random.pick([-0.1, -0.06, 0.07, 0.12]));
    return oval(random.between(0, width), random.between(0, height), rx, rx * 0.45, color, 0.55);
  });
  const streams = rivers
    .map(through)
    .map(
      (path) =>
        stroke(path, tone(ground, -0.3), 52) +
        stroke(path, tone(water, -0.05), 42) +
        stroke(path, tone(water, 0.22), 18) +
        `<path d="${path}" fill="none" stroke="${snow}" stroke-width="3" stroke-dasharray="34 60" stroke-linecap="round" opacity=".6"/>`,
    );
  const paths = ways.map(({ path }) => stroke(path, tone(ground, -0.42), 26) + stroke(path, tone(straw, -0.12), 18));
  const worn = ways.map(
    ({ path }) =>
      `<path d="${path}" fill="none" stroke="${tone(straw, -0.32)}" stroke-width="3" stroke-dasharray="12 16" stroke-linecap="round"/>`,
  );
  const things: [y: number, drawn: string][] = [];
  const put = (count: number, far: number, draw: (x: number, y: number) => string) => {
    // `count` limits the tries, not the things: a crowded land gets fewer, as a spot that is taken
    // is not replaced.
    for (let tries = 0; tries < count; tries++) {
      const [x, y] = [random.between(-20, width + 20), random.between(20, height + 20)];
      if (isFree(x, y, far)) things.push([y, draw(x, y)]);
    }
  };
  // A mountain's foot is at 60,100 of its own drawing; taking that off, scaled, puts the foot on
  // the tested spot.
  put(Math.round((width * height) / 9000), 84, (x, y) => {
    const scale = random.between(80, 130) / 100;
    const color = random.pick([tone(stone, -0.12), tone(stone, 0.05), tone(ground, -0.22)]);
    return moved(x - 60 * scale, y - 100 * scale, scale, mountain(random, color));
  });
  put(Math.round((width * height) / 5200), 36, (x, y) => moved(x - 24, y - 46, 0.48, scenery(random)));
  // What stands lower on the map is nearer and must cover what is behind it.
  things.sort(([one], [other]) => one - other);
  return (
    `<rect width="${width}" height="${height}" fill="${ground}"/>` +
    patches.join('') +
    streams.join('') +
    paths.join('') +
    worn.join('') +
    cities.map(([x, y]) => oval(x, y, reach, reach * 0.5, tone(straw, -0.2), 0.75)).join('') +
    ways.flatMap((way) => (way.isOneWay ? [0.3, 0.45, 0.6, 0.75].map((part) => arrow(way, part)) : [])).join('') +
    things.map(([, drawn]) => drawn).join('')
  );
}

/** A walled city in a field of 170 x 140. Larger ones have more halls behind their wall. */
export function walledCity(color: string, halls: readonly string[]): string {
  const wall = tone(stone, 0.08);
  const [left, right] = [14, 156];
  // Nine teeth of 9, 16 apart, run from 18 to 155 and so end just inside the wall.
  const battlements = Array.from({ length: 9 }, (_, at) => `M${left + 4 + at * 16} 92v-9h9v9z`).join('');
  // One place for each hall in the order given, so there can be at most five.
  const places: Spot[] = [
    [48, 2],
    [14, 22],
    [86, 22],
    [0, 34],
    [100, 34],
  ];
  const behind = halls
    .map((hall, at) => [places[at]!, hall] as const)
    .sort(([[, one]], [[, other]]) => one - other)
    .map(([[x, y], hall]) => moved(x, y, 0.37, hall));
  // Roofs reach 6 past both sides; the two towers thus span exactly 0 to 170.
  const tower = (x: number) => shape(`M${x} 78h24v52h-24z`, wall, 2.5) + shape(`M${x - 6} 78l18-17 18 17z`, color, 2.5);
  return (
    oval(85, 130, 82, 10, colors.ink, 0.3) +
    behind.join('') +
    shape(`M${left} 92h${right - left}v38H${left}z`, wall, 2.5) +
    shape(battlements, wall, 2) +
    stroke(`M${left + 26} 104h22M${left + 34} 116h20M${right - 46} 106h18M${right - 50} 118h20`, tone(wall, -0.25), 2) +
    tower(left - 8) +
    tower(right - 16) +
    shape('M66 84h38v46H66z', tone(wall, -0.1), 2.5) +
    shape('M75 130v-20c0-12 20-12 20 0v20z', colors.wood, 2) +
    shape('M58 84l27-22 27 22z', color, 2.5)
  );
}
