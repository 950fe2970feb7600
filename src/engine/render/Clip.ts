import type { Quads } from './Quads';

/**
 * The corners of a convex form. Each has 4 numbers: its place on the screen and its spot in a picture, which is 0, 0
 * where only the form counts.
 */
export type Polygon = number[];

/** Cuts what is drawn to convex forms before the graphics card sees it, so that masks never interrupt its drawing. */
export class Clip {
  private readonly _pieces: readonly Polygon[];
  private _left = Number.POSITIVE_INFINITY;
  private _top = Number.POSITIVE_INFINITY;
  private _right = Number.NEGATIVE_INFINITY;
  private _bottom = Number.NEGATIVE_INFINITY;
  private readonly _isBox: boolean;

  /** Keeps what lies in one of the pieces and also within the outer clip. */
  constructor(pieces: readonly Polygon[], outer: Clip | null) {
    const own = pieces.map(clockwise);
    const all = outer ? outer._pieces.flatMap((piece) => own.map((other) => cut(other, piece))) : own;
    this._pieces = all.filter((piece) => piece.length);
    for (const piece of this._pieces) {
      for (let at = 0; at < piece.length; at += 4) {
        this._left = Math.min(this._left, piece[at]);
        this._top = Math.min(this._top, piece[at + 1]);
        this._right = Math.max(this._right, piece[at]);
        this._bottom = Math.max(this._bottom, piece[at + 1]);
      }
    }
    this._isBox = this._pieces.length === 1 && this._fillsBox(this._pieces[0]);
  }

  /** Cuts all quads from one on. */
  apply(quads: Quads, first: number): void {
    const [left, top, right, bottom] = quads.extentFrom(first);
    if (left >= this._right || top >= this._bottom || right <= this._left || bottom <= this._top) {
      quads.count = first;
      return;
    }
    const isWithin = left >= this._left && top >= this._top && right <= this._right && bottom <= this._bottom;
    if (isWithin && this._isBox) return;
    for (const { points, ink } of quads.takeFrom(first)) {
      for (const piece of this._pieces) quads.addPolygon(cut(points, piece), ink);
    }
  }

  private _fillsBox(piece: Polygon): boolean {
    for (let at = 0; at < piece.length; at += 4) {
      const [x, y] = [piece[at], piece[at + 1]];
      if ((x !== this._left && x !== this._right) || (y !== this._top && y !== this._bottom)) return false;
    }
    return piece.length === 16;
  }
}

/** Which side of the line from a to b a point lies on: above 0 for the right one, where down is positive. */
const sideOf = (ax: number, ay: number, bx: number, by: number, x: number, y: number): number =>
  (bx - ax) * (y - ay) - (by - ay) * (x - ax);

function clockwise(polygon: Polygon): Polygon {
  let area = 0;
  for (let at = 4; at + 4 < polygon.length; at += 4) {
    area += sideOf(polygon[0], polygon[1], polygon[at], polygon[at + 1], polygon[at + 4], polygon[at + 5]);
  }
  if (area >= 0) return polygon;
  const turned: Polygon = [];
  for (let at = polygon.length - 4; at >= 0; at -= 4) turned.push(...polygon.slice(at, at + 4));
  return turned;
}

/** What of a polygon lies within a clockwise one. */
function cut(polygon: Polygon, frame: Polygon): Polygon {
  let rest = polygon;
  let [ax, ay] = frame.slice(-4);
  for (let at = 0; at < frame.length && rest.length; at += 4) {
    const [bx, by] = [frame[at], frame[at + 1]];
    rest = cutByLine(rest, ax, ay, bx, by);
    ax = bx;
    ay = by;
  }
  return rest;
}

function cutByLine(polygon: Polygon, ax: number, ay: number, bx: number, by: number): Polygon {
  const rest: Polygon = [];
  let from = polygon.length - 4;
  let fromSide = sideOf(ax, ay, bx, by, polygon[from], polygon[from + 1]);
  for (let at = 0; at < polygon.length; at += 4) {
    const side = sideOf(ax, ay, bx, by, polygon[at], polygon[at + 1]);
    if (side * fromSide < 0) {
      const way = fromSide / (fromSide - side);
      for (let part = 0; part < 4; part++) {
        rest.push(polygon[from + part] + (polygon[at + part] - polygon[from + part]) * way);
      }
    }
    if (side >= 0) for (let part = 0; part < 4; part++) rest.push(polygon[at + part]);
    from = at;
    fromSide = side;
  }
  return rest;
}
