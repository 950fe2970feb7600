export type Point = readonly [x: number, y: number];

/** A soft line through some points, as a path to draw and as short straight pieces to measure by. */
export interface Curve {
  d: string;
  points: Point[];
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
  return { d: isClosed ? `${d}z` : d, points };
}

export function isInside([x, y]: Point, { points }: Curve): boolean {
  let isIn = false;
  for (let i = 0, j = points.length - 1; i < points.length; j = i++) {
    const [xi, yi] = points[i]!;
    const [xj, yj] = points[j]!;
    if (yi > y !== yj > y && x < ((xj - xi) * (y - yi)) / (yj - yi) + xi) isIn = !isIn;
  }
  return isIn;
}

/** From a point to the nearest piece of the line. */
export function distanceTo([x, y]: Point, { points }: Curve): number {
  let least = Infinity;
  for (let i = 1; i < points.length; i++) {
    const [ax, ay] = points[i - 1]!;
    const [dx, dy] = [points[i]![0] - ax, points[i]![1] - ay];
    const part = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy || 1)));
    least = Math.min(least, Math.hypot(x - ax - part * dx, y - ay - part * dy));
  }
  return least;
}
