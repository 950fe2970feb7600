/*
 * Builds the plans of the main town and of the camp. Site gathers ground paints, sprites and
 * stands; planCity and planCamp fill it, and finish turns it into a MapPlan with its grid, birth
 * point and monster sites. The order matters: paints lie over earlier ones, buildings have to be
 * put before plants because plants keep clear of them, and finish comes last, since gridOf works
 * the grid out once. Random numbers come from one source per site, so an added draw changes those
 * after it.
 */
import { colors, stroke, tone } from '../pictures/ink';
import { NameRandom } from '../pictures/random';
import { type Curve, curve, distanceTo, isInside, type Point } from './curve';
import { CELL, gridOf, type MapPlan, type Paint, type Stand, siteAround } from './plan';
import { bush, flowers, lily, reeds, type Sprite, spriteMaker, tree, tuft } from './plants';
import { blob, paintPond, trackOf } from './wild';
import { banner, fence, hall, lantern, stall, tent, wallPiece } from './works';

const { jade, river, stone, straw, vermilion } = colors;
const paving = tone(stone, 0.28);

/** Collects what a map is made of. */
export class Site {
  readonly random: NameRandom;
  readonly sprites: Record<string, Sprite> = {};
  readonly stands: Stand[] = [];
  readonly paints: Paint[] = [];
  readonly width: number;
  readonly height: number;

  constructor(
    readonly name: string,
    readonly columns: number,
    readonly rows: number,
  ) {
    this.random = new NameRandom(name);
    // Columns and rows are cells of 64 units: the town's 44 by 36 make 2816 by 2304.
    this.width = columns * CELL;
    this.height = rows * CELL;
  }

  paint(svg: string): void {
    this.paints.push({ left: -1e5, top: -1e5, right: 1e5, bottom: 1e5, svg });
  }

  /**
   * The name is not checked here, yet a sprite of that name must exist before finish, as cellOf
   * reads its extents.
   */
  put(sprite: string, x: number, y: number): void {
    this.stands.push({ sprite, x, y });
  }

  /** Plants wherever there is room, thinner or denser. */
  plant(names: readonly string[], share: number, isFree: (x: number, y: number) => boolean, step = 70): void {
    for (let y = step; y < this.height; y += step * 0.8) {
      for (let x = step / 2; x < this.width; x += step) {
        // The shifts and the chance are drawn for spots that stay empty too; pick draws just where
        // something is put. isFree judges the shifted point.
        const [px, py] = [x + this.random.between(-24, 24), y + this.random.between(-18, 18)];
        if (this.random.next() < share && isFree(px, py)) this.put(this.random.pick(names), px, py);
      }
    }
  }

  finish(birth: Point, isOpen: (x: number, y: number) => boolean, sites: readonly Point[] = []): MapPlan {
    // Sorted from back to front: a larger y is nearer to the viewer.
    this.stands.sort((a, b) => a.y - b.y);
    const { name, columns, rows, paints, sprites, stands } = this;
    const plan: MapPlan = {
      name,
      columns,
      rows,
      paints,
      sprites,
      stands,
      isOpen,
      birth,
      sites: [],
      more: { isJpg: true },
    };
    // The stands, sprites and isOpen must be complete here. The grid is filled outwards from the
    // wished birth cell, and gridOf keeps it for this plan.
    const grid = gridOf(plan);
    // siteAround takes cells with an even x + y, so the wished [22, 17] becomes [21, 17] if that
    // is free. The new cell lies in the reached area, so the cached grid still fits it. Without a
    // free cell the next line throws.
    const start = siteAround(0, plan, grid, birth, 1).points[0]!;
    plan.birth = [start.x, start.y];
    plan.sites = sites.map((site, index) => siteAround(index + 1, plan, grid, site, 5));
    return plan;
  }
}

/**
 * Space is kept from 70 above a foot to 190 below it, because a plant in front would hide what
 * stands there: a house at y 1100 keeps 1030 to 1290.
 */
const isNear = (x: number, y: number, stands: readonly Stand[], room: (sprite: string) => number): boolean =>
  stands.some((stand) => Math.abs(x - stand.x) < room(stand.sprite) && y > stand.y - 70 && y < stand.y + 190);

/** Slabs of stone in a rectangle. */
export function paintStreet(x: number, y: number, width: number, height: number): string {
  let joints = '';
  // Even rows have their first joint at 80 and odd ones at 40, so joints do not line up. The last
  // row may be cut: at a height of 420 the ninth has 36 of its 48.
  for (let row = 0; row * 48 < height; row++) {
    joints += `M${x} ${y + row * 48}h${width}`;
    for (let at = row % 2 ? 40 : 80; at < width; at += 80)
      joints += `M${x + at} ${y + row * 48}v${Math.min(48, height - row * 48)}`;
  }
  return (
    `<rect x="${x - 8}" y="${y - 8}" width="${width + 16}" height="${height + 16}" rx="10" fill="${tone(paving, -0.3)}"/>` +
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="4" fill="${paving}"/>` +
    stroke(joints, tone(paving, -0.09), 3)
  );
}

function addGreens(
  site: Site,
  leaves: readonly string[],
  meadow: string,
): { trees: string[]; lows: string[]; grass: string[] } {
  const make = spriteMaker(site.sprites, site.random);
  return {
    trees: make('tree', tree, leaves, 5),
    lows: make('bush', bush, leaves, 4),
    grass: [...make('grass', tuft, [tone(meadow, -0.22)], 4), ...make('flower', flowers, [''], 3)],
  };
}

/** A walled town: a palace, a square before it, streets with houses, and a canal with a bridge. */
export function planCity(name: string): MapPlan {
  const site = new Site(name, 44, 36);
  const { width, height, sprites } = site;
  const meadow = '#9aa56b';
  const middle = width / 2;
  const greens = addGreens(site, ['#557f56', '#628b54', tone(colors.rose, 0.25), '#71965a'], meadow);
  const canal: Curve = curve(
    [
      [-200, 1610],
      [600, 1590],
      [middle, 1610],
      [width - 600, 1592],
      [width + 200, 1610],
      [width + 200, 1732],
      [width - 600, 1716],
      [middle, 1732],
      [600, 1712],
      [-200, 1732],
    ],
    true,
  );
  const streets: readonly (readonly [x: number, y: number, width: number, height: number])[] = [
    [middle - 150, 760, 300, height - 760],
    [middle - 520, 560, 1040, 420],
    [180, 1180, width - 360, 200],
    [180, 1950, width - 360, 150],
  ];
  const bridges = [middle, 520, width - 520];

  site.paint(`<rect width="${width}" height="${height}" fill="${meadow}"/>`);
  // These two streets are not in the list above, so isStreet repeats their 440 and width - 600;
  // the outer bridges at 520 and width - 520 lie on their middles.
  site.paint(paintStreet(440, 1180, 160, 900) + paintStreet(width - 600, 1180, 160, 900));
  for (const street of streets) site.paint(paintStreet(...street));
  // The canal is painted over the streets, so the bridges have to follow it.
  site.paint(paintPond(canal, site.random, colors.straw));
  for (const x of bridges) site.paint(paintBridge(x, x === middle ? 300 : 160));

  sprites['palace'] = hall({ width: 620, floors: 3, tiles: '#b88a3c', wall: tone(straw, 0.2) });
  sprites['temple'] = hall({ width: 300, floors: 2, tiles: tone(jade, -0.2) });
  sprites['house0'] = hall({ width: 280, floors: 1, tiles: '#5b6a70' });
  sprites['house1'] = hall({ width: 230, floors: 1, tiles: tone(river, -0.15) });
  sprites['shop'] = hall({ width: 250, floors: 2, tiles: tone(vermilion, -0.15), wall: straw });
  sprites['gate'] = hall({ width: 420, floors: 2, tiles: '#5b6a70', wall: tone(stone, 0.2) });
  sprites['wall'] = wallPiece();
  sprites['lantern'] = lantern();
  sprites['stall0'] = stall(vermilion);
  sprites['stall1'] = stall(river);
  sprites['banner'] = banner(vermilion);
  for (let x = 64; x <= width; x += 128) {
    site.put('wall', x, 190);
    // The lower wall leaves out the four pieces nearest the middle, where the gate stands.
    if (Math.abs(x - middle) > 230) site.put('wall', x, height - 24);
  }
  site.put('palace', middle, 560);
  site.put('gate', middle, height - 22);
  for (const side of [-1, 1]) {
    site.put('temple', middle + side * 800, 640);
    site.put('banner', middle + side * 380, 620);
    for (const y of [900, 1130, 1440, 1880]) site.put('lantern', middle + side * 176, y);
    // Swapping by side makes the stalls alternate across the square: 0, 1, 0, 1 from left to
    // right.
    site.put(`stall${side > 0 ? 0 : 1}`, middle + side * 300, 1350);
    site.put(`stall${side > 0 ? 1 : 0}`, middle + side * 480, 1350);
    for (const [i, x] of [400, 720, 1020].entries()) {
      site.put(['house0', 'shop', 'house1'][i]!, middle + side * x, 1100 + (i % 2) * 20);
    }
    for (const [i, x] of [350, 645, 1130].entries()) site.put(`house${i % 2}`, middle + side * x, 1930);
  }
  const isStreet = (x: number, y: number) =>
    streets.some(([left, top, w, h]) => x > left - 30 && x < left + w + 30 && y > top - 20 && y < top + h + 30) ||
    [440, width - 600].some((left) => x > left - 30 && x < left + 190 && y > 1160 && y < 2110);
  // On a bridge the walkable strip is 10 narrower on each side than the painted planks: 140 of 150
  // and 70 of 80.
  const isWater = (x: number, y: number) =>
    isInside([x, y], canal) && !bridges.some((at) => Math.abs(x - at) < (at === middle ? 140 : 70));
  const isFar = (x: number, y: number) => distanceTo([x, y], canal) > 40 && !isInside([x, y], canal);
  // sites is declared below; that works because room is first called when plant asks isFree.
  const room = (sprite: string) => (sites.has(sprite) ? (sprites[sprite]!.right - sprites[sprite]!.left) / 2 + 30 : 30);
  const sites = new Set(['palace', 'temple', 'house0', 'house1', 'shop', 'gate', 'stall0', 'stall1']);
  // A copy from before the planting: with site.stands itself, plants would keep clear of each
  // other too.
  const works = [...site.stands];
  const isFree = (x: number, y: number) =>
    y > 330 && y < height - 150 && !isStreet(x, y) && isFar(x, y) && !isNear(x, y, works, room);
  site.plant(greens.trees, 0.3, isFree, 130);
  site.plant([...greens.grass, ...greens.lows], 0.22, isFree);
  return site.finish([22, 17], (x, y) => x > 40 && x < width - 40 && y > 236 && y < height - 150 && !isWater(x, y));
}

export function paintBridge(x: number, width: number): string {
  // The heights are fixed to planCity's canal, whose banks lie at about 1590 to 1732; elsewhere
  // the drawing has to be moved, as panorama.ts does.
  const planks = Array.from({ length: 8 }, (_, i) => `M${x - width / 2} ${1588 + i * 22}h${width}`).join('');
  const rail = (at: number) =>
    stroke(`M${at} 1570V1758`, tone(colors.wood, -0.1), 14) + stroke(`M${at} 1570V1758`, tone(vermilion, 0.05), 8);
  return (
    `<rect x="${x - width / 2}" y="1572" width="${width}" height="184" fill="${tone(colors.wood, 0.35)}"/>` +
    stroke(planks, tone(colors.wood, 0.1), 3) +
    rail(x - width / 2) +
    rail(x + width / 2)
  );
}

/** A camp in the open: tents around a place for fires, a pond, and a palisade. */
export function planCamp(name: string, meadow: string, leaves: readonly string[]): MapPlan {
  const site = new Site(name, 34, 30);
  const { width, height, random, sprites } = site;
  const [cx, cy] = [width / 2, height / 2];
  const greens = addGreens(site, leaves, meadow);
  const round = blob(random, cx, cy + 40, 560, 330);
  const road = curve(
    [
      [cx, cy],
      [cx + 30, cy + 420],
      [cx - 20, height + 200],
    ],
    false,
  );
  const pond = blob(random, width - 360, 500, 210, 100);
  site.paint(`<rect width="${width}" height="${height}" fill="${meadow}"/>`);
  const tracks = [trackOf(road, 130, straw, random), trackOf(round, 120, straw, random)];
  // All edges go below all bodies, so no edge crosses where the road meets the ring.
  site.paint(tracks.map(({ edge }) => edge).join('') + tracks.map(({ body }) => body).join(''));
  site.paint(`<path d="${round.d}" fill="${tone(straw, 0.05)}"/>`);
  site.paint(paintPond(pond, random, colors.straw));

  sprites['tent0'] = tent(straw, random);
  sprites['tent1'] = tent(tone(river, 0.3), random);
  sprites['banner'] = banner(vermilion);
  sprites['fence'] = fence();
  sprites['reeds'] = reeds(tone(jade, 0.1), random);
  sprites['lily'] = lily(tone(jade, 0.12), random);
  for (let i = 0; i < 8; i++) {
    // The angles go from 0.92 to 2.08 times pi, over the upper side as y grows downwards, so the
    // ring of tents stays open below, where the road leaves.
    const angle = Math.PI * (0.92 + i * 0.166);
    site.put(`tent${i % 2}`, cx + Math.cos(angle) * 780, cy + 120 + Math.sin(angle) * 520);
  }
  for (const side of [-1, 1]) {
    site.put('banner', cx + side * 150, height - 190);
    site.put('banner', cx + side * 430, cy - 300);
  }
  for (let x = 48; x < width; x += 96) {
    site.put('fence', x, 150);
    // Leaves out three pieces around x 1088, where the road passes.
    if (Math.abs(x - cx) > 130) site.put('fence', x, height - 60);
  }
  for (const [index, [x, y]] of pond.points.entries()) if (index % 10 === 4 && y < 510) site.put('reeds', x, y);
  site.put('lily', width - 380, 500);
  const works = [...site.stands];
  const room = (sprite: string) => (sprite.startsWith('tent') ? 150 : 50);
  const isFree = (x: number, y: number) =>
    y > 240 &&
    y < height - 110 &&
    !isInside([x, y], round) &&
    distanceTo([x, y], round) > 90 &&
    distanceTo([x, y], road) > 190 &&
    !isInside([x, y], pond) &&
    distanceTo([x, y], pond) > 40 &&
    !isNear(x, y, works, room);
  site.plant(greens.trees, 0.22, isFree, 130);
  site.plant([...greens.grass, ...greens.lows], 0.3, isFree);
  const isOpen = (x: number, y: number) =>
    x > 40 && x < width - 40 && y > 190 && y < height - 110 && !isInside([x, y], pond);
  // The last argument asks for one monster site with up to five cells around cell [17, 12]; its id
  // is 1.
  return site.finish([17, 22], isOpen, [[17, 12]]);
}
