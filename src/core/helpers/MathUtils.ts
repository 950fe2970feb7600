import { random } from '../../engine/base/random';
import type { PointLike } from '../../engine/display/geometry';

const shortest = 0.0000099;
let lastId = 0;

/** Geometry and chance. Points are written into the one that the caller gives. */
export class MathUtils {
  static Clamp(value: number, low: number, high: number): number {
    return Math.max(low, Math.min(value, high));
  }

  /** Rounds down, but forgives rounding errors: 100 * 1.15, which is 114.99999999999999, gives 115. */
  static Floor(value: number): number {
    return Math.floor(value + 1e-6);
  }

  static Lerp(x1: number, y1: number, x2: number, y2: number, t: number, output: PointLike): PointLike {
    const part = MathUtils.Clamp(t, 0, 1);
    output.x = x1 + (x2 - x1) * part;
    output.y = y1 + (y2 - y1) * part;
    return output;
  }

  /** The direction with length 1; nothing but zeros for a vector without length. */
  static Normalize(x: number, y: number, output: PointLike): PointLike {
    const length = Math.hypot(x, y);
    output.x = length > shortest ? x / length : 0;
    output.y = length > shortest ? y / length : 0;
    return output;
  }

  /** The direction with the given length, in whole numbers. */
  static VectorMagnitude(x: number, y: number, length: number, output: PointLike): PointLike {
    MathUtils.Normalize(x, y, output);
    output.x = Math.round(output.x * length);
    output.y = Math.round(output.y * length);
    return output;
  }

  static getAngle(radians: number): number {
    return (radians * 180) / Math.PI;
  }

  static getRadian(degrees: number): number {
    return (degrees * Math.PI) / 180;
  }

  /** The direction from the first point to the second. */
  static getRadian2(x1: number, y1: number, x2: number, y2: number): number {
    return Math.atan2(y2 - y1, x2 - x1);
  }

  static getDistance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  /** Both ends included. */
  static limitInteger(min: number, max: number): number {
    return min + Math.floor(random() * (max - min + 1));
  }

  static randomArray<T>(list: readonly T[]): T {
    return list[Math.floor(random() * list.length)];
  }

  /** A text that no other call gives. */
  static createUUID(): string {
    return `uuid_${++lastId}`;
  }
}
