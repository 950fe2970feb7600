import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Files of this run of tests (`tools/bundledTests.ts`); none where whatever made them may have changed since. */
const folder = process.env['SHARED_FILES'];

/**
 * Has a file made by the first test that needs it. Each test of the whole client has a process of its own, where making
 * tables, maps and pictures anew would take longer than all the rest.
 */
export function shareFile(name: string, make: () => Uint8Array | string): Uint8Array {
  if (!folder) return Buffer.from(make());
  const file = join(folder, encodeURIComponent(name));
  try {
    return readFileSync(file);
  } catch {
    const made = Buffer.from(make());
    mkdirSync(folder, { recursive: true });
    // Another process never sees half of it.
    const begun = `${file}.${process.pid}`;
    writeFileSync(begun, made);
    renameSync(begun, file);
    return made;
  }
}
