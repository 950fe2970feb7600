import { findPlan } from '../../sample/maps';
import { CELL, type MapPlan } from '../../sample/maps/plan';
import { ScenesConfig } from '../../sample/tables/scenes';

export interface Place {
  x: number;
  y: number;
}

/** The middle of a column or row, in pixels. */
export const centre = (cell: number): number => cell * CELL + CELL / 2;

/** The player goes ahead; his generals follow at his sides and behind him. */
const formation = [
  [1, 0],
  [-1, -1],
  [-1, 1],
  [-3, 0],
] as const;

function planOf(scene: number): MapPlan {
  const plan = findPlan(ScenesConfig[scene]?.mapfilename ?? '');
  if (!plan) throw new Error(`scene ${scene} has no map`);
  return plan;
}

/** Where players arrive. */
export function birthPlace(scene: number): Place {
  const [x, y] = planOf(scene).birth;
  return { x: centre(x), y: centre(y) };
}

/** Where fighters stand: site 0 is where players arrive, the others are those of monsters. */
export function places(scene: number, site: number): Place[] {
  const { birth, sites } = planOf(scene);
  const [x, y] = birth;
  const around = formation.map(([columns, rows]) => ({ x: x + columns, y: y + rows }));
  const cells = site ? (sites.find(({ id }) => id === site)?.points ?? []) : around;
  return cells.map((cell) => ({ x: centre(cell.x), y: centre(cell.y) }));
}
