import { rowsOf, type Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';

/** A reward for some places of a ranking, both ends included. Tables list the best places first. */
export interface RankBand {
  rankBegin: number;
  rankEnd: number;
  rankReward: readonly Cost[];
}

/** The band of a place, and the next better one. */
export function bandsAround(
  place: number,
  table: Table<RankBand> | undefined,
): { own: RankBand | undefined; next: RankBand | undefined } {
  const bands = rowsOf(table);
  const index = bands.findIndex(({ rankBegin, rankEnd }) => rankBegin <= place && place <= rankEnd);
  return { own: bands[index], next: index < 0 ? bands.at(-1) : bands[index - 1] };
}
