import { MapCell, type MapFile, type MapImageEntry, type MonsterSite } from '../../src/battle/map/mapFile';
import type { Point } from './curve';
import type { Sprite } from './plants';

export const CELL = 64;

export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Something painted flat on the ground. */
export interface Paint extends Area {
  svg: string;
}

export interface Stand {
  sprite: string;
  x: number;
  y: number;
  isFlipped?: boolean;
}

/** What a map looks like, and where one can walk on it; picture and grid both come from here. */
export interface MapPlan {
  name: string;
  columns: number;
  rows: number;
  paints: Paint[];
  sprites: Record<string, Sprite>;
  stands: Stand[];
  /** Whether the ground itself can be walked on there; what stands on it comes on top. */
  isOpen(x: number, y: number): boolean;
  birth: Point;
  sites: MonsterSite[];
  /** Pictures behind the ground and before the figures, by file name. */
  pictures?: Record<string, Picture>;
  more?: Partial<MapFile>;
}

export interface Picture {
  width: number;
  height: number;
  svg: string;
}

/** Lower things hide nobody. */
const HIDING_HEIGHT = 90;
/** From half of that width on, things are as deep as a house. */
const HOUSE = 90;

function cellOf(plan: MapPlan, column: number, row: number): MapCell {
  const x = column * CELL + CELL / 2;
  const y = row * CELL + CELL / 2;
  const isOpen = [-16, 16].every((dx) => [-14, 18].every((dy) => plan.isOpen(x + dx, y + dy)));
  if (!isOpen) return MapCell.Blocked;
  let cell = MapCell.Free;
  for (const stand of plan.stands) {
    const { left, right, top } = plan.sprites[stand.sprite]!;
    const half = (right - left) / 2;
    const across = Math.abs(x - stand.x);
    if (half < 30 || across > half + 16) continue;
    const depth = half > HOUSE ? 104 : 46;
    // Of trees only the trunk is in the way.
    const solid = half < HOUSE && -top > HIDING_HEIGHT ? 34 : half * 0.8 + 16;
    if (y > stand.y - depth && y < stand.y + 30 && across < solid) return MapCell.Blocked;
    if (-top <= HIDING_HEIGHT || y > stand.y || y < stand.y + top * 0.85 || across > half * 0.8) continue;
    // Nobody walks over a roof or the crown of a tree; at their edges one is half hidden.
    if (across < half * 0.6) return MapCell.Blocked;
    cell = MapCell.Alpha;
  }
  return cell;
}

/** Closes what cannot be reached from where players enter. */
function closePockets({ columns, birth: [x, y] }: MapPlan, cells: readonly MapCell[]): MapCell[] {
  const open = [x + y * columns];
  const reached = new Set(open);
  for (const cell of open) {
    for (const next of [cell - 1, cell + 1, cell - columns, cell + columns]) {
      if (reached.has(next) || (cells[next] ?? MapCell.Blocked) === MapCell.Blocked) continue;
      reached.add(next);
      open.push(next);
    }
  }
  return cells.map((cell, index) => (reached.has(index) ? cell : MapCell.Blocked));
}

const grids = new WeakMap<MapPlan, MapCell[]>();

/** Worked out once: whatever stands on the map must stand there before. */
export function gridOf(plan: MapPlan): MapCell[] {
  let grid = grids.get(plan);
  if (!grid) {
    const cells = Array.from({ length: plan.columns * plan.rows }, (_, index) =>
      cellOf(plan, index % plan.columns, Math.floor(index / plan.columns)),
    );
    grid = closePockets(plan, cells);
    grids.set(plan, grid);
  }
  return grid;
}

/** A site with as many free cells around a point as it can hold. */
export function siteAround(
  id: number,
  plan: MapPlan,
  grid: readonly MapCell[],
  [x, y]: Point,
  count: number,
): MonsterSite {
  const cells = grid.flatMap((cell, index) => {
    if (cell === MapCell.Blocked) return [];
    return [{ x: index % plan.columns, y: Math.floor(index / plan.columns) }];
  });
  const distance = (cell: { x: number; y: number }) => Math.hypot(cell.x - x, (cell.y - y) * 1.2);
  const near = cells.filter((cell) => (cell.x + cell.y) % 2 === 0).sort((a, b) => distance(a) - distance(b));
  return { id, points: near.slice(0, count) };
}

/** The map's description, as the client reads it. */
export function fileOf(plan: MapPlan): MapFile {
  const [width, height] = [plan.columns * CELL, plan.rows * CELL];
  return {
    width,
    height,
    realWidth: plan.columns,
    realHeight: plan.rows,
    chunkw: 512,
    chunkh: 512,
    datas: gridOf(plan),
    bgMapSite: { x: 0, y: 0 },
    bgMapWidth: width,
    bgMapHeight: height,
    birthPoint: [{ x: plan.birth[0], y: plan.birth[1] }],
    monsterSites: plan.sites,
    ...plan.more,
  };
}

export const image = (imagePath: string, x: number, y: number, more: MapImageEntry = {}): MapImageEntry => ({
  imagePath,
  point: { x, y },
  scaleX: 10,
  scaleY: 10,
  ...more,
});
