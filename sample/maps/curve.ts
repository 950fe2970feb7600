export type Point = readonly [x: number, y: number];

/** A soft line through some points, as a path to draw and as short straight pieces to measure by. */
export interface Curve {
  d: string;
  points: Point[];
  /** The lines are measured tens of thousands of times: most places lie beyond the ends of a small one. */
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const PIECES = 8;

const round = (value: number): number => Math.round(value * 10) / 10;

/** Goes through all points; a closed one ends where it began. */
export function curve(through: readonly Point[], isClosed: boolean): Curve {
  const count = through.length;
  const at = (index: number): Point =>
    isClosed ? through[(index + count) % count]! : through[Math.max(0, Math.min(count - 1, index))]!;
  const points: Point[] = [at(0)];
  let d = `M${at(0).map(round).join(' ')}`;
  for (let i = 0; i < (isClosed ? count : count - 1); i++) {
    const [p0, p1, p2, p3] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
    const c1: Point = [p1[0] + (p2[0] - p0[0]) / 6, p1[1] + (p2[1] - p0[1]) / 6];
    const c2: Point = [p2[0] - (p3[0] - p1[0]) / 6, p2[1] - (p3[1] - p1[1]) / 6];
    d += `C${[...c1, ...c2, ...p2].map(round).join(' ')}`;
    for (let piece = 1; piece <= PIECES; piece++) {
      const t = piece / PIECES;
      const mix = (axis: 0 | 1) =>
        (1 - t) ** 3 * p1[axis] + 3 * (1 - t) ** 2 * t * c1[axis] + 3 * (1 - t) * t ** 2 * c2[axis] + t ** 3 * p2[axis];
      points.push([mix(0), mix(1)]);
    }
  }
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  return { d: isClosed ? `${d}z` : d, points, left, top, right, bottom };
}

export function isInside([x, y]: Point, { points, left, top, right, bottom }: Curve): boolean {
  if (x < left || x > right || y < top || y > bottom) return false;
  let isIn = false;
  let last = points[points.length - 1]!;
  for (let i = 0; i < points.length; i++) {
    const point = points[i]!;
    if (point[1] > y !== last[1] > y) {
      const crossing = ((last[0] - point[0]) * (y - point[1])) / (last[1] - point[1]) + point[0];
      if (x < crossing) isIn = !isIn;
    }
    last = point;
  }
  return isIn;
}

/** From a point to the nearest piece of the line. */
export function distanceTo([x, y]: Point, { points }: Curve): number {
  let least = Infinity;
  for (let i = 1; i < points.length; i++) {
    const start = points[i - 1]!;
    const dx = points[i]![0] - start[0];
    const dy = points[i]![1] - start[1];
    const part = Math.max(0, Math.min(1, ((x - start[0]) * dx + (y - start[1]) * dy) / (dx * dx + dy * dy || 1)));
    const awayX = x - start[0] - part * dx;
    const awayY = y - start[1] - part * dy;
    least = Math.min(least, awayX * awayX + awayY * awayY);
  }
  return Math.sqrt(least);
}
