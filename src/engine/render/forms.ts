import type { ShapeCommand } from '../display/visuals';

/** A convex area of one colour: x and y of each corner. */
export interface Form {
  readonly points: readonly number[];
  readonly color: number;
  readonly alpha: number;
}

interface Path {
  points: number[];
  isClosed: boolean;
}

type Ink = { color: number; alpha: number };

/** How far the edges of a curve may lie beside it, in units. */
const ROUNDNESS = 0.1;

/** Cuts a shape into convex areas. A filled path must be visible as a whole from its first point, as slices of pies are. */
export function formsOf(commands: readonly ShapeCommand[]): Form[] {
  const forms: Form[] = [];
  let paths: Path[] = [];
  let fill: Ink | undefined;
  let line: (Ink & { width: number }) | undefined;
  const finish = () => {
    for (const path of paths) {
      if (fill)
        for (const points of convexParts(path.points)) forms.push({ points, color: fill.color, alpha: fill.alpha });
      if (line)
        for (const points of bandOf(path, line.width)) forms.push({ points, color: line.color, alpha: line.alpha });
    }
    paths = [];
  };
  for (const command of commands) {
    if (command.op === 'fill' || command.op === 'endFill' || command.op === 'line') {
      finish();
      if (command.op === 'line') line = command.width > 0 ? command : undefined;
      else fill = command.op === 'fill' ? command : undefined;
    } else addToPath(paths, command);
  }
  finish();
  return forms;
}

type PathCommand = Exclude<ShapeCommand, { op: 'fill' | 'endFill' | 'line' }>;

function addToPath(paths: Path[], command: PathCommand): void {
  const closed = (points: number[]) => paths.push({ points, isClosed: true });
  if (command.op === 'rect') closed(rectangleOf(command));
  else if (command.op === 'circle') {
    const { x, y, radius } = command;
    closed(arcOf(x, y, radius, 0, Math.PI * 2).slice(2));
  } else {
    if (command.op === 'moveTo' || !paths.length) paths.push({ points: [], isClosed: false });
    const { points } = paths.at(-1)!;
    if (command.op === 'arc') points.push(...arcOf(command.x, command.y, command.radius, ...turnOf(command)));
    else points.push(command.x, command.y);
  }
}

/** Begin and end of an arc, the end lying in its direction. */
function turnOf({ from, to, anticlockwise }: PathCommand & { op: 'arc' }): [from: number, to: number] {
  const full = Math.PI * 2;
  const way = anticlockwise ? from - to : to - from;
  const turn = way >= full ? full : ((way % full) + full) % full;
  return [from, anticlockwise ? from - turn : from + turn];
}

function arcOf(x: number, y: number, radius: number, from: number, to: number): number[] {
  const step = Math.acos(1 - Math.min(1, ROUNDNESS / radius)) * 2;
  const steps = Math.max(1, Math.ceil(Math.abs(to - from) / step));
  return Array.from({ length: steps + 1 }, (_, index) => from + ((to - from) * index) / steps).flatMap((angle) => [
    x + Math.cos(angle) * radius,
    y + Math.sin(angle) * radius,
  ]);
}

function rectangleOf({ x, y, width, height, radius: wanted }: PathCommand & { op: 'rect' }): number[] {
  const right = x + width;
  const bottom = y + height;
  const radius = Math.min(wanted, width / 2, height / 2);
  if (radius <= 0) return [x, y, right, y, right, bottom, x, bottom];
  const quarter = Math.PI / 2;
  return [
    ...arcOf(x + radius, y + radius, radius, 2 * quarter, 3 * quarter),
    ...arcOf(right - radius, y + radius, radius, 3 * quarter, 4 * quarter),
    ...arcOf(right - radius, bottom - radius, radius, 0, quarter),
    ...arcOf(x + radius, bottom - radius, radius, quarter, 2 * quarter),
  ];
}

/** Slices from the first point, each as large as it can be without a dent. */
function convexParts(points: readonly number[]): number[][] {
  const parts: number[][] = [];
  const way = directionAround(points);
  for (let at = 2; at + 2 < points.length; ) {
    const part = [...points.slice(0, 2), ...points.slice(at, at + 4)];
    for (at += 2; at + 2 < points.length; at += 2) {
      const next = points.slice(at + 2, at + 4);
      const around = [...part.slice(-4), ...next, ...part.slice(0, 4)];
      if ([0, 2, 4].some((corner) => turnAt(around, corner) * way < 0)) break;
      part.push(...next);
    }
    parts.push(part);
  }
  return parts;
}

/** 1 for points that go round clockwise, else -1. */
function directionAround(points: readonly number[]): number {
  let area = 0;
  for (let at = 2; at + 2 < points.length; at += 2)
    area += turnAt([...points.slice(0, 2), ...points.slice(at, at + 4)], 0);
  return area < 0 ? -1 : 1;
}

/** Above 0 where three corners from that number on turn to the right. */
function turnAt(points: readonly number[], at: number): number {
  const [ax, ay, bx, by, cx, cy] = points.slice(at, at + 6);
  return (bx - ax) * (cy - by) - (by - ay) * (cx - bx);
}

/** An outline: one quad for each stretch, meeting its neighbours at half the angle. */
function bandOf({ points, isClosed }: Path, width: number): number[][] {
  const count = points.length / 2;
  const corner = (index: number) => {
    const at = isClosed ? (index + count) % count : Math.max(0, Math.min(count - 1, index));
    return [points[at * 2], points[at * 2 + 1]];
  };
  /** From the middle of the line to its edge at a corner. */
  const edgeAt = (index: number) => {
    const [x, y] = corner(index);
    const before = directionOf(corner(index - 1), [x, y]);
    const after = directionOf([x, y], corner(index + 1));
    const [first, second] = [before ?? after ?? [1, 0], after ?? before ?? [1, 0]];
    const [sumX, sumY] = [-first[1] - second[1], first[0] + second[0]];
    const length = sumX * -first[1] + sumY * first[0];
    const reach = width / 2 / Math.max(length, 0.5);
    return [x, y, sumX * reach, sumY * reach];
  };
  const bands: number[][] = [];
  for (let index = 0; index < (isClosed ? count : count - 1); index++) {
    const [x, y, edgeX, edgeY] = edgeAt(index);
    const [nextX, nextY, nextEdgeX, nextEdgeY] = edgeAt(index + 1);
    bands.push([
      x + edgeX,
      y + edgeY,
      nextX + nextEdgeX,
      nextY + nextEdgeY,
      nextX - nextEdgeX,
      nextY - nextEdgeY,
      x - edgeX,
      y - edgeY,
    ]);
  }
  return bands;
}

function directionOf([fromX, fromY]: readonly number[], [toX, toY]: readonly number[]): [number, number] | undefined {
  const length = Math.hypot(toX - fromX, toY - fromY);
  return length ? [(toX - fromX) / length, (toY - fromY) / length] : undefined;
}
