/*
 * Lays eight moments of an animation out as one sheet and describes where each frame lies in it.
 * describeClip and drawClip share the size, the count and the columns, so their cells agree.
 */
import { drawMoment } from './kinds';
import { NameRandom } from './random';

const count = 8;
const columns = 4;

/** Effects are seen from their middle, creatures stand on their feet. */
const isStanding = (path: string) => /\/monster\/|\/mapElements\//.test(path);
const sizeOf = (path: string) => (isStanding(path) ? 240 : 200);

/** The description of the frame animation at a path without extension. */
export function describeClip(path: string): object {
  const size = sizeOf(path);
  // The origin lies at the feet or in the middle: y is -240 or -100.
  const y = isStanding(path) ? -size : -size / 2;
  const numbers = Array.from({ length: count }, (_, index) => index);
  const res = Object.fromEntries(
    numbers.map((i) => [i + 1, { x: (i % columns) * size, y: Math.floor(i / columns) * size, w: size, h: size }]),
  );
  const frames = numbers.map((i) => ({ res: String(i + 1), x: -size / 2, y }));
  return { mc: { play: { frameRate: 12, frames } }, res };
}

export function drawClip(path: string): { width: number; height: number; content: string } {
  const size = sizeOf(path);
  let content = '';
  for (let i = 0; i < count; i++) {
    // i / count stops at 0.875, short of 1, where a loop would begin anew.
    const moment = drawMoment(path, size, i / count, new NameRandom(path));
    content += `<svg x="${(i % columns) * size}" y="${Math.floor(i / columns) * size}" width="${size}" height="${size}">${moment}</svg>`;
  }
  return { width: size * columns, height: (size * count) / columns, content };
}
