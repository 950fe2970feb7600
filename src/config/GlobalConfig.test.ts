/*
 * Builds the table store from small archives and checks what can be read from it. loadArchives
 * packs and loads three archives, build runs the parsing on the test clock, and read fetches
 * tables by names that have no type. Since the store may be set only once, each test starts and
 * ends by resetting it. Most tests let the clock stand still while parsing, so everything happens
 * in one slice; two of them move it to force pauses.
 */
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { packTables } from '../../sample/archives';
import { startTestHost } from '../core/host/testLauncher';
import { setErrorReporter } from '../engine/base/report';
import { resources } from '../engine/res/ResourceManager';
import { serveFiles } from '../engine/res/testing';
import { clock } from '../engine/time/clock';
import type { ConfigStore } from './ConfigDef';
import { compactField } from './compact';
import { GlobalConfig } from './GlobalConfig';
import { setConfig } from './testing';

const tables = {
  ItemConfig: { 5: { id: 5, name: '粮草' } },
  ActionDesConfig: { 10: { run: { key: 'run', scale: 1.5 }, steady: { key: 'steady' } } },
  SkillsConfig: { 3: { cd: 800, desc: '横扫' } },
  EmptyConfig: { a: 1 },
};

let log: string[];
let errors: unknown[];

/** The archives made from the tables above, with some entries changed. */
async function loadArchives(first: object = {}, second: object = {}): Promise<void> {
  // Entries passed in replace packed ones of the same name, which is how a test spoils or adds a
  // table.
  const { config1, config2, chunks } = packTables(tables);
  const pack = (files: object) =>
    zipSync(
      Object.fromEntries(
        Object.entries(files).map(([name, data]) => [name, data instanceof Uint8Array ? data : strToU8(data)]),
      ),
    );
  serveFiles({ 1: pack({ ...config1, ...first }), 2: pack({ ...config2, ...second }), 3: zipSync(chunks) });
  for (const [name, url] of Object.entries({ config1_json: '1', config2_json: '2', config_bzz: '3' })) {
    resources.catalogue.add({ name, url, root: '', type: 'bin' });
    await resources.loadRes(name);
  }
}

/**
 * Gives the store only if the callback has run; errors thrown by the first slice pass straight
 * through to the test.
 */
function build(): ConfigStore | undefined {
  let isReady = false;
  GlobalConfig.DecompressZip(() => {
    isReady = true;
  });
  // Leaves time for slices that were put off by a pause.
  clock.advance(3000);
  return isReady ? GlobalConfig.ins() : undefined;
}

const read = (store: ConfigStore | undefined, name: string): unknown =>
  (store as unknown as Record<string, unknown>)[name];

beforeEach(() => {
  clock.reset();
  setConfig();
  startTestHost();
  errors = [];
  setErrorReporter((error) => errors.push(error));
  log = [];
  vi.spyOn(console, 'log').mockImplementation((...parts) => void log.push(parts.join(' ')));
});

afterEach(() => {
  vi.restoreAllMocks();
  clock.useSource(undefined);
  setConfig();
});

describe('table store', () => {
  it('serves every kind of table and releases the archives', async () => {
    await loadArchives();
    const store = build()!;
    expect(store.ItemConfig.Get(5)?.name).toBe('粮草');
    expect(compactField(store.SkillsConfig, store.SkillsConfig_keys, 3, 'cd')).toBe(800);
    // Neither an unknown row nor, below, an unknown outer key throws; both read as undefined.
    expect(compactField(store.SkillsConfig, store.SkillsConfig_keys, 4, 'cd')).toBeUndefined();
    const actions = store.ActionDesConfig[10]!;
    expect([actions.Keys(), actions.Get('run')?.scale, store.ActionDesConfig[11]]).toEqual([
      ['run', 'steady'],
      1.5,
      undefined,
    ]);
    expect(read(store, 'EmptyConfig')).toEqual({ a: 1 });
    // Parsed tables lose their prototype, so "constructor" finds nothing inherited.
    expect((read(store, 'EmptyConfig') as Record<string, unknown>)['constructor']).toBeUndefined();
    for (const name of ['config1_json', 'config2_json', 'config_bzz']) expect(resources.getRes(name)).toBeUndefined();
    expect(log).toEqual(['开始解析配置', '配置解析完成 耗时: 0']);
  });

  it('prefers the second archive, keeps to declared names and reads what is false only once', async () => {
    await loadArchives(
      { Both: '{"Both":1,"Hidden":2}', Companion: '{"Companion":1,"Both_keys":{}}' },
      { Both: '{"Both":{"x":2},"Hidden":2}', Zero: '{"Zero":0}' },
    );
    const store = build();
    // Both exists in each archive and the second wins. Hidden is parsed along with it, but only
    // entry names get a getter, so it cannot be read.
    expect([read(store, 'Both'), read(store, 'Hidden'), read(store, 'Nobody')]).toEqual([
      { x: 2 },
      undefined,
      undefined,
    ]);
    // Clears the start-up messages, so that the log shows just what the reads below cause.
    log = [];
    // The first read parses the entry and returns 0. The second finds a false value in the cache,
    // looks for the entry again, and meets the gap left when it was parsed.
    expect([read(store, 'Zero'), read(store, 'Zero')]).toEqual([0, undefined]);
    expect(store!.getTable('Nobody')).toBeUndefined();
    expect(log).toEqual(['not find config Zero']);
  });

  it('parses only the special tables at start when asked to', async () => {
    // With this switch only the compact and binary tables are parsed at start, so the spoilt entry
    // does no harm until it is read.
    startTestHost({ __CONFIG__: { __CLIENT_CONFIG_PARAM__: { unCFExec: 1 } } });
    await loadArchives({ Late: 'spoilt' });
    const store = build();
    expect(store).toBeDefined();
    expect(() => read(store, 'Late')).toThrow('Late');
  });

  it('stops at an entry that is no JSON and names it', async () => {
    await loadArchives({ AaaConfig: '{"AaaConfig":' });
    // The error is thrown before the store is set, so ins() still gives nothing.
    expect(() => build()).toThrow('AaaConfig');
    expect(GlobalConfig.ins()).toBeUndefined();
  });

  it('works in slices, so that frames can be drawn in between', async () => {
    await loadArchives();
    let now = 0;
    clock.useSource(() => now);
    // Kept before the spy takes its place, as the mock would otherwise call itself.
    const parse = JSON.parse;
    const times: number[] = [];
    vi.spyOn(JSON, 'parse').mockImplementation((text) => {
      times.push(now);
      now += 12;
      return parse(text);
    });
    GlobalConfig.DecompressZip(() => times.push(-1));
    // A slice ends once more than 20 ms have gone by: after the first entry 12 have, after the
    // second 24. The missing -1 shows that the callback has not run yet.
    expect(times).toEqual([0, 12]);
    // The pause of 8 ms takes the clock from 24 to 32, where the next two entries are parsed.
    now += 8;
    clock.tick(now);
    expect(times).toEqual([0, 12, 32, 44]);
  });

  it('tells of an entry that is no JSON after a pause, too', async () => {
    await loadArchives({ ZzzConfig: '{"ZzzConfig":' });
    let now = 0;
    // Each reading moves the time on by 12 ms, so slices run out without any help from the parser.
    clock.useSource(() => (now += 12));
    const failures: unknown[] = [];
    GlobalConfig.DecompressZip(
      () => failures.push('none'),
      undefined,
      (error) => failures.push(String(error)),
    );
    // Nothing has failed yet: the broken entry lies beyond the first slice. Its error then comes
    // from a timer and can reach the caller only through the failure callback.
    expect(failures).toEqual([]);
    for (let turn = 0; turn < 20; turn++) clock.tick((now += 100));
    expect(failures).toEqual([expect.stringContaining('ZzzConfig')]);
  });

  it('is made once, and forgets a table that its reader has copied', async () => {
    await loadArchives();
    const store = build()!;
    store.removeTable('ItemConfig');
    expect(store.ItemConfig).toBeUndefined();
    // The first build released the archives; without loading them again the second would fail for
    // want of them, not because a store exists.
    await loadArchives();
    expect(build).toThrow('配置文件应该只设置一次');
    expect(GlobalConfig.ins()).toBe(store);
  });
});
