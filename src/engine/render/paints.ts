import { ColorMatrixFilter, type Filter } from '../display/filters';

/**
 * Colour matrices that are applied while something is drawn. Drawing it aside first is slow on phones, and a list may
 * well hold forty greyed icons. Number 0 changes nothing.
 */
export const ROOM_FOR_PAINTS = 16;

/** 4 rows of 5, as in the filter. */
type Rows = readonly number[];

const SAME: Rows = [1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0];

/** A matrix as programs take it: a column of 4 after the other, and the offsets from 0 to 1. */
export function paintOf(rows: Rows): { factors: Float32Array; offsets: Float32Array } {
  const factors = new Float32Array(16);
  const offsets = new Float32Array(4);
  for (let row = 0; row < 4; row++) {
    for (let column = 0; column < 4; column++) factors[column * 4 + row] = rows[row * 5 + column];
    offsets[row] = rows[row * 5 + 4] / 255;
  }
  return { factors, offsets };
}

export const noPaint = paintOf(SAME);

export class Paints {
  readonly factors = new Float32Array(ROOM_FOR_PAINTS * 16);
  readonly offsets = new Float32Array(ROOM_FOR_PAINTS * 4);
  /** Grows with every new paint. */
  version = 0;
  private readonly _rows: Rows[] = [];
  private readonly _numbers = new Map<string, number>();

  constructor() {
    this._add(SAME);
  }

  /**
   * The number of a filter that can be applied to each picture by itself, else 0: a matrix that changes alpha would
   * show where pictures overlap.
   */
  find(filters: readonly Filter[] | null): number {
    const filter = filters?.length === 1 ? filters[0] : undefined;
    if (!(filter instanceof ColorMatrixFilter)) return 0;
    const { matrix } = filter;
    const keepsAlpha = [15, 16, 17, 19].every((at) => !matrix[at]) && matrix[18] === 1;
    return keepsAlpha && !matrix[3] && !matrix[8] && !matrix[13] ? this._add(matrix) : 0;
  }

  /** The paint that does what an inner and then an outer one do. */
  join(outer: number, inner: number): number {
    if (!outer || !inner) return outer || inner;
    const [first, second] = [this._rows[inner], this._rows[outer]];
    const joined = first.map((_, at) => {
      const row = at - (at % 5);
      let sum = at % 5 === 4 ? second[row + 4] : 0;
      for (let middle = 0; middle < 4; middle++) sum += second[row + middle] * first[middle * 5 + (at % 5)];
      return sum;
    });
    return this._add(joined) || inner;
  }

  private _add(rows: Rows): number {
    const key = rows.join();
    const known = this._numbers.get(key);
    if (known !== undefined) return known;
    const number = this._rows.length;
    if (number === ROOM_FOR_PAINTS) return 0;
    this._rows.push(rows);
    this._numbers.set(key, number);
    const { factors, offsets } = paintOf(rows);
    this.factors.set(factors, number * 16);
    this.offsets.set(offsets, number * 4);
    this.version++;
    return number;
  }
}
