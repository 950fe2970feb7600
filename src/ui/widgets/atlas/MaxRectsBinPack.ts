import { Rectangle } from '../../../engine/display/geometry';

/** The rules by which a free place is chosen. */
export enum FreeRectangleChoiceHeuristic {
  BestShortSideFit = 0,
  BottomLeftRule = 1,
  ContactPointRule = 2,
  BestLongSideFit = 3,
  BestAreaFit = 4,
}

/** Lower is better; the second number decides between equals. */
type Score = readonly [first: number, second: number];

const isBetter = (a: Score, b: Score) => a[0] < b[0] || (a[0] === b[0] && a[1] < b[1]);

/** Length that two stretches of a line have in common. */
const common = (from1: number, to1: number, from2: number, to2: number) =>
  Math.max(0, Math.min(to1, to2) - Math.max(from1, from2));

const holds = (outer: Rectangle, inner: Rectangle) =>
  inner.x >= outer.x &&
  inner.y >= outer.y &&
  inner.x + inner.width <= outer.x + outer.width &&
  inner.y + inner.height <= outer.y + outer.height;

const isPowerOfTwo = (size: number) => Number.isInteger(Math.log2(size));

/**
 * Packs rectangles into a square or oblong bin. It keeps the largest free rectangles, which may overlap, and places
 * each new rectangle in the corner of one of them.
 */
export class MaxRectsBinPack {
  usedRectangles: Rectangle[] = [];
  freeRectangles: Rectangle[] = [];
  binWidth = 0;
  binHeight = 0;
  allowRotations = true;

  constructor(width: number, height: number, rotations = true) {
    this.init(width, height, rotations);
  }

  init(width: number, height: number, rotations = true): void {
    if (!isPowerOfTwo(width) || !isPowerOfTwo(height)) throw new Error('Must be 2,4,8,16,32,...512,1024,...');
    this.binWidth = width;
    this.binHeight = height;
    this.allowRotations = rotations;
    this.usedRectangles = [];
    this.freeRectangles = [new Rectangle(0, 0, width, height)];
  }

  /** Where the rectangle was put, turned if need be. One that finds no place has the height 0. */
  insert(width: number, height: number, method = FreeRectangleChoiceHeuristic.BestAreaFit): Rectangle {
    let best: Score = [Number.POSITIVE_INFINITY, 0];
    let place = new Rectangle(0, 0, 0, 0);
    const sizes = [[width, height], ...(this.allowRotations ? [[height, width]] : [])] as [number, number][];
    for (const free of this.freeRectangles) {
      for (const [w, h] of sizes) {
        if (w > free.width || h > free.height) continue;
        const score = this._rate(free, w, h, method);
        if (!isBetter(score, best)) continue;
        best = score;
        place = new Rectangle(free.x, free.y, w, h);
      }
    }
    if (place.height) this._take(place);
    return place;
  }

  private _rate(free: Rectangle, width: number, height: number, method: FreeRectangleChoiceHeuristic): Score {
    const restX = free.width - width;
    const restY = free.height - height;
    const short = Math.min(restX, restY);
    switch (method) {
      case FreeRectangleChoiceHeuristic.BestShortSideFit:
        return [short, Math.max(restX, restY)];
      case FreeRectangleChoiceHeuristic.BestLongSideFit:
        return [Math.max(restX, restY), short];
      case FreeRectangleChoiceHeuristic.BottomLeftRule:
        return [free.y + height, free.x];
      case FreeRectangleChoiceHeuristic.ContactPointRule:
        return [-this._contact(free.x, free.y, width, height), 0];
      default:
        return [free.width * free.height - width * height, short];
    }
  }

  /** Length of the edges that would lie at the bin's border or at others. */
  private _contact(x: number, y: number, width: number, height: number): number {
    let length = 0;
    if (x === 0 || x + width === this.binWidth) length += height;
    if (y === 0 || y + height === this.binHeight) length += width;
    for (const used of this.usedRectangles) {
      const [right, bottom] = [used.x + used.width, used.y + used.height];
      if (used.x === x + width || right === x) length += common(used.y, bottom, y, y + height);
      if (used.y === y + height || bottom === y) length += common(used.x, right, x, x + width);
    }
    return length;
  }

  private _take(place: Rectangle): void {
    const parts = this.freeRectangles.flatMap((free) => without(free, place));
    this.freeRectangles = parts.filter(
      (part, index) =>
        !parts.some((other, at) => at !== index && holds(other, part) && !(holds(part, other) && at > index)),
    );
    this.usedRectangles.push(place);
  }
}

/** The largest rectangles that are left of a free one beside a placed one. */
function without(free: Rectangle, placed: Rectangle): Rectangle[] {
  const [right, bottom] = [free.x + free.width, free.y + free.height];
  const [placedRight, placedBottom] = [placed.x + placed.width, placed.y + placed.height];
  const isApart = placed.x >= right || placedRight <= free.x || placed.y >= bottom || placedBottom <= free.y;
  if (isApart) return [free];
  const parts: Rectangle[] = [];
  if (placed.y > free.y) parts.push(new Rectangle(free.x, free.y, free.width, placed.y - free.y));
  if (placedBottom < bottom) parts.push(new Rectangle(free.x, placedBottom, free.width, bottom - placedBottom));
  if (placed.x > free.x) parts.push(new Rectangle(free.x, free.y, placed.x - free.x, free.height));
  if (placedRight < right) parts.push(new Rectangle(placedRight, free.y, right - placedRight, free.height));
  return parts;
}
