import { RowState } from '../../shared/activities/ActivityRow';

/** A row with a reward, its place in the list, and its state. */
export interface Claim<Row> {
  cfg: Row;
  weight: number;
}

const apart = 1000;

/** What can be taken comes first, what was taken last. */
export function sortClaims<Row>(
  rows: readonly Row[],
  numberOf: (row: Row) => number,
  isReached: (row: Row) => boolean,
  isTaken: (row: Row) => boolean,
): Claim<Row>[] {
  const weightOf = (row: Row) => numberOf(row) + (isReached(row) ? (isTaken(row) ? apart : -apart) : 0);
  return rows.map((cfg) => ({ cfg, weight: weightOf(cfg) })).sort((one, other) => one.weight - other.weight);
}

export function stateOf({ weight }: Claim<unknown>): RowState {
  if (weight < 0) return RowState.Claimable;
  return weight > apart ? RowState.Claimed : RowState.Open;
}
