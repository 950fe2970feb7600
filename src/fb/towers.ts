import type { Table } from '../config/tables';

export interface TowerRow {
  id: number;
  /** Below 0 the floor's battle cannot be skipped. */
  jbutton?: number;
}

export function skipPowerOf(floors: Table<TowerRow> | undefined, floor: number): number {
  return Math.max(0, floors?.[floor]?.jbutton ?? 0);
}
