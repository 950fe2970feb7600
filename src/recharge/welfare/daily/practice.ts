import { rowsOf, type Table } from '../../../config/tables';
import type { RewardEntry } from '../../../core/helpers/Util';
import type { PracticeRow } from './tables';

/** Levels below the server's average up to which the boxes bring gold; players further behind get help to catch up. */
const near = 3;

/** The row for a player's level; one without levels holds until a fitting one comes. */
export function practiceRow(table: Table<PracticeRow> | undefined, level: number): PracticeRow | undefined {
  let chosen: PracticeRow | undefined;
  for (const row of rowsOf(table)) {
    if (row.level?.length !== 2) chosen = row;
    else if (row.level[0] <= level && level <= row.level[1]) return row;
  }
  return chosen ?? table?.[1];
}

/** What a box for the day's activity holds. */
export function practiceReward(
  table: Table<PracticeRow> | undefined,
  level: number,
  levelOfServer: number,
): readonly RewardEntry[] {
  const row = practiceRow(table, level);
  return (levelOfServer - level <= near ? row?.goldreward : row?.expreward) ?? [];
}
