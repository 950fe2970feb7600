import { rowsOf, type Table } from '../../config/tables';
import type { LevelBand, RetrieveBand } from './tables';

const highestLevel = 999;

/** The first band that holds the player's level. */
export function bandOf<Band extends LevelBand>(bands: Table<Band> | undefined, level: number): Band | undefined {
  return rowsOf(bands).find(({ level: [from = 0, to] }) => from <= level && level <= (to || highestLevel));
}

interface RetrieveTables {
  DailyRetrieveConfig?: Table<Table<Table<{ restype: number; index: number }>>>;
  DailyLevelRetrieveConfig?: Table<Table<RetrieveBand>>;
}

/** What it takes to make up for a task once; nothing where that cannot be done in this way. */
export function retrieveBand(
  { DailyRetrieveConfig: ways, DailyLevelRetrieveConfig: bands }: RetrieveTables,
  level: number,
  task: number,
  costType: number,
  kind: number,
): RetrieveBand | undefined {
  const way = rowsOf(ways?.[task]?.[costType - 1]).find(({ restype }) => restype === kind);
  return way && bandOf(bands?.[way.index], level);
}
