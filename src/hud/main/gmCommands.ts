import { ConfigProvider } from '../../config/provider';
import { rowsOf, type Table } from '../../config/tables';
import { GG } from '../../core/registry/GG';

const shorthand = 'getitems ';

type Row = Record<string, unknown>;

function rowsByName(name: string): (Row | undefined)[] {
  const table = (GG.Config as unknown as Record<string, Table<Row> | ConfigProvider<Row> | undefined>)[name];
  if (table instanceof ConfigProvider) return table.Keys().map((id) => table.Get(id));
  return rowsOf(table);
}

const idOf = (value: unknown): unknown => (value as { id?: unknown } | undefined)?.id;

/** What a table's field names: an item's number, things with an id, or nothing that a command could be made of. */
function idsIn(value: unknown): string[] {
  const ids = typeof value === 'number' ? [value] : Array.isArray(value) ? value.map(idOf) : [idOf(value)];
  return ids.filter(Boolean).map(String);
}

/** What is sent for a line that a game master typed. "getitems ShopConfig item" asks for all that the table names there. */
export function commandsOf(line: string): string[] {
  if (!line.includes(shorthand)) return [line];
  const [, table = '', field = '', ...rest] = line.split(' ');
  if (!field || rest.length) return [];
  return rowsByName(table).flatMap((row) => idsIn(row?.[field]));
}
