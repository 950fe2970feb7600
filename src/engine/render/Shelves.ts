/** A place in a page. */
export interface Spot {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Gap {
  from: number;
  to: number;
}

interface Shelf {
  y: number;
  height: number;
  /**
   * Sorted by `from`, without overlaps or touching neighbours. A full shelf has an empty list.
   */
  gaps: Gap[];
}

/** Shelves are this much higher than a text at most, and multiples of it, so that others fit in later. */
const STEP = 4;

/** Packs rectangles of similar heights into rows of a page and takes them back one by one. */
export class Shelves {
  /**
   * Ordered by `y` and covering the page's whole height, so that neighbours in the list are
   * neighbours on the page. Splitting and joining rely on it.
   */
  private readonly _shelves: Shelf[];

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this._shelves = [this._emptyShelf(0, height)];
  }

  /**
   * One shelf is enough to look at, because empty neighbours are joined as soon as the last spot
   * of a shelf comes back.
   */
  get isEmpty(): boolean {
    return this._shelves.length === 1 && this._isEmpty(this._shelves[0]);
  }

  take(width: number, height: number): Spot | undefined {
    const step = Math.ceil(height / STEP) * STEP;
    let best: Shelf | undefined;
    for (const shelf of this._shelves) {
      // The lowest shelf that fits wins, and among equals the upper one.
      if (shelf.height < height || (best && best.height <= shelf.height)) continue;
      // An empty shelf must hold the rounded height, since it is cut down to that. One in use may
      // be a quarter higher at most: a height of 13 gives a step of 16, so a used shelf of 20 will
      // do and one of 24 is passed over.
      if (this._isEmpty(shelf) ? shelf.height < step : shelf.height > step * 1.25) continue;
      if (shelf.gaps.some((gap) => gap.to - gap.from >= width)) best = shelf;
    }
    if (!best) return undefined;
    // Has to happen while the shelf is still empty, as the part split off starts with a gap over
    // the full width.
    if (this._isEmpty(best) && best.height > step) this._split(best, step);
    const gap = best.gaps.find(({ from, to }) => to - from >= width)!;
    const spot = { x: gap.from, y: best.y, width, height };
    gap.from += width;
    if (gap.from === gap.to) best.gaps.splice(best.gaps.indexOf(gap), 1);
    return spot;
  }

  /**
   * The shelf is found by `y` alone, which stays the same while anything lies on it. So a spot
   * must come from this page's `take`, unchanged, and be returned once.
   */
  giveBack({ x, y, width }: Spot): void {
    const shelf = this._shelves.find((other) => other.y === y)!;
    let at = shelf.gaps.findIndex((gap) => gap.from > x);
    if (at < 0) at = shelf.gaps.length;
    const before = shelf.gaps[at - 1];
    const after = shelf.gaps[at];
    const touchesBefore = before?.to === x;
    const touchesAfter = after?.from === x + width;
    // With gaps 0 to 10 and 30 to 256, returning 10 to 30 closes the hole and leaves the single
    // gap 0 to 256.
    if (touchesBefore && touchesAfter) {
      before.to = after.to;
      shelf.gaps.splice(at, 1);
    } else if (touchesBefore) before.to += width;
    else if (touchesAfter) after.from -= width;
    else shelf.gaps.splice(at, 0, { from: x, to: x + width });
    if (this._isEmpty(shelf)) this._join(shelf);
  }

  private _isEmpty({ gaps }: Shelf): boolean {
    return gaps.length === 1 && gaps[0].to - gaps[0].from === this.width;
  }

  private _emptyShelf(y: number, height: number): Shelf {
    return { y, height, gaps: [{ from: 0, to: this.width }] };
  }

  private _split(shelf: Shelf, height: number): void {
    const rest = this._emptyShelf(shelf.y + height, shelf.height - height);
    shelf.height = height;
    this._shelves.splice(this._shelves.indexOf(shelf) + 1, 0, rest);
  }

  /** Empty neighbours become one, so that higher texts find room again. */
  private _join(shelf: Shelf): void {
    const at = this._shelves.indexOf(shelf);
    const next = this._shelves[at + 1];
    // The next shelf goes first: `at` stays valid, and the previous one then takes over the height
    // of both.
    if (next && this._isEmpty(next)) {
      shelf.height += next.height;
      this._shelves.splice(at + 1, 1);
    }
    const previous = this._shelves[at - 1];
    if (previous && this._isEmpty(previous)) {
      previous.height += shelf.height;
      this._shelves.splice(at, 1);
    }
  }
}
