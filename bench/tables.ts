/** Zipped tables and binary rows for `b-tables.mjs`. */
import { Config_Arr } from '../src/config/chunks';
import { int, text } from '../src/config/fields';
import { recordOf } from '../src/config/record';
import { FlatReader } from '../src/engine/res/flat';
import { openZip } from '../src/engine/res/zip';

export function open(zip: Uint8Array) {
  const entries = openZip(zip);
  return { table: (name: string) => JSON.parse(entries.get(`${name}.json`)!.text()) };
}

const Row = recordOf({ id: int, level: int, cost: int, name: text });

/** Adds up three numbers and the length of a name from every `step`th row of one chunk, read as the game's records. */
export function sumRows(bytes: Uint8Array, step: number): number {
  const list = Config_Arr.getRoot(new FlatReader(bytes));
  let sum = 0;
  for (let index = 0; ; index += step) {
    const row = list.get(index, new Row('', index));
    if (!row) return sum;
    sum += row.id + row.level + row.cost + row.name!.length;
  }
}
