/*
 * Tests MapData on maps drawn as text: converting pixels, reading cells, blocking them, and
 * looking for places. Cells are 64 pixels wide, so the centre of cell 0 is at 32. Most expected
 * numbers follow from these two values.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { seedRandom } from '../../engine/base/random';
import { Rectangle } from '../../engine/display/geometry';
import { MapData } from './MapData';
import { drawMap } from './testing';

describe('map', () => {
  afterEach(() => seedRandom(undefined));

  it('turns pixels into cells and back', () => {
    // Rounding down keeps pixel -1 out of column 0. The method is passed without its class, so it
    // must not rely on `this`.
    expect([63, 64, -1].map(MapData.pixToCell)).toEqual([0, 1, -1]);
    expect(MapData.toPixPoints([{ x: 0, y: 2 }])).toEqual([{ x: 32, y: 160 }]);
  });

  it('tells free, blocked and hidden cells, also beyond its edges', () => {
    const map = drawMap(['.#~']);
    expect([-1, 0, 1, 2, 3].map((column) => map.checkWalkable(column, 0))).toEqual([false, true, false, true, false]);
    // Row 1 gives index 3, past the data, and row -1 gives index -3.
    expect([map.checkAlpha(2, 0), map.checkAlpha(0, 0), map.checkAlpha(0, 1), map.checkAlpha(0, -1)]).toEqual([
      true,
      false,
      true,
      false,
    ]);
  });

  it('keeps a cell blocked until all things have left it', () => {
    const map = drawMap(['....', '....']);
    const square = new Rectangle(-1, -1, 2, 2);
    map.updateRoads(70, 70, square, true);
    map.updateRoads(70, 6, square, true);
    map.updateRoads(70, 70, square, false);
    // Both squares cover row 0, so its count falls from 2 to 1; row 1 was covered by the first
    // alone.
    expect(map.checkWalkable(1, 0)).toBe(false);
    expect(map.checkWalkable(1, 1)).toBe(true);
    map.updateRoads(70, 6, square, false);
    map.updateRoads(70, 6, square, false);
    expect(map.checkWalkable(1, 0)).toBe(true);
  });

  it('finds a place to begin when the file names none', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const log = vi.spyOn(console, 'log').mockImplementation(() => {});
    const map = drawMap(['.', '#', '#', '#', '.'], { birthPoint: undefined });
    // The search starts at row 2 and widens; rows 0 and 4 are equally near, but the upper one is
    // tried first.
    expect(map.birthPointPix).toEqual({ x: 32, y: 32 });
    expect(drawMap(['##'], { birthPoint: undefined }).birthPoint).toHaveLength(1);
    error.mockRestore();
    log.mockRestore();
  });

  it('reads pictures and sites, and lives without the optional parts of the file', () => {
    const image = { point: { x: 5, y: 6 }, imagePath: 'tree.png', scaleX: 12, scaleY: 10, flipX: true };
    const map = drawMap(['.'], {
      hasBg: true,
      bgSites: [image],
      closeShotSites: [image],
      monsterSites: [{ id: 7, points: [{ x: 1, y: 1 }], isTrap: 1 }],
    });
    // Scales are given in tenths in the file, so 12 becomes 1.2.
    expect(map.bgSites![0]).toMatchObject({ imagePath: 'tree.png', scaleX: 1.2, scaleY: 1, moveX: 0, flipX: true });
    expect(map.closeShotSites).toBeUndefined();
    expect([map.chunkw, map.monsterSites.get(7), map.monsterTrapTags.get(7)]).toEqual([512, [{ x: 1, y: 1 }], 1]);
  });

  it('looks for free cells beside a point', () => {
    const map = drawMap(['.####']);
    // Columns 3 and 4 are blocked, so the search turns left and finds column 0. A range of 64
    // reaches one cell each way.
    expect(map.getNeebySitePix(160, 32, true)).toEqual({ x: 32, y: 32 });
    expect(map.getNeebySitePix(160, 32, true, 64)).toBeUndefined();
    // 13 steps of 8 pixels lead from 160 to 56, the first position in column 0.
    expect(map.getWalkX(160, 32, false, 100)).toBe(56);
    // Distance 0 still allows 4 steps, and the last position is returned although it is blocked.
    expect(map.getWalkX(160, 32, true, 0)).toBe(192);
  });

  it('strolls to free cells only', () => {
    seedRandom(3);
    const map = drawMap(['#####', '##.##', '#####']);
    for (let i = 0; i < 20; i++) {
      // (2, 1) is the only free cell; (1, 1) is the start, returned when 40 steps find nothing.
      const { x, y } = map.randomSite(1, 1, -3, 3, -2, 2);
      expect([x, y].join()).toMatch(/^(2,1|1,1)$/);
    }
    expect(drawMap(['##']).randomSite(1, 0, -5, 5, 5, 5)).toEqual({ x: 1, y: 0 });
  });
});
