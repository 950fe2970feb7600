/** Ways on a grid for `c-path.mjs`, whose rule is that no corner is cut. */
import { GridSearch } from '../src/battle/map/GridSearch';

export function open(width: number, height: number, blocked: Uint8Array) {
  const search = new GridSearch(false);
  search.setWalls(width, height, (column, row) => blocked[row * width + column] === 1);
  return {
    find(x0: number, y0: number, x1: number, y1: number): number[] {
      const cells = search.find(x0, y0, x1, y1);
      return cells ? [x0, y0, ...cells] : [];
    },
  };
}
