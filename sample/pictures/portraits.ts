import { drawPoses } from '../figures';
import type { Drawing } from '../figures/drawing';
import { campColor } from '../figures/generals';
import { lookOf } from '../figures/look';
import { qualityFrame } from './frames';
import { colors, oval, tone } from './ink';
import { landscape } from './places';
import { NameRandom } from './random';

const { gold, ink, snow } = colors;

/** Light that falls from above on a wall in the colour of the camp. */
function wall(w: number, h: number, color: string): string {
  const id = `wall${color.slice(1)}`;
  const stop = (at: number, amount: number) => `<stop offset="${at}" stop-color="${tone(color, amount)}"/>`;
  return (
    `<radialGradient id="${id}" cx=".5" cy=".4" r=".7">${stop(0, 0.5)}${stop(0.55, 0.12)}${stop(1, -0.35)}</radialGradient>` +
    `<rect width="${w}" height="${h}" fill="url(#${id})"/>`
  );
}

const view = (w: number, h: number, box: readonly number[], { svg }: Drawing): string =>
  `<svg width="${w}" height="${h}" viewBox="${box.map((value) => +value.toFixed(1)).join(' ')}">${svg}</svg>`;

/** What would be held before the face. */
const isHand = (part: string): boolean => /weapon|forearm/i.test(part);
const isWeapon = (part: string): boolean => part === 'weapon';

/** From the chest to the top of the hat, however high it is; whoever is no person is seen whole. */
export function figureHead(name: string, w: number, h: number): string {
  const look = lookOf(name);
  const [figure] = drawPoses(name, 'steady', [0], (part) => !isHand(part)) as [Drawing];
  const { left, top, right, bottom } = figure;
  if (look.kind !== 'human') {
    const size = Math.max(right - left, bottom - top) + 8;
    return wall(w, h, colors.bronze) + view(w, h, [(left + right - size) / 2, bottom - size + 4, size, size], figure);
  }
  const chest = (look.isMounted ? -88 : -64) * look.size;
  const size = Math.min(Math.max(chest - top + 3, 84 * look.size), 112 * look.size);
  return wall(w, h, campColor(name)) + view(w, h, [4 * look.size - size / 2, chest - size, size, size], figure);
}

/** A card with a figure down to its knees, its weapon behind it. */
export function figureBust(name: string, w: number, h: number): string {
  const { kind, size = 1 } = { size: 1, ...lookOf(name) } as { kind: string; size?: number };
  const [weapon] = drawPoses(name, 'steady', [0], isWeapon) as [Drawing];
  const [figure] = drawPoses(name, 'steady', [0], (part) => !isWeapon(part)) as [Drawing];
  const high = (kind === 'human' ? 142 : 170) * size;
  const wide = (high * w) / h;
  const foot = (kind === 'human' ? -30 : 10) * size;
  const color = campColor(name);
  return (
    wall(w, h, color) +
    [weapon, figure].map((part) => view(w, h, [4 - wide / 2, foot - high, wide, high], part)).join('') +
    qualityFrame(w, h, tone(color, 0.1), true)
  );
}

/** A figure from head to foot, as large as there is room. */
export function figureWhole(name: string, w: number, h: number, action = 'steady', frame = 0): string {
  const { svg, left, top, right, bottom } = drawPoses(name, action, [frame])[0]!;
  return `<svg width="${w}" height="${h}" viewBox="${left} ${top} ${right - left} ${bottom - top + 8}">${oval(0, 0, 44, 8, ink, 0.3)}${svg}</svg>`;
}

/** Ink that a broad brush left in a circle, in a field of 100 x 100. */
const swirl = (color: string): string =>
  `<path d="M52 4C84 4 98 30 96 54 94 82 70 97 46 95 18 93 3 70 5 45 7 22 22 9 36 7 22 18 15 32 16 50c1 20 16 34 34 34 20 0 34-14 35-34C86 28 72 14 52 13z" fill="${color}"/>` +
  `<path d="M60 9c20 4 32 22 31 42M10 62c6 16 18 26 32 28" fill="none" stroke="${tone(color, 0.45)}" stroke-width="2" stroke-linecap="round"/>`;

/** The large drawing of a general: ready to fight, before a brush stroke of his camp. */
export function figureDrawn(name: string, w: number, h: number): string {
  const look = lookOf(name);
  const isCalm = look.kind !== 'human' || look.suit === 'robe';
  const size = Math.min(w, h);
  return (
    `<g transform="translate(${(w - size) / 2} ${(h - size) / 2}) scale(${size / 100})">${swirl(campColor(name))}</g>` +
    `<circle cx="${w / 2}" cy="${h / 2}" r="${size * 0.36}" fill="${gold}" opacity=".16"/>` +
    `<g transform="translate(${w * 0.04} ${h * 0.1})">${figureWhole(name, w * 0.92, h * 0.84, isCalm ? 'steady' : 'sprint', isCalm ? 0 : 4)}</g>`
  );
}

/** A figure in its land, as on a painted card. */
export function figureScene(name: string, w: number, h: number): string {
  const haze = `<rect width="${w}" height="${h}" fill="${tone(campColor(name), 0.1)}" opacity=".3"/>`;
  return (
    landscape(new NameRandom(`${name} at home`), w, h) +
    haze +
    `<ellipse cx="${w / 2}" cy="${h * 0.46}" rx="${w * 0.42}" ry="${h * 0.34}" fill="${snow}" opacity=".22"/>` +
    `<g transform="translate(${w * 0.06} ${h * 0.14})">${figureWhole(name, w * 0.88, h * 0.82)}</g>`
  );
}
