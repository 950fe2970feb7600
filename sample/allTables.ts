import type { SampleTables } from './types';

/** Every exported constant of a file in `tables/` is a table of that name; functions help those who write rows. */
function collectTables(): SampleTables {
  const files = import.meta.glob('./tables/*.ts', { eager: true }) as Record<string, SampleTables>;
  const tables: SampleTables = {};
  for (const [file, exported] of Object.entries(files)) {
    for (const [name, table] of Object.entries(exported)) {
      if (typeof table === 'function') continue;
      if (tables[name]) throw new Error(`sample: ${file} defines ${name} a second time`);
      tables[name] = table;
    }
  }
  return tables;
}

export const sampleTables = collectTables();
