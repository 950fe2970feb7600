/** Zipped tables and binary rows for `b-tables.mjs`. */
import { FlatReader } from '../src/engine/res/flat';
import { openZip } from '../src/engine/res/zip';

export function open(zip: Uint8Array) {
  const entries = openZip(zip);
  return { table: (name: string) => JSON.parse(entries.get(`${name}.json`)!.text()) };
}

const slots = { id: 4, level: 6, cost: 8, name: 10 };

/** Adds up three numbers and the length of a name from every `step`th row of one chunk. */
export function sumRows(bytes: Uint8Array, step: number): number {
  const reader = new FlatReader(bytes);
  const root = reader.follow(0);
  const rows = reader.follow(root + reader.field(root, 4));
  const int = (row: number, slot: number) => {
    const offset = reader.field(row, slot);
    return offset ? reader.int(row + offset) : 0;
  };
  let sum = 0;
  for (let index = 0; index < reader.int(rows); index += step) {
    const row = reader.follow(rows + 4 + 4 * index);
    sum += int(row, slots.id) + int(row, slots.level) + int(row, slots.cost);
    sum += reader.text(row + reader.field(row, slots.name)).length;
  }
  return sum;
}
