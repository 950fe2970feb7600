/*
 * Checks where each patch of a picture is shown and which pixels of its source it reads, for
 * scaled, sliced, clipped and repeated pictures. Patches are compared as text, rows and columns in
 * the order in which they are cut.
 */
import { expect, test } from 'vitest';
import { Rectangle } from '../display/geometry';
import { Texture, TextureSource } from '../display/texture';
import type { PictureVisual } from '../display/visuals';
import { patchesOf } from './patches';

const source = new TextureSource(undefined, 100, 100);

/** Each patch as "where it is shown < where it comes from". */
function partsOf(texture: Texture, visual: Partial<PictureVisual>): string[] {
  const plain = { width: undefined, height: undefined, slice: undefined, fill: 'scale', smoothing: true } as const;
  const round = (...values: number[]) => values.map((value) => Math.round(value * 10) / 10).join(' ');
  return patchesOf({ type: 'picture', ...plain, ...visual, texture }).map((patch) => {
    // Patches hold shares of the source; times its size of 100 they are pixels again.
    const from = [patch.fromLeft, patch.fromTop, patch.fromRight, patch.fromBottom].map((part) => part * 100);
    return `${round(patch.left, patch.top, patch.right, patch.bottom)} < ${round(...from)}`;
  });
}

const whole = new Texture(source, { frame: new Rectangle(20, 40, 30, 30) });
/** The same pixels, out of a picture of 50 x 40 whose border was cut off. */
const trimmed = new Texture(source, { frame: whole.frame!, offsetX: 10, offsetY: 5, width: 50, height: 40 });

// Stretched or repeated spans read half a pixel less at each end, so 20 to 50 becomes 20.5 to
// 49.5; shrunk ones keep their full range. The cut border doubles with the width: 10 pixels become
// 20. Edges of 10 and 5 in a width of 6 shrink by 6 / 15 to 4 and 2, and the middle, left without
// room, yields no patch.
test.each<[string, Texture, Partial<PictureVisual>, string[]]>([
  ['scaled', whole, { width: 60, height: 15 }, ['0 0 60 15 < 20.5 40 49.5 70']],
  ['scaled with a cut border', trimmed, { width: 100 }, ['20 5 80 35 < 20.5 40 49.5 70']],
  [
    'sliced in three columns',
    whole,
    { width: 90, slice: [10, 0, 5, 0] },
    ['0 0 10 30 < 20 40 30 70', '10 0 85 30 < 30.5 40 44.5 70', '85 0 90 30 < 45 40 50 70'],
  ],
  [
    'sliced, too small for its edges',
    whole,
    { width: 6, slice: [10, 0, 5, 0] },
    ['0 0 4 30 < 20 40 30 70', '4 0 6 30 < 45 40 50 70'],
  ],
  ['clipped', whole, { width: 20, height: 90, fill: 'clip' }, ['0 0 20 30 < 20 40 40 70']],
  [
    'repeated',
    whole,
    { width: 45, fill: 'repeat' },
    ['0 0 30 30 < 20.5 40.5 49.5 69.5', '30 0 45 30 < 20.5 40.5 34.5 69.5'],
  ],
  ['repeated by the graphics card', new Texture(source), { width: 250, fill: 'repeat' }, ['0 0 250 100 < 0 0 250 100']],
])('a picture is %s', (_name, texture, visual, expected) => {
  expect(partsOf(texture, visual)).toEqual(expected);
});
