import type { Matrix, Patch } from '../display/geometry';
import type { Form } from './forms';

/** Numbers a corner: its place on the screen, its spot in the picture, and a word that tells how it is coloured. */
export const CORNER = 5;
const QUAD = CORNER * 4;
const FIRST_ROOM = 4096;

/** How the colour of a quad comes about; these can be added up. */
export const Kind = {
  Picture: 0,
  /** One colour, which stands in the place of the spot: as 0xrrggbb and its alpha. */
  Plain: 1,
  /** Its light is added to what is there. */
  Adding: 2,
  /** The texture's colours are not multiplied by alpha yet. */
  Straight: 4,
} as const;

/** The word that tells how a quad is coloured: where its texture is read, its colour matrix, alpha and kind. */
export const inkOf = (unit: number, paint: number, alpha: number, kind: number): number =>
  unit | (paint << 8) | (byteOf(alpha) << 16) | (kind << 24);

/** Tweens may overshoot 0 and 1. */
const byteOf = (part: number): number => (part >= 1 ? 255 : part > 0 ? Math.round(part * 255) : 0);

/** All that is drawn in one frame, in the order of drawing, as the graphics card reads it. */
export class Quads {
  count = 0;
  numbers = new Float32Array(FIRST_ROOM * QUAD);
  private _words = new Uint32Array(this.numbers.buffer);

  /** A patch under a matrix. This runs for everything on every frame: it makes nothing new. */
  add({ a, b, c, d, tx, ty }: Matrix, patch: Patch, ink: number): void {
    const at = this._next();
    const { numbers, _words: words } = this;
    const { left, top, fromLeft, fromTop, fromRight, fromBottom } = patch;
    const width = patch.right - left;
    const height = patch.bottom - top;
    const x = a * left + c * top + tx;
    const y = b * left + d * top + ty;
    const acrossX = a * width;
    const acrossY = b * width;
    const downX = c * height;
    const downY = d * height;
    numbers[at] = x;
    numbers[at + 1] = y;
    numbers[at + 2] = fromLeft;
    numbers[at + 3] = fromTop;
    words[at + 4] = ink;
    numbers[at + 5] = x + acrossX;
    numbers[at + 6] = y + acrossY;
    numbers[at + 7] = fromRight;
    numbers[at + 8] = fromTop;
    words[at + 9] = ink;
    numbers[at + 10] = x + acrossX + downX;
    numbers[at + 11] = y + acrossY + downY;
    numbers[at + 12] = fromRight;
    numbers[at + 13] = fromBottom;
    words[at + 14] = ink;
    numbers[at + 15] = x + downX;
    numbers[at + 16] = y + downY;
    numbers[at + 17] = fromLeft;
    numbers[at + 18] = fromBottom;
    words[at + 19] = ink;
  }

  /** A convex area of one colour under a matrix, as a fan of quads. */
  addForm({ a, b, c, d, tx, ty }: Matrix, { points, color, alpha }: Form, ink: number): void {
    const last = points.length - 2;
    for (let corner = 2; corner < last; corner += 4) {
      const at = this._next();
      for (let turn = 0; turn < 4; turn++) {
        const from = turn ? Math.min(corner + turn * 2 - 2, last) : 0;
        const to = at + turn * CORNER;
        this.numbers[to] = a * points[from] + c * points[from + 1] + tx;
        this.numbers[to + 1] = b * points[from] + d * points[from + 1] + ty;
        this.numbers[to + 2] = color;
        this.numbers[to + 3] = alpha;
        this._words[to + 4] = ink;
      }
    }
  }

  /** A convex polygon, as a fan of quads; each corner has 4 numbers: its place and its spot. */
  addPolygon(points: ArrayLike<number>, ink: number): void {
    const corners = points.length / 4;
    for (let corner = 1; corner < corners - 1; corner += 2) {
      const at = this._next();
      this._setCorner(at, points, 0, ink);
      this._setCorner(at + CORNER, points, corner, ink);
      this._setCorner(at + 2 * CORNER, points, corner + 1, ink);
      this._setCorner(at + 3 * CORNER, points, Math.min(corner + 2, corners - 1), ink);
    }
  }

  /** Removes everything from a quad on and answers it: the polygon of each, and its word. */
  takeFrom(first: number): { points: number[]; ink: number }[] {
    const taken: { points: number[]; ink: number }[] = [];
    for (let quad = first; quad < this.count; quad++) {
      const points: number[] = [];
      for (let at = quad * QUAD; at < (quad + 1) * QUAD; at += CORNER) {
        points.push(this.numbers[at], this.numbers[at + 1], this.numbers[at + 2], this.numbers[at + 3]);
      }
      taken.push({ points, ink: this._words[quad * QUAD + 4] });
    }
    this.count = first;
    return taken;
  }

  /** Edges of all quads from one on: left, top, right, bottom. */
  extentFrom(first: number): [left: number, top: number, right: number, bottom: number] {
    const { numbers } = this;
    let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
    for (let at = first * QUAD; at < this.count * QUAD; at += CORNER) {
      left = Math.min(left, numbers[at]);
      top = Math.min(top, numbers[at + 1]);
      right = Math.max(right, numbers[at]);
      bottom = Math.max(bottom, numbers[at + 1]);
    }
    return [left, top, right, bottom];
  }

  get length(): number {
    return this.count * QUAD;
  }

  private _setCorner(at: number, points: ArrayLike<number>, corner: number, ink: number): void {
    for (let part = 0; part < 4; part++) this.numbers[at + part] = points[corner * 4 + part];
    this._words[at + 4] = ink;
  }

  private _next(): number {
    const at = this.count++ * QUAD;
    if (at + QUAD <= this.numbers.length) return at;
    const before = this._words;
    this.numbers = new Float32Array(before.length * 2);
    this._words = new Uint32Array(this.numbers.buffer);
    this._words.set(before);
    return at;
  }
}
