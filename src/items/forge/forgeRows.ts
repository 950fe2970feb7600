/*
 * Finds the row of a forge table by slot and level, and picks the cost that counts from a cost
 * row. The first lookup in a table walks all its keys to build an index, which later lookups in
 * that table share.
 */
import type { ConfigProvider } from '../../config/provider';
import type { EnhanceAttrConfig, RefineAttrConfig } from '../../config/records';
import type { Cost } from '../../core/checks/Checker';
import type { ForgeCostRow } from './tables';

export type ForgeRow = EnhanceAttrConfig | RefineAttrConfig;
type ForgeTable = ConfigProvider<EnhanceAttrConfig> | ConfigProvider<RefineAttrConfig>;

/**
 * Weak keys let an index go together with its table.
 */
const indexes = new WeakMap<ForgeTable, Map<string, ForgeRow>>();

function indexOf(table: ForgeTable): Map<string, ForgeRow> {
  const rows = new Map<string, ForgeRow>();
  for (const key of table.Keys()) {
    const row = table.Get(key)!;
    const name = `${row.posId}.${row.level}`;
    // Of several rows for one slot and level the first stays.
    if (!rows.has(name)) rows.set(name, row);
  }
  return rows;
}

/** What a slot gives at a level. The tables are long, so their rows are sorted once. */
export function forgeRow(table: ForgeTable, slot: number, level: number): ForgeRow | undefined {
  if (!indexes.has(table)) indexes.set(table, indexOf(table));
  return indexes.get(table)!.get(`${slot}.${level}`);
}

/**
 * `flat` makes a single cost and a list look alike.
 */
export const forgeCost = ({ cost }: ForgeCostRow): Cost => ([cost].flat() as Cost[])[0]!;
