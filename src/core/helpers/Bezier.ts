import type { PointLike } from '../../engine/display/geometry';

/** A cubic curve through four control points. */
export class Bezier {
  private readonly _x: Coefficients;
  private readonly _y: Coefficients;

  constructor(p0: PointLike, p1: PointLike, p2: PointLike, p3: PointLike) {
    this._x = coefficients(p0.x, p1.x, p2.x, p3.x);
    this._y = coefficients(p0.y, p1.y, p2.y, p3.y);
  }

  /** The point at `t`, from 0 at the beginning to 1 at the end. */
  Get(t: number, output: PointLike): PointLike {
    output.x = valueAt(this._x, t);
    output.y = valueAt(this._y, t);
    return output;
  }
}

type Coefficients = readonly [a: number, b: number, c: number, start: number];

function coefficients(p0: number, p1: number, p2: number, p3: number): Coefficients {
  const c = 3 * (p1 - p0);
  const b = 3 * (p2 - p1) - c;
  return [p3 - p0 - c - b, b, c, p0];
}

function valueAt([a, b, c, start]: Coefficients, t: number): number {
  return ((a * t + b) * t + c) * t + start;
}
