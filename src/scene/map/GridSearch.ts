const STRAIGHT = 10;
const DIAGONAL = 14;
/** From above, clockwise. */
const COLUMN_STEPS = [0, 1, 1, 1, 0, -1, -1, -1];
const ROW_STEPS = [-1, -1, 0, 1, 1, 1, 0, -1];

/**
 * A step raises the estimated length of the way by 28 at most, so that all cells in the open list fit into a ring of
 * lists, one for each length. Taking the next cell then needs no search.
 */
const RING = 32;

/**
 * Shortest ways over the free cells of a grid, by A*. Cells are numbers; a border of walls around the grid saves looking
 * for its edges. Nothing is allocated while it searches.
 */
export class GridSearch {
  private _width = 0;
  private _stride = 0;
  private _walls = new Uint8Array(0);
  /** Cells of the same number can be reached from each other; 0 are walls. */
  private _regions = new Uint32Array(0);
  private _areRegionsKnown = false;

  private _search = 0;
  /** Twice the number of the search that saw the cell last, and one more when it is done with it. */
  private _marks = new Int32Array(0);
  private _costs = new Int32Array(0);
  private _totals = new Int32Array(0);
  private _parents = new Int32Array(0);
  private _above = new Int32Array(0);
  private _below = new Int32Array(0);
  private readonly _tops = new Int32Array(RING);
  private readonly _bottoms = new Int32Array(RING);
  private readonly _offsets = new Int32Array(8);

  /** With `cutsCorners` a diagonal step may pass between two walls. */
  constructor(private readonly _cutsCorners = true) {}

  /** Takes over the walls. The tables are used again when the grid has the size of the last one. */
  setWalls(width: number, height: number, isWall: (column: number, row: number) => boolean): void {
    this._resize(width, height);
    for (let row = 0, cell = this._stride + 1; row < height; row++, cell += 2) {
      for (let column = 0; column < width; column++, cell++) this._walls[cell] = isWall(column, row) ? 1 : 0;
    }
    this._areRegionsKnown = false;
  }

  /**
   * The cells after the start up to the target, as columns and rows in turn. Nothing when no way leads there. The target
   * has to be free, the start may be a wall.
   */
  find(startColumn: number, startRow: number, targetColumn: number, targetRow: number): number[] | undefined {
    const start = (startRow + 1) * this._stride + startColumn + 1;
    const target = (targetRow + 1) * this._stride + targetColumn + 1;
    if (!this._canReach(start, target) || !this._run(start, target)) return undefined;
    const cells: number[] = [];
    for (let cell = target; cell !== start; cell = this._parents[cell]!) {
      cells.push(Math.floor(cell / this._stride) - 1, (cell % this._stride) - 1);
    }
    return cells.reverse();
  }

  private _resize(width: number, height: number): void {
    const size = (width + 2) * (height + 2);
    if (width === this._width && size === this._walls.length) return;
    this._width = width;
    this._stride = width + 2;
    this._walls = new Uint8Array(size).fill(1);
    this._regions = new Uint32Array(size);
    this._marks = new Int32Array(size);
    this._costs = new Int32Array(size);
    this._totals = new Int32Array(size);
    this._parents = new Int32Array(size);
    this._above = new Int32Array(size);
    this._below = new Int32Array(size);
    this._search = 0;
    for (let i = 0; i < 8; i++) this._offsets[i] = ROW_STEPS[i]! * this._stride + COLUMN_STEPS[i]!;
  }

  private _canReach(start: number, target: number): boolean {
    if (!this._areRegionsKnown) this._findRegions();
    const region = this._regions[target];
    if (this._regions[start]) return this._regions[start] === region;
    // Out of a wall the first step leads into any free cell beside it.
    return this._offsets.some((offset) => this._regions[start + offset] === region);
  }

  private _findRegions(): void {
    this._areRegionsKnown = true;
    const regions = this._regions.fill(0);
    const queue = this._above;
    // Where corners are not cut, cells that touch at a corner only are apart.
    const step = this._cutsCorners ? 1 : 2;
    let region = 0;
    for (let first = 0; first < regions.length; first++) {
      if (this._walls[first] || regions[first]) continue;
      regions[first] = ++region;
      queue[0] = first;
      for (let done = 0, count = 1; done < count; done++) {
        for (let i = 0; i < 8; i += step) {
          const next = queue[done]! + this._offsets[i]!;
          if (this._walls[next] || regions[next]) continue;
          regions[next] = region;
          queue[count++] = next;
        }
      }
    }
  }

  private _run(start: number, target: number): boolean {
    const stride = this._stride;
    const walls = this._walls;
    const marks = this._marks;
    const costs = this._costs;
    const parents = this._parents;
    const offsets = this._offsets;
    const tops = this._tops.fill(0);
    this._bottoms.fill(0);
    const opened = ++this._search * 2;
    const closed = opened + 1;
    const targetColumn = target % stride;
    const targetRow = Math.floor(target / stride);

    let current = start;
    costs[start] = 0;
    let total = estimate((start % stride) - targetColumn, Math.floor(start / stride) - targetRow);
    while (current !== target) {
      marks[current] = closed;
      const row = Math.floor(current / stride);
      const columnsAway = current - row * stride - targetColumn;
      const rowsAway = row - targetRow;
      for (let i = 0; i < 8; i++) {
        const next = current + offsets[i]!;
        if (walls[next] || marks[next] === closed) continue;
        if (i & 1 && !this._cutsCorners && (walls[current + offsets[i - 1]!] || walls[current + offsets[(i + 1) & 7]!]))
          continue;
        const cost = costs[current]! + (i & 1 ? DIAGONAL : STRAIGHT);
        const isOpen = marks[next] === opened;
        if (isOpen && costs[next]! <= cost) continue;
        if (isOpen) this._take(next);
        marks[next] = opened;
        parents[next] = current;
        costs[next] = cost;
        this._totals[next] = cost + estimate(columnsAway + COLUMN_STEPS[i]!, rowsAway + ROW_STEPS[i]!);
        if (isOpen) this._putBelow(next);
        else this._putAbove(next);
      }
      const end = total + RING;
      while (total < end && !tops[total % RING]) total++;
      if (total === end) return false;
      current = tops[total % RING]!;
      this._take(current);
    }
    return true;
  }

  // The open list. Of cells with equal totals the newest is next, and one that got a shorter way is last.

  private _putAbove(cell: number): void {
    const list = this._totals[cell]! % RING;
    const top = this._tops[list]!;
    this._above[cell] = 0;
    this._below[cell] = top;
    if (top) this._above[top] = cell;
    else this._bottoms[list] = cell;
    this._tops[list] = cell;
  }

  private _putBelow(cell: number): void {
    const list = this._totals[cell]! % RING;
    const bottom = this._bottoms[list]!;
    this._below[cell] = 0;
    this._above[cell] = bottom;
    if (bottom) this._below[bottom] = cell;
    else this._tops[list] = cell;
    this._bottoms[list] = cell;
  }

  private _take(cell: number): void {
    const list = this._totals[cell]! % RING;
    const above = this._above[cell]!;
    const below = this._below[cell]!;
    if (above) this._below[above] = below;
    else this._tops[list] = below;
    if (below) this._above[below] = above;
    else this._bottoms[list] = above;
  }
}

/** Rows count less than columns, so that ways run along the map first. Never more than what is left to walk. */
function estimate(columns: number, rows: number): number {
  return 10 * Math.abs(columns) + 4 * Math.abs(rows);
}
