import type { ConditionRow } from './DispatchModel';

/**
 * Marks the conditions that somebody meets: each general lights one for his stars and one for his camp. Answers the
 * last one that somebody has failed.
 */
export function lightConditions(
  rows: readonly ConditionRow[],
  dbids: readonly number[],
  isMet: (dbid: number, row: ConditionRow) => boolean,
): ConditionRow | undefined {
  let failed: ConditionRow | undefined;
  for (const row of rows) row.isAct = false;
  for (const dbid of dbids) {
    const lit = new Set<ConditionRow['type']>();
    for (const row of rows) {
      if (row.isAct || lit.has(row.type)) continue;
      row.isAct = dbid > 0 && isMet(dbid, row);
      if (row.isAct) lit.add(row.type);
      else failed = row;
    }
  }
  return failed;
}
