import { ColorMatrixFilter, type Filter } from '../display/filters';

/**
 * Colour matrices that are applied while something is drawn. Drawing it aside first is slow on phones, and a list may
 * well hold forty greyed icons. Number 0 changes nothing.
 */
export const ROOM_FOR_PAINTS = 16;

/** 4 rows of 5, as in the filter. */
type Rows = readonly number[];

const SAME: Rows = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];

/** A whole matrix as the filters' program takes it: a column of 4 after the other, and the offsets from 0 to 1. */
export function changeOf(rows: Rows): { factors: Float32Array; offsets: Float32Array } {
  const factors = new Float32Array(16);
  const offsets = new Float32Array(4);
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 4; column++) factors[column * 4 + row] = rows[row * 5 + column];
    offsets[row] = rows[row * 5 + 4] / 255;
  }
  return { factors, offsets };
}

export const noChange = changeOf(SAME);

/**
 * Whether a filter can be applied to each picture by itself: a matrix that changes alpha would show where pictures
 * overlap.
 */
function isPaint(filter: Filter): filter is ColorMatrixFilter {
  if (!(filter instanceof ColorMatrixFilter)) return false;
  const { matrix } = filter;
  return [3, 8, 13, 15, 16, 17, 19].every((at) => !matrix[at]) && matrix[18] === 1;
}

/** Whether colours may leave their range, where the card cuts them off before another matrix can follow. */
const overshoots = (rows: Rows): boolean =>
  [0, 5, 10].some((row) => {
    const [red, green, blue, , offset] = rows.slice(row, row + 5);
    const least = Math.min(red, 0) + Math.min(green, 0) + Math.min(blue, 0) + offset / 255;
    const most = Math.max(red, 0) + Math.max(green, 0) + Math.max(blue, 0) + offset / 255;
    return least < 0 || most > 1.001;
  });

/** The matrix that does what an inner and then an outer one do. */
const joined = (outer: Rows, inner: Rows): Rows =>
  inner.map((_, at) => {
    const row = at - (at % 5);
    let sum = at % 5 === 4 ? outer[row + 4] : 0;
    for (let middle = 0; middle < 4; middle++) sum += outer[row + middle] * inner[middle * 5 + (at % 5)];
    return sum;
  });

export class Paints {
  /** For red, green and blue alone: what each of these adds to them, a column after the other, and the offsets. */
  readonly matrices = new Float32Array(ROOM_FOR_PAINTS * 12);
  /** Grows with every new paint. */
  version = 0;
  private readonly _rows: Rows[] = [];
  private readonly _numbers = new Map<string, number>();
  /** For each paint, the paints that result when a filter is applied below it: a cache for lists of greyed icons. */
  private readonly _below: WeakMap<Filter, number>[] = [];

  constructor() {
    this._add(SAME);
  }

  /** Numbers are valid for one frame. When all are used, the next frame starts over. */
  begin(): void {
    if (this._rows.length < ROOM_FOR_PAINTS) return;
    this._rows.length = this._below.length = 0;
    this._numbers.clear();
    this._add(SAME);
  }

  /** The paint that does what a filter and then an outer paint do; undefined when that needs a surface of its own. */
  join(outer: number, filter: Filter): number | undefined {
    const known = this._below[outer].get(filter);
    if (known !== undefined || !isPaint(filter) || (outer && overshoots(filter.matrix))) return known;
    const number = this._add(outer ? joined(this._rows[outer], filter.matrix) : filter.matrix);
    if (number !== undefined) this._below[outer].set(filter, number);
    return number;
  }

  private _add(rows: Rows): number | undefined {
    const key = rows.join();
    const known = this._numbers.get(key);
    const number = this._rows.length;
    if (known !== undefined || number === ROOM_FOR_PAINTS) return known;
    this._rows.push(rows);
    this._below.push(new WeakMap());
    this._numbers.set(key, number);
    for (let row = 0; row < 3; row++) {
      const [red, green, blue, , offset] = rows.slice(row * 5, row * 5 + 5);
      for (const [column, part] of [red, green, blue, offset / 255].entries()) {
        this.matrices[number * 12 + column * 3 + row] = part;
      }
    }
    this.version++;
    return number;
  }
}
