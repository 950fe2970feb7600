const STRAIGHT = 10;
const DIAGONAL = 14;
/** From above, clockwise. */
const COLUMN_STEPS = [0, 1, 1, 1, 0, -1, -1, -1];
const ROW_STEPS = [-1, -1, 0, 1, 1, 1, 0, -1];
/** Stands for the direction in which the start was reached. */
const AT_START = 8;
/** Costs are stored above the bits of a direction; this is a cost of 1. */
const COST_BITS = 4;
const COST = 1 << COST_BITS;
const DIRECTION = COST - 1;

/**
 * A step raises the estimated length of the path by 28 at most, so that all open cells fit into a ring of lists, one
 * for each length. Taking the next cell then needs no search.
 */
const RING = 32;
/** A cell is entered again for each neighbour that finds a shorter path to it. */
const ENTRIES_PER_CELL = 8;

/**
 * Shortest ways over the free cells of a grid, by A*. Cells are numbers; a border of walls around the grid saves looking
 * for its edges. Nothing is allocated while it searches.
 */
export class GridSearch {
  private _stride = 0;
  private _columns = new Int32Array(0);
  private _rows = new Int32Array(0);
  /** The directions in which one can leave a cell, one bit for each. */
  private _exits = new Uint8Array(0);
  /** Cells of the same number can be reached from each other; 0 are walls. */
  private _regions = new Int32Array(0);

  /**
   * The newest entry of each cell in the open lists. Numbers rise through all searches, so that nothing has to be
   * cleared between them. Finished cells have the last number of their search.
   */
  private _states = new Int32Array(0);
  private _lastState = 0;
  /** The cost of the way to each cell, and in the lowest bits the direction from which it comes. */
  private _ways = new Int32Array(0);

  private _entries = new Int32Array(0);
  private _nexts = new Int32Array(0);
  private readonly _tops = new Int32Array(RING);
  private readonly _firsts = new Int32Array(RING);
  private readonly _lasts = new Int32Array(RING);
  private readonly _offsets = new Int32Array(8);
  private readonly _onward: Uint8Array;

  /** With `cutsCorners` a diagonal step may pass between two walls. */
  constructor(private readonly _cutsCorners = true) {
    this._onward = listOnward(_cutsCorners);
  }

  /** Takes over the walls. The tables are used again when the grid has the size of the last one. */
  setWalls(width: number, height: number, isWall: (column: number, row: number) => boolean): void {
    this._resize(width, height);
    const isFree = this._states.fill(0);
    for (let row = 0, cell = this._stride + 1; row < height; row++, cell += 2) {
      for (let column = 0; column < width; column++, cell++) isFree[cell] = isWall(column, row) ? 0 : 1;
    }
    this._findExits(isFree);
    this._findRegions(isFree);
    this._forget();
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
    for (let cell = target; cell !== start; cell -= this._offsets[this._ways[cell] & DIRECTION]) {
      cells.push(this._rows[cell] - 1, this._columns[cell] - 1);
    }
    return cells.reverse();
  }

  private _resize(width: number, height: number): void {
    const stride = width + 2;
    const size = stride * (height + 2);
    if (stride === this._stride && size === this._states.length) return;
    this._stride = stride;
    this._columns = new Int32Array(size).map((_, cell) => cell % stride);
    this._rows = new Int32Array(size).map((_, cell) => Math.floor(cell / stride));
    this._exits = new Uint8Array(size);
    this._regions = new Int32Array(size);
    this._states = new Int32Array(size);
    this._ways = new Int32Array(size);
    this._entries = new Int32Array(size * ENTRIES_PER_CELL);
    this._nexts = new Int32Array(size * ENTRIES_PER_CELL);
    for (let i = 0; i < 8; i++) this._offsets[i] = ROW_STEPS[i] * stride + COLUMN_STEPS[i];
  }

  private _forget(): void {
    this._states.fill(0);
    this._lastState = 0;
  }

  private _findExits(isFree: Int32Array): void {
    for (let cell = this._stride + 1; cell < isFree.length - this._stride - 1; cell++) {
      let exits = 0;
      for (let direction = 0; direction < 8; direction += 2)
        exits |= isFree[cell + this._offsets[direction]] << direction;
      for (let direction = 1; direction < 8; direction += 2) {
        const isOpen = this._cutsCorners || (exits >> (direction - 1)) & (exits >> ((direction + 1) % 8)) & 1;
        if (isOpen) exits |= isFree[cell + this._offsets[direction]] << direction;
      }
      this._exits[cell] = exits;
    }
  }

  private _findRegions(isFree: Int32Array): void {
    const regions = this._regions.fill(0);
    const queue = this._entries;
    let region = 0;
    for (let first = 0; first < regions.length; first++) {
      if (!isFree[first] || regions[first]) continue;
      regions[first] = ++region;
      queue[0] = first;
      for (let done = 0, count = 1; done < count; done++) {
        for (let exits = this._exits[queue[done]]; exits; exits &= exits - 1) {
          const next = queue[done] + this._offsets[lowest(exits)];
          if (regions[next]) continue;
          regions[next] = region;
          queue[count++] = next;
        }
      }
    }
  }

  private _canReach(start: number, target: number): boolean {
    const region = this._regions[target];
    if (this._regions[start]) return this._regions[start] === region;
    // Out of a wall the first step leads into any free cell beside it.
    return this._offsets.some((offset) => this._regions[start + offset] === region);
  }

  private _run(start: number, target: number): boolean {
    const { _columns, _rows, _exits, _onward, _offsets, _ways, _entries, _nexts, _lasts } = this;
    if (this._lastState > 0x7fffffff - 2 * _entries.length) this._forget();
    const states = this._states;
    const tops = this._tops.fill(0);
    const firsts = this._firsts.fill(0);
    const seen = this._lastState;
    const done = seen + _entries.length;
    this._lastState = done;

    const targetColumn = _columns[target];
    const targetRow = _rows[target];

    let count = 0;
    let current = start;
    // The estimated length of the way through the current cell.
    let length = estimate(_columns[start] - targetColumn, _rows[start] - targetRow);
    _ways[start] = AT_START;
    while (current !== target) {
      states[current] = done;
      const column = _columns[current];
      const row = _rows[current];
      const side =
        (column > targetColumn ? RIGHT : column < targetColumn ? LEFT : 0) +
        (row > targetRow ? BELOW : row < targetRow ? ABOVE : 0);
      const way = _ways[current];
      const currentCost = way & ~DIRECTION;
      for (let ways = _exits[current] & _onward[way & DIRECTION]; ways; ways &= ways - 1) {
        const direction = lowest(ways);
        const next = current + _offsets[direction];
        const state = states[next];
        if (state === done) continue;
        const cost = currentCost + steps[direction];
        if (state > seen && _ways[next] <= (cost | DIRECTION)) continue;
        _ways[next] = cost;
        _entries[++count] = next;
        states[next] = seen + count;
        const list = (length + detours[side + direction]) & (RING - 1);
        // Among equal lengths the newest cell is next, and those that got a shorter way are last.
        if (state <= seen) {
          _nexts[count] = tops[list];
          tops[list] = count;
        } else {
          _nexts[count] = 0;
          if (firsts[list]) _nexts[_lasts[list]] = count;
          else firsts[list] = count;
          _lasts[list] = count;
        }
      }
      // The next cell, skipping entries that a shorter path has replaced.
      const end = length + RING;
      for (let entry = 0; !entry || states[current] !== seen + entry; ) {
        const list = length & (RING - 1);
        entry = tops[list] || firsts[list];
        if (tops[list]) tops[list] = _nexts[entry];
        else if (entry) firsts[list] = _nexts[entry];
        else if (++length === end) return false;
        current = _entries[entry];
      }
    }
    return true;
  }
}

/** Never more than the real distance. Rows count less than columns, so that paths run along the map first. */
function estimate(columns: number, rows: number): number {
  return 10 * Math.abs(columns) + 4 * Math.abs(rows);
}

/** Offsets into `detours`, by where a cell lies from the target. */
const [LEFT, RIGHT, ABOVE, BELOW] = [24, 48, 8, 16];

/** By how much a step makes the estimated way longer, for each direction on each side of the target. */
const detours = new Int32Array(72);
for (const [column, across] of [0, LEFT, RIGHT].entries()) {
  for (const [row, along] of [0, ABOVE, BELOW].entries()) {
    const [columns, rows] = [[0, -1, 1][column], [0, -1, 1][row]];
    for (let direction = 0; direction < 8; direction++) {
      const rest = estimate(columns + COLUMN_STEPS[direction], rows + ROW_STEPS[direction]) - estimate(columns, rows);
      detours[across + along + direction] = rest + (direction & 1 ? DIAGONAL : STRAIGHT);
    }
  }
}

/** What a step costs, with its direction in the lowest bits. */
const steps = Int32Array.from(
  { length: 8 },
  (_, direction) => (direction & 1 ? DIAGONAL : STRAIGHT) * COST + direction,
);

/** The direction of the lowest bit. */
function lowest(bits: number): number {
  return 31 - Math.clz32(bits & -bits);
}

/**
 * For each direction in which a cell was reached, where to go on from there. The cells beside the one it was reached from
 * are left out: that one has found them already, and no way through here is shorter.
 */
function listOnward(cutsCorners: boolean): Uint8Array {
  const onward = new Uint8Array(9).fill(255);
  for (let direction = 0; direction < 8; direction++) {
    // Past a wall the cells at both sides are still new. It stands beside diagonal steps if they may cut corners, else
    // beside straight ones.
    const turns = cutsCorners === (direction % 2 === 1) ? [-2, -1, 0, 1, 2] : [-1, 0, 1];
    onward[direction] = turns.reduce((bits, turn) => bits | (1 << ((direction + turn + 8) % 8)), 0);
  }
  return onward;
}
