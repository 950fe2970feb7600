/*
 * Turns a theme into the full plan of an outdoor map: the land's outline, its sprites, where they
 * stand, the paints under them and the places of interest. planWild leads: shapeLand gives the
 * curves, drawGreens and putWorks fill one shared record of sprites and hand back names, and
 * plantLand and paintLand use both. A single random generator made from the theme's name runs
 * through these steps, so a draw that is added, dropped or moved changes what later steps receive.
 * Birth place and sites come last, because they are looked for on a grid of the finished plan.
 */
import { colors, disc, oval, stroke, tone } from '../pictures/ink';
import { NameRandom } from '../pictures/random';
import { type Curve, curve, distanceTo, isInside, type Point } from './curve';
import { CELL, gridOf, image, type MapPlan, type Paint, type Picture, type Stand, siteAround } from './plan';
import { bamboo, bush, flowers, lily, pine, reeds, rock, type Sprite, spriteMaker, tree, tuft } from './plants';
import { bare, cactus, drift, grave, palm, ruin, snowy, totem, willow } from './strangeLands';
import { banner, fence, hall, lantern, tent } from './works';

/**
 * The name also feeds the random generator, so renaming a theme reshapes its land.
 */
export interface WildTheme {
  name: string;
  meadow: string;
  earth: string;
  sky: string;
  /**
   * Needs at least one colour: the first one tints the hanging branch and, in a village, the tiles
   * of the taller hall.
   */
  leaves: readonly string[];
  /** What the woods are made of, and what stands among it. */
  trees: readonly [TreeName, TreeName];
  /** What covers the open land, and what the land around it; grass, flowers and bushes, if nothing is said. */
  cover?: readonly Plant[];
  scrub?: readonly Plant[];
  water?: string;
  /** What grows at ponds, and what swims on them. */
  shore?: readonly [Plant, Plant];
  /**
   * Three if nothing is said, and three at most, since shapeLand cuts this many from a list of
   * three places; 0 leaves the river alone.
   */
  ponds?: number;
  isDry?: boolean;
  /**
   * Puts a settlement along the upper edge, and moves the pond that would lie there to the lower
   * edge.
   */
  extras?: keyof typeof settlements;
}

type Plant = (color: string, random: NameRandom) => Sprite;

/**
 * TreeName is taken from these keys, so a tree added here can be named by themes at once.
 */
const trees = { leafy: tree, pines: pine, bamboo, palms: palm, bare, snowy, willows: willow, cactus };
type TreeName = keyof typeof trees;

const COLUMNS = 52;
const ROWS = 26;
const [WIDTH, HEIGHT] = [COLUMNS * CELL, ROWS * CELL];
/** The open land lies between these lines, more or less. */
const [TOP, BOTTOM] = [520, 1060];
/**
 * planWild looks for site `id` from column 5 + id * 7, so six sites reach column 47 of 52; a
 * seventh would start at 54, off the map.
 */
const SITES = 6;

/**
 * Bounds wide enough that a paint need not be measured; paintOf gives them to each piece of
 * ground.
 */
const everywhere = { left: -1e5, top: -1e5, right: 1e5, bottom: 1e5 };
const paintOf = (svg: string): Paint => ({ ...everywhere, svg });

/** A line across the map that rises and falls. */
function across(random: NameRandom, y: number, wave: number, from: number, to: number): Point[] {
  const points: Point[] = [];
  const step = 230;
  // Runs leftwards when `from` is greater, so that two calls can make the upper and lower edge of
  // one closed outline. The last point may fall almost a step short of `to`: from -230 to 2630 it
  // lies at 2530. Callers that must cover a width therefore go 230 beyond it.
  for (let x = from; from < to ? x <= to : x >= to; x += from < to ? step : -step) {
    points.push([x, y + random.between(-wave, wave)]);
  }
  return points;
}

/** A round shape that is nowhere quite round. */
export function blob(random: NameRandom, x: number, y: number, rx: number, ry: number): Curve {
  const points: Point[] = [];
  for (let i = 0; i < 9; i++) {
    // Each of the nine points gets its own share of the radius: with rx 150 it lies 123 to 168
    // from the middle, measured along x.
    const size = random.between(82, 112) / 100;
    const angle = (i / 9) * Math.PI * 2;
    points.push([x + Math.cos(angle) * rx * size, y + Math.sin(angle) * ry * size]);
  }
  return curve(points, true);
}

/**
 * Paints the bank, then clips the water and its ripples to the outline. The bank's stroke of 22
 * lies half inside the outline, where the water covers it, so about 11 remain around the pond. The
 * water is painted twice, the second time 12 lower, which leaves a strip of the first tone along
 * the upper edge.
 */
export function paintPond(
  { d, left, right, top, bottom }: Curve,
  random: NameRandom,
  earth: string,
  water = tone(colors.river, 0.12),
): string {
  // The rounded left edge tells the clip paths of one map apart, so waters painted together need
  // different ones: a pond starting at 412.6 becomes `pond413`.
  const id = `pond${Math.round(left)}`;
  let ripples = '';
  // Wider water gets more ripples: 300 across gives nine. A ripple is 56 long, so starting no
  // later than right - 60 keeps it within the bounds.
  for (let i = 0; i < (right - left) / 34; i++) {
    const x = random.between(left + 30, right - 60);
    const y = random.between(top + 20, bottom - 10);
    ripples += stroke(`M${x} ${y}q14-7 28 0t28 0`, tone(water, 0.3), 3);
  }
  return (
    `<path d="${d}" fill="${tone(earth, -0.3)}" stroke="${tone(earth, -0.12)}" stroke-width="22" stroke-linejoin="round"/>` +
    `<clipPath id="${id}"><path d="${d}"/></clipPath><g clip-path="url(#${id})">` +
    `<path d="${d}" fill="${tone(water, -0.16)}"/><path d="${d}" fill="${water}" transform="translate(0 12)"/>${ripples}</g>`
  );
}

/** A beaten track with pebbles. Where tracks meet, the edges of all come first. */
export function trackOf(
  { d, points }: Curve,
  width: number,
  earth: string,
  random: NameRandom,
): { edge: string; body: string } {
  let pebbles = '';
  for (const [x, y] of points) {
    // At most 40% of the width to either side: on a track of 116 that is 46 of the 58 between
    // middle and edge, so pebbles stay on the earth where the track runs fairly level.
    const side = random.between(-width * 0.4, width * 0.4);
    pebbles += oval(
      x + random.between(-14, 14),
      y + side,
      random.between(4, 9),
      4,
      tone(earth, random.pick([-0.14, 0.2])),
    );
  }
  const middle = `<path d="${d}" fill="none" stroke="${tone(earth, 0.14)}" stroke-width="${width * 0.5}" stroke-linecap="round" opacity="0.6"/>`;
  // The edge is 10 wider than the body and shows as a rim of 5 on both sides.
  return { edge: stroke(d, tone(earth, -0.16), width + 10), body: stroke(d, earth, width) + middle + pebbles };
}

/**
 * Spreads flat ovals without regard to the field's outline; paintLand clips them to it.
 */
function patches(random: NameRandom, color: string, count: number): string {
  let svg = '';
  for (let i = 0; i < count; i++) {
    const rx = random.between(90, 230);
    const [x, y] = [random.between(0, WIDTH), random.between(380, HEIGHT)];
    svg += oval(x, y, rx, rx * 0.4, tone(color, random.pick([-0.08, 0.1])), 0.5);
  }
  return svg;
}

/** Mountains in the mist, for the sky behind the land. */
export function farView(random: NameRandom, sky: string, width: number, height: number): Picture {
  // Odd points rise by 40 to 100% of `wave` and even ones sink by 12 to 30%, which gives peaks and
  // valleys by turns. For a width of 2400 there are 22 points, from -130 to 2600, so both ends lie
  // outside the picture.
  const range = (y: number, wave: number, color: string) => {
    const { d } = curve(
      Array.from(
        { length: Math.ceil(width / 130) + 3 },
        (_, i): Point => [(i - 1) * 130, y + (i % 2 ? -1 : 0.3) * random.between(wave * 0.4, wave)],
      ),
      false,
    );
    return `<path d="${d}L${width + 300} ${height}L-300 ${height}z" fill="${color}"/>`;
  };
  // Pictures of maps lose their finer shades: the sky has steps of its own.
  const steps = [0, 0.12, 0.24, 0.36, 0.48].map((light, step) => {
    // Each step starts lower and covers the one before it from there down; at a height of 520 they
    // begin near 0, 88, 177, 265 and 354.
    const { d } = curve(across(random, height * step * 0.17, 8, -230, width + 230), false);
    return `<path d="${d}V${height}H-300z" fill="${tone(sky, light)}"/>`;
  });
  // Painted from back to front. The sun comes before the mountains, so a high peak of the farthest
  // range can cover part of it, and each nearer range hides the foot of the one behind.
  const svg =
    `<rect width="${width}" height="${height}" fill="${sky}"/>` +
    steps.join('') +
    disc(width * 0.68, height * 0.3, 54, tone(colors.amber, 0.45), 0) +
    range(height * 0.5, 130, tone(sky, -0.06)) +
    range(height * 0.64, 90, tone(sky, -0.16)) +
    range(height * 0.8, 60, tone(sky, -0.28));
  return { width, height, svg };
}

export function cloud(sky: string): Picture {
  const balls = [
    [70, 66, 34],
    [124, 50, 44],
    [186, 60, 38],
    [236, 72, 26],
  ] as const;
  // The same balls are drawn twice, the second heap 8 lower, so the first shows only as a rim on
  // top. Even then the lowest ball ends at 108, inside the height of 120.
  const heap = (dy: number, color: string) => balls.map(([x, y, r]) => disc(x, y + dy, r, color, 0)).join('');
  const svg = heap(0, tone(sky, 0.62)) + heap(8, tone(sky, 0.5)) + oval(150, 96, 132, 14, tone(sky, 0.5));
  return { width: 300, height: 120, svg };
}

/** Leaves that hang into the picture from above. */
function branch(leaf: string): Picture {
  let svg =
    stroke('M-10 20C90 30 190 20 330 92', tone(colors.wood, -0.2), 12) +
    stroke('M120 26C170 70 190 110 196 160', tone(colors.wood, -0.2), 7);
  const ends: Point[] = [
    [60, 40],
    [110, 56],
    [150, 34],
    [200, 62],
    [250, 66],
    [300, 96],
    [330, 92],
    [176, 100],
    [194, 150],
    [160, 80],
    [226, 96],
  ];
  // All the back discs come before the first front disc; in a single loop the rim of one bunch
  // would be painted over its neighbour.
  for (const [x, y] of ends) {
    svg += disc(x, y, 30, tone(leaf, -0.5), 0);
  }
  for (const [x, y] of ends) svg += disc(x, y, 27, tone(leaf, -0.25), 0) + disc(x - 6, y - 7, 16, tone(leaf, -0.1), 0);
  return { width: 380, height: 200, svg };
}

interface Land {
  field: Curve;
  road: Curve;
  ponds: Curve[];
  river: Curve;
  isWater(x: number, y: number): boolean;
}

function shapeLand(random: NameRandom, { extras, isDry, ponds: count = 3 }: WildTheme): Land {
  // The upper edge runs to the right and the lower one back to the left, so the points go once
  // around the field without crossing.
  const field = curve(
    [...across(random, TOP, 34, 70, WIDTH - 70), ...across(random, BOTTOM, 30, WIDTH - 70, 70)],
    true,
  );
  const road = curve(across(random, (TOP + BOTTOM) / 2 + 20, 70, -200, WIDTH + 300), false);
  // The second pond lies at the upper edge, at 556, unless there is a settlement, whose buildings
  // stand at 500; the others lie at the lower edge, at 1044.
  const ponds = [0.22, 0.56, 0.86]
    .slice(0, count)
    .map((part, index) =>
      blob(
        random,
        WIDTH * part + random.between(-80, 80),
        index % 2 && !extras ? TOP + 36 : BOTTOM - 16,
        random.between(120, 170),
        62,
      ),
    );
  // A dry land has its river out of sight.
  const bank = isDry ? 3000 : 1236;
  // A band about 156 deep. It exists for dry lands too, only farther down, so isWater and
  // paintLand need no case for a missing river.
  const river = curve(
    [...across(random, bank, 16, -230, WIDTH + 230), ...across(random, bank + 156, 20, WIDTH + 230, -230)],
    true,
  );
  const isWater = (x: number, y: number) => [river, ...ponds].some((water) => isInside([x, y], water));
  return { field, road, ponds, river, isWater };
}

/** Names of the sprites that grow or lie in each kind of place. */
type Greens = Record<'talls' | 'lows' | 'tufts' | 'rocks' | 'shores' | 'lilies', string[]>;

/**
 * Puts the drawn sprites into `sprites` and returns just their names, sorted by use. The prefixes
 * must differ between calls to `make`, which is why plants from a list also get their index, as in
 * `cover0` and `cover1`.
 */
function drawGreens(theme: WildTheme, sprites: Record<string, Sprite>, random: NameRandom): Greens {
  const { leaves, meadow, cover, scrub, shore: [edge, afloat] = [reeds, lily] } = theme;
  const make = spriteMaker(sprites, random);
  const [most, some] = theme.trees;
  const all = (name: string, plants: readonly Plant[], palette: readonly string[], count: number) =>
    plants.flatMap((draw, at) => make(`${name}${at}`, draw, palette, count));
  // plantLand picks from one list of tall names, so five variants against two make the first tree
  // the more common one. If both trees are the same, `tree` just adds three more variants.
  return {
    talls: [...make('tall', trees[most], leaves, 5), ...make('tree', trees[some], leaves, most === some ? 3 : 2)],
    lows: scrub
      ? all('scrub', scrub, leaves, 3)
      : [...make('bush', bush, leaves, 5), ...make('tuft', tuft, [tone(meadow, -0.3)], 3)],
    tufts: (cover ?? [tuft, flowers]).flatMap((draw, at) =>
      make(`cover${at}`, draw, [tone(meadow, draw === drift ? 0.25 : -0.22)], 4),
    ),
    rocks: make('rock', rock, [colors.stone, tone(colors.stone, -0.1)], 4),
    shores: make('reeds', edge, [tone(colors.jade, 0.1)], 3),
    lilies: make('lily', afloat, [theme.shore ? colors.snow : tone(colors.jade, 0.12)], 3),
  };
}

/** Woods around the open field, grass and flowers on it, and what grows at the water. */
function plantLand(
  { field, road, ponds, river, isWater }: Land,
  greens: Greens,
  random: NameRandom,
  isTaken: (x: number, y: number) => boolean,
): Stand[] {
  const stands: Stand[] = [];
  const put = (names: readonly string[], x: number, y: number) =>
    stands.push({ sprite: random.pick(names), x, y, isFlipped: random.next() < 0.5 });
  const { talls, lows, tufts, rocks, shores, lilies } = greens;
  // Walks a loose grid whose shifts are smaller than half a step, so neighbours in a row stay at
  // least 16 apart. It goes 200 below the map, so that plants rooted there can still reach into
  // view.
  for (let y = 430; y < HEIGHT + 200; y += 42) {
    for (let x = -40; x < WIDTH + 60; x += 84) {
      const [px, py] = [x + random.between(-34, 34), y + random.between(-16, 16)];
      const away = distanceTo([px, py], field);
      if (isWater(px, py) || isTaken(px, py)) continue;
      if (isInside([px, py], field)) {
        // The track is 58 wide on either side of its middle, with a rim of 5 more; 74 keeps plants
        // off both.
        const isRoad = distanceTo([px, py], road) < 74;
        if (!isRoad && random.next() < 0.2) put(tufts, px, py);
      } else if (py > TOP + 200) {
        // Below and beside the lower part of the field only low plants grow, as tall ones in front
        // would hide the open land. Within 60 of the field they are the same tufts as on it.
        if (random.next() < 0.26 && distanceTo([px, py], river) > 26) put(away < 60 ? tufts : lows, px, py);
      } else if (away > 16) put(random.next() < 0.16 ? lows : talls, px, py);
    }
  }
  for (const pond of ponds) {
    pond.points.forEach(([x, y], index) => {
      // Only points on the upper side, or just under the middle, get shore plants, so these stand
      // behind the water.
      if (index % 9 === 4 && y < average(pond, 1) + 10) put(shores, x, y + 4);
      // Halfway between bank and middle: a bank point at 300 and a middle at 400 give 350.
      if (index % 24 === 12) put(lilies, (x + average(pond, 0)) / 2, (y + average(pond, 1)) / 2);
    });
  }
  for (let i = 0; i < 5; i++) {
    const [x, y] = [WIDTH * (0.12 + i * 0.19), random.pick([TOP + 110, BOTTOM - 130])];
    // The second test, 50 lower, keeps rocks from standing right above water.
    if (!isWater(x, y) && !isWater(x, y + 50)) put(rocks, x, y);
  }
  return stands;
}

function paintLand(
  { field, road, ponds, river }: Land,
  { meadow, earth, water }: WildTheme,
  ridge: Curve,
  random: NameRandom,
): Paint[] {
  const track = trackOf(road, 116, earth, random);
  // From back to front: the ground below the ridge, the field, its patches, the track and last the
  // waters, which therefore cover the track where they meet.
  return [
    paintOf(`<path d="${ridge.d}V${HEIGHT + 9}H-400z" fill="${tone(meadow, -0.24)}"/>`),
    paintOf(
      `<path d="${field.d}" fill="${meadow}" stroke="${tone(meadow, -0.14)}" stroke-width="26" stroke-linejoin="round"/>`,
    ),
    paintOf(
      `<clipPath id="field"><path d="${field.d}"/></clipPath><g clip-path="url(#field)">${patches(random, meadow, 46)}</g>`,
    ),
    paintOf(track.edge + track.body),
    ...[river, ...ponds].map((pond) => paintOf(paintPond(pond, random, earth, water))),
  ];
}

/** Hills and clouds behind the land, branches before it. */
const scenery: MapPlan['more'] = {
  hasBg: true,
  mapBgWidth: 2400,
  bgSites: [image('far.png', 0, 0)],
  hasBgEff: true,
  bgEffSites: [0.14, 0.47, 0.8].map((part, i) => image('cloud.png', WIDTH * part, 60 + 50 * (i % 2), { moveX: 60 })),
  hasCloseShot: true,
  closeShotSites: [0.02, 0.4, 0.73].map((part, i) => image('branch.png', WIDTH * part, -24, { moveX: i % 2 ? 7 : -7 })),
};

export function planWild(theme: WildTheme): MapPlan {
  const { name, sky, leaves, extras } = theme;
  const random = new NameRandom(name);
  const land = shapeLand(random, theme);
  const sprites: Record<string, Sprite> = {};
  const greens = drawGreens(theme, sprites, random);
  const ridge = curve(across(random, 396, 22, -230, WIDTH + 230), false);
  const works = extras ? putWorks(extras, sprites, leaves) : [];
  // Keeps plants from a strip around each work: with room 190 at (420, 500), x from 230 to 610 and
  // y from 440 to 630.
  const isTaken = (x: number, y: number) =>
    works.some((work) => Math.abs(x - work.x) < work.room && y > work.y - 60 && y < work.y + 130);
  // Sorted by foot, so what stands lower on the map comes later in the list.
  const stands: Stand[] = [
    ...works.map(({ sprite, x, y }) => ({ sprite, x, y })),
    ...plantLand(land, greens, random, isTaken),
  ].sort((a, b) => a.y - b.y);

  const plan: MapPlan = {
    name,
    columns: COLUMNS,
    rows: ROWS,
    paints: paintLand(land, theme, ridge, random),
    sprites,
    stands,
    // Open ground is the field less a margin of 18 and all water; stands play no part in this
    // test.
    isOpen: (x, y) => isInside([x, y], land.field) && distanceTo([x, y], land.field) > 18 && !land.isWater(x, y),
    birth: [6, 12],
    sites: [],
    pictures: { far: farView(random, sky, 2400, 520), cloud: cloud(sky), branch: branch(leaves[0]!) },
    more: scenery,
  };
  // The grid needs a plan with its isOpen, and the birth place needs the grid, so `birth` starts
  // as a plain cell and is replaced once siteAround has found a point.
  const grid = gridOf(plan);
  const start = siteAround(0, plan, grid, [6, 12], 1).points[0]!;
  plan.birth = [start.x, start.y];
  for (let id = 1; id <= SITES; id++) plan.sites.push(siteAround(id, plan, grid, [5 + id * 7, 12], 5));
  return plan;
}

/**
 * The mean of the outline's points on one axis, 0 for x and 1 for y; it needs at least one point,
 * or the result is NaN.
 */
const average = ({ points }: Curve, axis: 0 | 1): number =>
  points.reduce((sum, point) => sum + point[axis], 0) / points.length;

interface Work {
  sprite: string;
  x: number;
  y: number;
  /** Half of what is kept clear around it. */
  room: number;
}

interface Settlement {
  /** By turns, with half of what is kept clear around each. */
  houses: (leaves: readonly string[], random: NameRandom) => readonly (readonly [house: Sprite, room: number])[];
  /** Stands between the houses. */
  between: () => Sprite;
  /**
   * How many houses; each brings one sprite from `between`, so a camp of 6 has 12 works.
   */
  count: number;
}

/** Buildings at the upper edge of the land. */
const settlements = {
  camp: {
    count: 6,
    houses: (_, random) => [
      [tent(colors.straw, random), 190],
      [tent(tone(colors.river, 0.3), random), 190],
    ],
    between: () => banner(colors.vermilion),
  },
  village: {
    count: 4,
    houses: (leaves) => [
      [hall({ width: 300, floors: 1, tiles: '#5b6a70' }), 230],
      [hall({ width: 240, floors: 2, tiles: tone(leaves[0]!, -0.3) }), 230],
    ],
    between: lantern,
  },
  ruins: {
    count: 5,
    houses: () => [
      [ruin(tone(colors.stone, 0.1)), 190],
      [grave(colors.stone), 60],
    ],
    between: () => grave(tone(colors.stone, -0.1)),
  },
  tribe: {
    count: 5,
    houses: (_, random) => [
      [tent(tone(colors.wood, 0.35), random), 190],
      [totem(colors.amber), 70],
    ],
    between: () => totem(colors.gold),
  },
  nomads: {
    count: 5,
    houses: (_, random) => [
      [tent(colors.snow, random), 190],
      [tent(tone(colors.vermilion, 0.3), random), 190],
    ],
    between: () => banner(colors.amber),
  },
  fort: {
    count: 5,
    // With five places this gives hall, fence, hall, fence, hall.
    houses: () => [
      [hall({ width: 220, floors: 2, tiles: '#4f5a60', wall: tone(colors.stone, 0.2) }), 200],
      [fence(), 80],
    ],
    between: () => banner(colors.river),
  },
} satisfies Record<string, Settlement>;

function putWorks(kind: keyof typeof settlements, sprites: Record<string, Sprite>, leaves: readonly string[]): Work[] {
  const { between, count, houses }: Settlement = settlements[kind];
  // A generator of its own, named after the kind, so that drawing tents takes nothing from the
  // theme's sequence.
  const kinds = houses(leaves, new NameRandom(kind));
  for (const [at, [house]] of kinds.entries()) sprites[`house${at}`] = house;
  sprites['between'] = between();
  // The houses share 3120 units: a camp of six has them 520 apart, at 420, 940 and on to 3020,
  // with banners 187 to the right of each.
  const step = 3120 / count;
  return Array.from({ length: count }, (_, at) => {
    const [, room] = kinds[at % kinds.length]!;
    const x = 420 + at * step;
    return [
      { sprite: `house${at % kinds.length}`, x, y: 500, room },
      { sprite: 'between', x: x + step * 0.36, y: 514, room: 44 },
    ];
  }).flat();
}
