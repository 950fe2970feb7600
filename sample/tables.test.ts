/*
 * Checks that the sample tables agree with one another: rows sit under their own id, references
 * lead to rows that exist, and needed goods can be won. Most cases read the shared `sampleTables`,
 * while the search for lost rows loads the tables anew and watches how they are joined. Each case
 * gathers the offending rows and compares them with an empty list, so a failure shows which rows
 * are wrong.
 */
import { isDeepStrictEqual } from 'node:util';
import { describe, expect, it, vi } from 'vitest';
import { ItemType } from '../src/items/constants/itemKinds';
import { smeltGroupOf } from '../src/items/constants/smelting';
import { takesRoom } from '../src/items/constants/stores';
import { sampleTables } from './build';

type Row = Record<string, unknown>;
type Rows = Record<string, Row>;

/**
 * A table that is not there counts as having no rows.
 */
const rows = (name: string): [string, Row][] => Object.entries((sampleTables[name] ?? {}) as Rows);
/**
 * Brings a single id, nested lists of ids and an absent column to one flat list. Only undefined
 * counts as absent; null would be kept as an id.
 */
const idsOf = (value: unknown): unknown[] =>
  Array.isArray(value) ? value.flat(9) : value === undefined ? [] : [value];

/** The tables with goods, as the shops name them. */
const stores = [...new Set(rows('DuiYingStore').map(([, { instructions }]) => instructions as string))];

/** Where a table names rows of another one: how to read the ids from a row, and whose they are. */
const references: readonly [table: string, read: (row: Row) => unknown[], target: string][] = [
  [
    'ItemConfig',
    ({ view }) => ((view ?? []) as Row[]).flatMap(({ type, id }) => (type === 1 ? [id] : [])),
    'ItemConfig',
  ],
  ['MonstersConfig', (row) => idsOf(row['actionid']), 'ActionDesConfig'],
  ['MonstersConfig', (row) => idsOf(row['skill']), 'SkillsConfig'],
  ['SkillsConfig', (row) => idsOf(row['actions']), 'SkillsExeConfig'],
  ['SkillsExeConfig', ({ args }) => idsOf((args as Row)['id']), 'EffectsConfig'],
  ['SkillsConfig', (row) => idsOf(row['actionid']), 'ActionDesConfig'],
  ['petBiographyConfig', (row) => [row['actionid']], 'ActionDesConfig'],
  ['petBiographyConfig', (row) => [...idsOf(row['skill']), ...idsOf(row['attack'])], 'SkillsConfig'],
  ['playerBiographyConfig', (row) => [row['actionid'], row['stanceactionid']], 'ActionDesConfig'],
  ['playerBiographyConfig', (row) => [...idsOf(row['skill']), ...idsOf(row['attack'])], 'SkillsConfig'],
  ['RideBasicsConfig', (row) => [row['mountsmod']], 'ActionDesConfig'],
  [
    'ActionDesConfig',
    (avatar) => Object.values(avatar as Rows).flatMap(({ emitter }) => idsOf(emitter)),
    'EmitterDesConfig',
  ],
  ...stores.map((name): (typeof references)[number] => [name, ({ id }) => [id], 'ItemConfig']),
  ['StoryDescConfig', ({ generalId }) => idsOf(generalId), 'petBiographyConfig'],
  ['StoryDescConfig', ({ monsterId }) => idsOf(monsterId), 'MonstersConfig'],
  ['TaskConfig', ({ guide }) => idsOf(guide), 'GuideStepConfig'],
  ['DeityComposeConfig', ({ id }) => [id], 'ItemConfig'],
  ['DeityAwakeConfig', ({ attrpower }) => idsOf(attrpower), 'ItemConfig'],
  ['FuncOpenConfig', (row) => idsOf(row['godhope']), 'ItemConfig'],
];

/** Goods and gifts have the id of the item, announcements that of the function, posters that of their way. */
const foreignIds = new Set([
  ...stores,
  'MysterystoreListConfig',
  'HundredShopConfig',
  'LuckShopConfig',
  'LuckyRoundTinyConfig',
  'GuideBaseConfig',
  'GuildActivityListConfig',
  'GuildConfig',
  'CityBaseConfig',
  'EscortBaseConfig',
  'FuncNoticeConfig',
  'GgtConfig',
  'DeityBaseConfig',
  'DeityComposeConfig',
  'NewStarBaseConfig',
  'OrderBaseConfig',
  'RoleBaseConfig',
]);

/**
 * The rows as they were handed in, and the table they should be found in. A key given twice
 * appears twice in the first but once in the second.
 */
type Join = [rows: [key: string, row: unknown][], table: Rows];

/** What is joined while all tables are made anew: lists of rows, and tables of several lists. */
async function followJoins(): Promise<Join[]> {
  // Kept before the spy takes its place, because the spy still has to build the real table.
  const join = Object.fromEntries;
  const joins: Join[] = [];
  vi.spyOn(Object, 'fromEntries').mockImplementation((entries: Iterable<readonly unknown[]>) => {
    // The entries may come from an iterator that can be read only once, yet they are needed both
    // for the table and for the record.
    const rows = [...entries] as Join[0];
    const table = join(rows) as Rows;
    joins.push([rows, table]);
    return table;
  });
  // Modules are cached after their first import. Without this, code that has already run would not
  // run again under the spy, and its joins would go unseen.
  vi.resetModules();
  const { sampleTables: tables } = await import('./allTables');
  vi.restoreAllMocks();
  const listOf = new Map<unknown, Rows>();
  // Finds the list of a row by the identity of the object, so plain values are left out.
  for (const [, list] of joins) for (const row of Object.values(list)) if (row instanceof Object) listOf.set(row, list);
  for (const table of Object.values(tables as Record<string, Rows>)) {
    // Spreading several lists into one table does not pass through `fromEntries`, so the spy
    // cannot see it. The rows that arrived in the table tell which lists went into it.
    const lists = new Set(Object.values(table).flatMap((row) => listOf.get(row) ?? []));
    // A row that was written by hand may stand in for one of a list.
    for (const list of lists) joins.push([Object.entries(list).filter(([key]) => listOf.has(table[key])), table]);
  }
  return joins;
}

describe('sample tables', () => {
  it('have rows that know their own id', () => {
    // Keys of objects are text, so the id is compared as text. Rows without an id or with a list
    // of ids pass, as do the tables of `foreignIds`.
    const wrong = Object.keys(sampleTables).flatMap((name) =>
      rows(name).flatMap(([key, { id }]) =>
        id === undefined || Array.isArray(id) || String(id) === key || foreignIds.has(name)
          ? []
          : `${name} ${key}: ${id}`,
      ),
    );
    expect(wrong).toEqual([]);
  });

  it('lose no row to another one with its number', async () => {
    const joins = await followJoins();
    // Compares contents and not identity, so the same number may come twice if both rows are
    // equal.
    const lost = joins.flatMap(([rows, table]) => rows.filter(([key, row]) => !isDeepStrictEqual(table[key], row)));
    expect(lost).toEqual([]);
  });

  it.each(references)('%s names only rows that exist: %s %s', (table, read, target) => {
    const known = sampleTables[target];
    // Looks at own keys only, so that an inherited name such as `toString` does not pass for a
    // row.
    const missing = rows(table).flatMap(([key, row]) =>
      read(row).flatMap((id) => (Object.hasOwn(known, String(id)) ? [] : `${table} ${key}: ${id}`)),
    );
    expect(missing).toEqual([]);
  });

  // The server refuses a smelting as a whole, so one such piece would keep all others from it.
  it('have no equipment that melts into nothing', () => {
    const melted = sampleTables['SmeltConfig'] as Rows;
    // Of the items that `takesRoom` accepts, keeps those whose group has no row in the smelting
    // table.
    const stuck = rows('ItemConfig').filter(
      ([, row]) =>
        takesRoom(row['type'] as ItemType) && !melted[smeltGroupOf(row as Parameters<typeof smeltGroupOf>[0])],
    );
    expect(stuck.map(([id]) => id)).toEqual([]);
  });

  it('have dungeons and gifts that bring whatever growth systems wear, and their pills', () => {
    // Searches the JSON text, so rewards are found however deeply they are nested. It relies on
    // `type` being written directly before `id`, and gives the ids as text, like the keys they are
    // compared with.
    const wonIn = (table: unknown) => [...JSON.stringify(table).matchAll(/"type":1,"id":(\d+)/g)].map(([, id]) => id!);
    const items = sampleTables['ItemConfig'] as Rows;
    // Prizes of the dungeons count by what their `view` lists, one level deep; an item without a
    // `view` adds nothing.
    const chests = wonIn(sampleTables['MaterialFbConfig']).map((id) => items[id]!['view'] ?? []);
    const growing = [ItemType.RIDE, ItemType.GH_EQUIP, ItemType.GUARD_EQUIP, ItemType.ROLEGS, ItemType.ZHENFA_EQUIP];
    const pieces = rows('ItemConfig').filter(([, { type }]) => growing.includes(type as ItemType));
    const pills = rows('ChosendanConfig');
    const won = new Set([...wonIn(chests), ...wonIn(sampleTables['ProgressCrazyRechargeConfig'])]);
    expect([...pieces, ...pills].flatMap(([id]) => (won.has(id) ? [] : id))).toEqual([]);
  });

  it('have effects and skills whose actions exist', () => {
    const avatars = sampleTables['ActionDesConfig'] as Record<string, Rows>;
    const shown = Object.values(avatars).flatMap((actions) =>
      Object.values(actions).flatMap(({ triggerEffects }) => Object.values((triggerEffects ?? {}) as Rows)),
    ) as unknown as Row[][];
    // Effects and skills spell these two columns differently, so both are brought to pairs of
    // avatar and action.
    const used = [
      ...shown.flat().map(({ actionId, actionKey }) => [actionId, actionKey]),
      ...rows('SkillsConfig').map(([, { actionid, actionkey }]) => [actionid, actionkey]),
    ] as [string, string][];
    // An unknown avatar is reported just like an unknown action of a known one.
    expect(used.filter(([avatar, key]) => !avatars[avatar]?.[key])).toEqual([]);
  });

  it('have actions that lead to actions of the same avatar', () => {
    const wrong = rows('ActionDesConfig').flatMap(([avatar, actions]) =>
      Object.entries(actions as Rows).flatMap(([key, action]) =>
        ['upKey', 'nextActionKey'].flatMap((field) => {
          // An absent or empty key means that nothing follows, which is allowed.
          const next = action[field] as string | undefined;
          return !next || next in actions ? [] : `${avatar} ${key}: ${next}`;
        }),
      ),
    );
    expect(wrong).toEqual([]);
  });
});
