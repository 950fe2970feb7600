/*
 * Turns the sample tables into named JSON files for the client's archives. `packTables` sends the
 * tables with a compact or record layout to `config1`, hands `chunks` to the record packer and
 * puts what is left into `config2`. Its results are still separate files; `packZip` compresses
 * such a set into one archive.
 */
import { strToU8, zipSync } from 'fflate';
import type { CompactRows } from '../src/config/compact';
import { type RecordTable, recordLayouts } from '../src/config/layouts';
import { packRecords } from './records';
import type { SampleTables } from './types';

export type Files = Record<string, Uint8Array>;

export const packZip = (files: Files): Uint8Array => zipSync(files, { level: 6 });

export const toJson = (value: unknown): Uint8Array => strToU8(JSON.stringify(value));

type CompactName = keyof CompactRows;

/** Fields of the tables that are packed as lists of values, each in the order of its positions. */
const compactFields: { [Name in CompactName]: readonly (keyof CompactRows[Name] & string)[] } = {
  EffectsConfig: [
    'effectId',
    'effectKey',
    'isBuff',
    'overlayType',
    'group',
    'actionKey',
    'buffActType',
    'state',
    'special',
    'skinName',
    'desc',
    'quality',
    'icon',
  ],
  SkillsExeConfig: ['args'],
  SkillsConfig: [
    'actions',
    'actionid',
    'actionkey',
    'cd',
    'style',
    'isnorattack',
    'icon',
    'energy',
    'anger',
    'skinname',
    'quality',
    'desc',
    'useRate',
    'showImg',
  ],
  InstanceConfig: ['name', 'desc', 'jbutton', 'SelectTarget'],
  ChaptersConfig: ['challengelevel', 'desc', 'goldEff', 'zhanli'],
};

function packCompact(name: CompactName, table: Record<string, unknown>): Record<string, unknown> {
  const fields = compactFields[name];
  // A missing field becomes null so that later values keep their positions: an InstanceConfig row
  // with only name 'A' and jbutton 'C' becomes ['A', null, 'C', null].
  const rows = Object.entries(table).map(([id, row]) => [
    id,
    fields.map((field) => (row as Record<string, unknown>)[field] ?? null),
  ]);
  const positions = Object.fromEntries(fields.map((field, position) => [field, position]));
  return { [name]: Object.fromEntries(rows), [`${name}_keys`]: positions };
}

/**
 * The three archives that the client reads its tables from. The special tables are parsed at start-up, all others
 * when they are first read.
 */
export function packTables(tables: SampleTables): { config1: Files; config2: Files; chunks: Files } {
  const config1: Files = {};
  const config2: Files = {};
  const chunks: Files = {};
  for (const name of Object.keys(compactFields) as CompactName[]) {
    // A compact table without sample rows still gets its file, with an empty object of rows.
    config1[name] = toJson(packCompact(name, tables[name] ?? {}));
  }
  for (const name of Object.keys(recordLayouts) as RecordTable[]) {
    config1[name] = toJson({ [name]: packRecords(name, tables[name] ?? {}, chunks), [`__zrule__${name}`]: 1 });
  }
  // Must follow the two loops above: a name already in `config1` is skipped, so running first
  // would put those tables into `config2` as well.
  for (const [name, table] of Object.entries(tables)) {
    if (!(name in config1)) config2[name] = toJson({ [name]: table });
  }
  return { config1, config2, chunks };
}
