/*
 * Paints the main city as three layers, far, ground and near, and cuts tiles out of them.
 * drawPanorama reads line and column from the file name, layerOf paints a layer when it is first
 * asked for and keeps it, and drawView gets the layer's site with the rectangle of the tile.
 * Within a painter the random numbers come from the site's one source, so moving or adding a call
 * that draws from it changes what comes after.
 */
import { buildings, citizens, cityHeight, cityWidth } from '../cityPlan';
import { colors, moved, tone } from '../pictures/ink';
import { curve } from './curve';
import { drawView } from './draw';
import { bush, flowers, spriteMaker, tree, tuft } from './plants';
import { paintBridge, paintStreet, Site } from './town';
import { cloud, farView, paintPond } from './wild';
import { hall, lantern, wallPiece } from './works';

const { jade, rose, straw } = colors;

/**
 * planCity uses the same meadow and leaf colours; a change here has to be made there too if both
 * pictures are to match.
 */
const meadow = '#9aa56b';
const leaves = ['#557f56', '#628b54', tone(rose, 0.25), '#71965a'];
/** Where the land behind the town wall ends. */
const horizon = 700;
/** The far picture is wider than what is seen of it, the near one wider than the town. */
const farWidth = 1760;
const nearWidth = 2224;
const farHeight = 960;
/** It lies along the lower edge. */
const nearHeight = 640;
const nearScale = 1.6;

interface Layer {
  site: Site;
  /** Of one tile. */
  width: number;
  height: number;
}

function paintFar(): Layer {
  const site = new Site('far', Math.ceil(farWidth / 64), Math.ceil(farHeight / 64));
  const { svg } = farView(site.random, '#8fb0bd', farWidth, 760);
  site.paint(`<rect width="${farWidth}" height="${farHeight}" fill="#8fb0bd"/>${moved(0, 110, 1, svg)}`);
  for (const [x, y] of [
    [120, 250],
    [690, 330],
    [1180, 240],
  ])
    site.paint(moved(x!, y!, 1, cloud('#8fb0bd').svg));
  site.sprites['palace'] = hall({ width: 620, floors: 3, tiles: '#b88a3c', wall: tone(straw, 0.2) });
  site.sprites['tower'] = hall({ width: 190, floors: 3, tiles: tone(jade, -0.25) });
  site.put('tower', 330, 680);
  site.put('palace', 890, 690);
  site.put('tower', 1450, 680);
  return { site, width: farWidth / 2, height: farHeight };
}

function paintGround(): Layer {
  const site = new Site('ground', Math.ceil(cityWidth / 64), Math.ceil(cityHeight / 64));
  const { sprites, random } = site;
  const make = spriteMaker(sprites, random);
  const trees = make('tree', tree, leaves, 5);
  const lows = [...make('bush', bush, leaves, 4), ...make('grass', tuft, [tone(meadow, -0.22)], 4)];
  const blooms = make('flower', flowers, [''], 3);
  site.paint(`<rect y="${horizon}" width="${cityWidth}" height="${cityHeight - horizon}" fill="${meadow}"/>`);
  const canal = curve(
    [
      [-200, 1330],
      [500, 1316],
      [1050, 1334],
      [1600, 1318],
      [2200, 1330],
      [2200, 1440],
      [1600, 1430],
      [1050, 1446],
      [500, 1430],
      [-200, 1440],
    ],
    true,
  );
  // The canal comes first: the three streets cover it where they cross, and the bridges then cover
  // the streets.
  site.paint(paintPond(canal, random, straw));
  for (const x of [300, 1050, 1740]) site.paint(paintStreet(x - 60, 860, 120, 860));
  site.paint(paintStreet(-60, 854, cityWidth + 120, 92) + paintStreet(-60, 1110, cityWidth + 120, 96));
  // paintBridge draws from y 1572 on. Scaled by 0.9 that is 1414.8, so the shift of -114.8 brings
  // its upper end to 1300, just above the canal.
  for (const x of [300, 1050, 1740]) site.paint(moved(x, 1300 - 1572 * 0.9, 0.9, paintBridge(0, 150)));
  sprites['wall'] = wallPiece();
  sprites['lantern'] = lantern();
  for (let x = 64; x < cityWidth + 64; x += 128) site.put('wall', x, horizon + 8);
  for (let x = 110; x < cityWidth; x += 376) site.put('lantern', x, x % 3 ? 965 : 1240);
  // Keeps plants off the streets and the canal. A house at y 800 keeps the ground from 660 to 810
  // free for 165 to either side; people matter from y 860 down.
  const isFree = (x: number, y: number) =>
    y > horizon + 40 &&
    (y < 850 || (y > 960 && y < 1076) || y > 1480) &&
    citizens.every((citizen) => Math.abs(citizen.x - x) > 90 || y < 860) &&
    buildings.every((house) => Math.abs(house.x - x) > 165 || y > house.y + 10 || y < house.y - 140);
  site.plant(trees, 0.75, isFree, 110);
  site.plant([...lows, ...blooms], 0.4, isFree);
  return { site, width: cityWidth / 2, height: cityHeight / 2 };
}

/** Crowns and bushes between the player and the town, larger than those that stand in it. */
function paintNear(): Layer {
  const site = new Site('near', Math.ceil(nearWidth / 64), Math.ceil(nearHeight / 64));
  const make = spriteMaker(site.sprites, site.random);
  const crowns = make('tree', tree, leaves, 4);
  const lows = make('bush', bush, leaves, 4);
  // Growing about the foot point leaves the feet in place. The extents have to grow with the
  // drawing, and the loop must run after both make calls so that it meets every sprite.
  for (const sprite of Object.values(site.sprites)) {
    sprite.svg = moved(0, 0, nearScale, sprite.svg);
    for (const side of ['left', 'right', 'top', 'bottom'] as const) sprite[side] *= nearScale;
  }
  for (let x = 40, at = 0; x < nearWidth; x += 210, at++) {
    // With at = 2 and 8, trees stand at x 460 and 1720, one in each of the two tiles of 1112; the
    // rest are bushes.
    const isTree = at % 6 === 2;
    site.put((isTree ? crowns : lows)[at % 4]!, x, isTree ? 470 : 430);
  }
  return { site, width: nearWidth / 2, height: nearHeight };
}

const layers = new Map<string, Layer>();
const painters: Record<string, () => Layer> = { far: paintFar, ground: paintGround, near: paintNear };

function layerOf(name: string): Layer {
  if (!layers.has(name)) {
    const layer = painters[name]!();
    layer.site.stands.sort((a, b) => a.y - b.y);
    layers.set(name, layer);
  }
  return layers.get(name)!;
}

/** Each line of tiles: what it shows, and how far down. */
const lines: readonly (readonly [layer: string, line: number])[] = [
  ['far', 0],
  ['ground', 0],
  ['ground', 1],
  ['near', 0],
];

/** A tile of the painted main city; nothing for other files. */
export function drawPanorama(file: string): string | undefined {
  if (file === 'small.png') {
    const whole = { left: 0, top: 0, right: cityWidth, bottom: cityHeight };
    return drawView(layerOf('ground').site, whole, cityWidth / 8, cityHeight / 8);
  }
  const place = /^image\/(\d)_(\d)\./.exec(file);
  // Without a match Number(undefined) is NaN and no line is found. For 2_1 the line is the
  // ground's second, and the tile starts at half the town's width and half its height.
  const line = lines[Number(place?.[1])];
  if (!place || !line) return undefined;
  const { site, width, height } = layerOf(line[0]);
  const [left, top] = [Number(place[2]) * width, line[1] * height];
  return drawView(site, { left, top, right: left + width, bottom: top + height }, width, height);
}
