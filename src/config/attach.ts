import type { ConfigDef } from './ConfigDef';
import { ConfigZlibMgr } from './chunks';
import { depthOf, type RecordTable, recordLayouts } from './layouts';
import { ConfigProvider, ConfigShim } from './provider';
import type { ConfigBase } from './record';

/** A table whose rows are binary records, and how many keys deep its record numbers lie. */
export interface BinaryTable {
  readonly name: RecordTable;
  readonly depth: number;
}

export const binaryTables: readonly BinaryTable[] = (Object.keys(recordLayouts) as RecordTable[]).map((name) => ({
  name,
  depth: depthOf(name),
}));

type Numbers = Record<string, number>;
type Level = Record<string, unknown>;

/** Turns a map of record numbers into a provider. In a nested map, the innermost levels become providers. */
function convert(store: ConfigDef, name: RecordTable, value: unknown, depth: number): ConfigProvider | undefined {
  if (depth <= 1) {
    if (store.getTable(`__zrule__${name}`)) return new ConfigProvider<ConfigBase>(value as Numbers, name);
    Object.defineProperty(value, 'Get', { value: ConfigShim.Get });
    return undefined;
  }
  const level = value as Level;
  for (const key of Object.keys(level)) level[key] = convert(store, name, level[key], depth - 1) ?? level[key];
  return undefined;
}

/** Puts providers in the place of the tables whose rows lie in the chunk archive. */
export function attachRecords(store: ConfigDef, tables: readonly BinaryTable[], archive: Uint8Array): void {
  ConfigZlibMgr.Init(archive);
  for (const { name, depth } of tables) {
    const table = store.getTable(name);
    const provider = table && convert(store, name, table, depth);
    if (provider) (store as unknown as Level)[name] = provider;
  }
}
