/*
 * Tests path finding on two levels. Small drawn maps go through AStarInside, which tries a
 * straight line first, then the grid search, and may move the target. Random grids go to
 * GridSearch directly, and the cost of each way found is compared with that of a slow but simple
 * calculation.
 */
import { describe, expect, it } from 'vitest';
import { seededRandom } from '../../engine/base/random';
import { Rectangle } from '../../engine/display/geometry';
import { AStarInside } from './AStarInside';
import { GridSearch } from './GridSearch';
import { MapData } from './MapData';
import { drawMap } from './testing';

function find(rows: string[], from: [number, number], to: [number, number], isReplacing = true) {
  const astar = new AStarInside();
  astar.initFromMap(drawMap(rows));
  return astar.getPatch(...from, ...to, isReplacing)?.map(({ x, y }) => [x, y]);
}

describe('ways on a map', () => {
  const open = ['......', '......', '......'];
  // In '...##' the target (4, 0) is blocked, so columns 3 and 2 are tried and 2 is free. In '#..'
  // the target is in column 0, where that loop stops before its first step. Between touching walls
  // the line check looks at (1, 1) alone, so the corner does not matter.
  it.each([
    ['a free line needs no turn', open, [0, 0], [5, 2], [[5, 2]]],
    ['nobody walks to where he stands', open, [1, 1], [1, 1], undefined],
    ['outside there is nothing', open, [0, 0], [6, 0], undefined],
    ['around a wall: first step, turns, target', ['.....', '.###.', '.....'], [0, 1], [4, 1], 'through free cells'],
    ['between two walls that touch at a corner', ['.#', '#.'], [0, 0], [1, 1], [[1, 1]]],
    ['a blocked target gives way towards the start', ['...##'], [0, 0], [4, 0], [[2, 0]]],
    ['it may give way to the start itself', ['.##'], [0, 0], [2, 0], [[0, 0]]],
    ['a target in the first column never gives way', ['#..'], [2, 0], [0, 0], undefined],
    ['a free target behind walls gives way too', ['...###', '...#.#', '...###'], [0, 1], [4, 1], [[2, 1]]],
  ] as const)('%s', (_name, rows, from, to, expected) => {
    const path = find([...rows], [...from], [...to]);
    // The ways above and below the wall cost the same, so the test does not fix which one is
    // taken.
    if (expected !== 'through free cells') return expect(path).toEqual(expected);
    expect(path!.at(-1)).toEqual(to);
    expect(path!.length).toBeGreaterThan(2);
  });

  it('leaves a blocked target alone when asked', () => {
    expect(find(['...##'], [0, 0], [4, 0], false)).toBeUndefined();
  });

  it('sees what was put on the map and taken away again', () => {
    const map = drawMap(['.....', '.....', '.....']);
    const astar = new AStarInside();
    astar.initFromMap(map);
    // Placed around cell (2, 1) this covers column 2 in rows 0 to 2, the whole height of the map.
    const wall = new Rectangle(0, -1, 1, 3);
    expect(astar.getPatch(0, 1, 4, 1)).toEqual([{ x: 4, y: 1 }]);
    map.updateRoads(MapData.cellToPix(2), MapData.cellToPix(1), wall, true);
    // Only this call needs the grid search; the calls before and after it are answered by the line
    // check, which reads the map itself.
    expect(astar.getPatch(0, 1, 4, 1, false)).toBeUndefined();
    map.updateRoads(MapData.cellToPix(2), MapData.cellToPix(1), wall, false);
    expect(astar.getPatch(0, 1, 4, 1)).toEqual([{ x: 4, y: 1 }]);
  });
});

describe('search', () => {
  /** Costs of the shortest ways from a cell, by trying every step until nothing gets shorter. */
  function costsFrom(start: number, width: number, isWall: (x: number, y: number) => boolean, height: number) {
    const costs = new Array<number>(width * height).fill(Number.POSITIVE_INFINITY);
    costs[start] = 0;
    for (let isChanged = true; isChanged; ) {
      isChanged = false;
      for (let cell = 0; cell < costs.length; cell++) {
        const [x, y] = [cell % width, Math.floor(cell / width)];
        // A wall keeps its infinite cost, so no way can lead through it.
        if (isWall(x, y)) continue;
        for (const dx of [-1, 0, 1]) {
          for (const dy of [-1, 0, 1]) {
            if (x + dx < 0 || x + dx >= width || y + dy < 0 || y + dy >= height) continue;
            // Diagonal steps are allowed between two walls, as GridSearch does by default; both
            // sides must agree on this. The cell itself (dx and dy 0) only offers its own cost
            // plus 10, which changes nothing.
            const cost = costs[(y + dy) * width + x + dx]! + (dx && dy ? 14 : 10);
            if (cost < costs[cell]!) {
              costs[cell] = cost;
              isChanged = true;
            }
          }
        }
      }
    }
    return costs;
  }

  it('finds the shortest way between any two cells, and none where there is none', () => {
    const [width, height] = [13, 9];
    const chance = seededRandom(5);
    for (let round = 0; round < 12; round++) {
      const walls = Array.from({ length: width * height }, () => chance() < 0.35);
      walls[0] = false;
      const isWall = (x: number, y: number) => walls[y * width + x]!;
      // One search serves all targets of a round, so marks left by earlier runs must not disturb
      // later ones.
      const search = new GridSearch();
      search.setWalls(width, height, isWall);
      const costs = costsFrom(0, width, isWall, height);
      for (let target = 1; target < walls.length; target++) {
        if (walls[target]) continue;
        const cells = search.find(0, 0, target % width, Math.floor(target / width));
        let cost = cells ? 0 : Number.POSITIVE_INFINITY;
        // `x` and `y` hold the previous cell, at first the start, which `cells` leaves out. They
        // must be set before `i` moves on. For [1, 1, 2, 1] the cost is 14 + 10 = 24.
        for (let i = 0, x = 0, y = 0; cells && i < cells.length; x = cells[i]!, y = cells[i + 1]!, i += 2) {
          expect(isWall(cells[i]!, cells[i + 1]!)).toBe(false);
          cost += x !== cells[i] && y !== cells[i + 1] ? 14 : 10;
        }
        // Without a way both sides are infinite, which counts as equal.
        expect(cost).toBe(costs[target]);
      }
    }
  });
});
