import { GG } from '../core/registry/GG';
import type { ConfigStore } from './ConfigDef';
import { compactTables } from './compact';
import type { Layout } from './fields';
import { GlobalConfig } from './GlobalConfig';
import { recordLayouts } from './layouts';

/** For tests: there is no store yet, or this one. */
export function setConfig(store?: ConfigStore): void {
  (GlobalConfig as unknown as { _instance: ConfigStore | undefined })._instance = store;
}

type Row = Record<string, unknown>;
type Rows = Record<string, Row>;

const isNumber = ['int', 'short', 'float', 'long'];

/** Rows as their records would read: a missing number is 0. */
function provide(layout: Layout, rows: Rows) {
  const zeros = Object.entries(layout).flatMap(([name, { kind }]) => (isNumber.includes(kind) ? [[name, 0]] : []));
  const empty = Object.fromEntries(zeros) as Row;
  const records = Object.fromEntries(Object.entries(rows).map(([id, row]) => [id, { ...empty, ...row }]));
  return { Get: (id: string | number) => records[id], Keys: () => Object.keys(records) };
}

function pack(name: string, rows: Rows): Row {
  const fields = [...new Set(Object.values(rows).flatMap((row) => Object.keys(row)))];
  const lists = Object.entries(rows).map(([id, row]) => [id, fields.map((field) => row[field] ?? null)]);
  const positions = Object.fromEntries(fields.map((field, position) => [field, position]));
  return { [name]: Object.fromEntries(lists), [`${name}_keys`]: positions };
}

/** For tests: a store over plain rows with named fields, such as the sample tables, without any archive. */
export function plainStore(tables: Readonly<Record<string, Readonly<Record<string, unknown>>>>): ConfigStore {
  const store: Row = { removeTable: (name: string) => delete store[name], getTable: (name: string) => store[name] };
  for (const [name, table] of Object.entries(tables)) {
    const rows = table as Rows;
    const layout = (recordLayouts as Record<string, Layout>)[name];
    if ((compactTables as readonly string[]).includes(name)) Object.assign(store, pack(name, rows));
    else if (!layout) store[name] = rows;
    else if (name !== 'ActionDesConfig') store[name] = provide(layout, rows);
    else {
      const groups = Object.entries(rows).map(([id, group]) => [id, provide(layout, group as Rows)]);
      store[name] = Object.fromEntries(groups);
    }
  }
  return store as unknown as ConfigStore;
}

/** For tests: fills the registry with such tables, and with nothing else. */
export function setTables(tables: Parameters<typeof plainStore>[0]): void {
  GG.initModule({ createModules() {}, createFightModel: () => undefined as never, config: plainStore(tables) });
}
