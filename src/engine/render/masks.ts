/*
 * Turns a display object that serves as a mask into one of two things: a picture whose opacity
 * counts, or a list of polygons. The picture way needs a single patch, because one matrix has to
 * lead from the screen into it; everything else is collected as outlines down the tree. Both ways
 * start from a world matrix that must already include the mask's own.
 */
import type { DisplayState } from '../display/DisplayState';
import { Matrix, type Patch, type Rectangle } from '../display/geometry';
import type { PictureMask } from './Batches';
import type { Polygon } from './Clip';
import type { Drawings } from './drawings';

type Box = Pick<Patch, 'left' | 'top' | 'right' | 'bottom'>;

/** Corners under a matrix. */
function polygonOf(points: readonly number[], { a, b, c, d, tx, ty }: Matrix): Polygon {
  const polygon: Polygon = [];
  for (let at = 0; at < points.length; at += 2) {
    const [x, y] = [points[at], points[at + 1]];
    // Four numbers a corner; the last two stay 0 here.
    polygon.push(a * x + c * y + tx, b * x + d * y + ty, 0, 0);
  }
  return polygon;
}

/**
 * The corners go around the box, since a polygon joins them in this order.
 */
const cornersOf = ({ left, top, right, bottom }: Box) => [left, top, right, top, right, bottom, left, bottom];

export const boxOf = ({ x: left, y: top, right, bottom }: Rectangle, world: Matrix): Polygon =>
  polygonOf(cornersOf({ left, top, right, bottom }), world);

/** A picture masks by its opacity, everything else by its outline. */
export function maskOf(mask: DisplayState, world: Matrix, drawings: Drawings): PictureMask | Polygon[] {
  const { visual } = mask;
  if (visual?.type === 'picture') {
    const { sheets } = drawings.find(mask, visual);
    // A sliced or repeated picture has several patches and falls through to its outline. Children
    // of a mask that passes here are not looked at.
    if (sheets.length && sheets[0].patches.length === 1) {
      const [{ picture, patches }] = sheets;
      const { fromLeft, fromTop, fromRight, fromBottom } = patches[0];
      return { picture, toMask: wayInto(patches[0], world), part: [fromLeft, fromTop, fromRight, fromBottom] };
    }
  }
  return outlineOf(mask, world, drawings);
}

/**
 * Adds the node's own pieces before those of its children. Hidden children are left out with all
 * below them, but the node it starts from is not asked whether it is visible.
 */
function outlineOf(node: DisplayState, world: Matrix, drawings: Drawings): Polygon[] {
  const { visual } = node;
  const pieces: Polygon[] = [];
  if (visual && visual.type !== 'parts') {
    const { sheets, forms } = drawings.find(node, visual);
    for (const { patches } of sheets) for (const patch of patches) pieces.push(polygonOf(cornersOf(patch), world));
    for (const { points } of forms) pieces.push(polygonOf(points, world));
  }
  for (const child of node.children ?? []) {
    if (child.visible) pieces.push(...outlineOf(child, world.times(child.matrix), drawings));
  }
  return pieces;
}

/** A matrix from the screen to a box: 0 to 1 across and down. */
function wayInto({ left, top, right, bottom }: Box, world: Matrix): number[] {
  // The inner matrix stretches the unit square over the box, and the inverse leads back. With an
  // unchanged world and a box from 10 to 60 across, x = 35 becomes (35 - 10) / 50 = 0.5.
  const { a, b, c, d, tx, ty } = world.times(new Matrix(right - left, 0, 0, bottom - top, left, top)).inverse();
  // Column after column, as WebGL takes a 3 x 3 matrix.
  return [a, b, 0, c, d, 0, tx, ty, 1];
}
