import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

/** A reward for some places of a ranking, both ends included. Tables list the best places first. */
export interface RankBand {
  rankBegin: number;
  rankEnd: number;
  rankReward: readonly Cost[];
}

/** The key of the band that holds a place; for whoever is in none, one more than there are. */
export function bandIndex(place: number, table: Table<RankBand> | undefined): number {
  const bands = Object.entries(table ?? {});
  const found = bands.find(([, band]) => band!.rankBegin <= place && place <= band!.rankEnd);
  return found ? Number(found[0]) : bands.length + 1;
}

/** The band of a place, and the next better one. */
export function bandsAround(
  place: number,
  table: Table<RankBand> | undefined,
): { own: RankBand | undefined; next: RankBand | undefined } {
  const index = bandIndex(place, table);
  return { own: table?.[index], next: table?.[index - 1] };
}
