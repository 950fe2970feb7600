/*
 * Loads the sample files through the client's own resource and config code, with a memory loader
 * answering from `sampleFile`, and compares the result with `sampleTables`. The test works on
 * shared state, the config and the resource loader, and the config is set once more when it ends.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { ConfigProxy } from '../src/assets/ConfigProxy';
import { GlobalConfig } from '../src/config/GlobalConfig';
import { setConfig } from '../src/config/testing';
import { startTestHost } from '../src/core/host/testLauncher';
import { resources } from '../src/engine/res/ResourceManager';
import { MemoryLoader } from '../src/engine/res/testing';
import { clock } from '../src/engine/time/clock';
import { sampleFile, sampleTables } from './build';

afterAll(() => setConfig());

it('is what the client reads at its start: every table, row by row', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  startTestHost();
  setConfig();
  resources.reset(new MemoryLoader({}, sampleFile));
  // The catalogue defines the `preload` group, so it must be loaded before the group, and the
  // group before the config is set up from its archives.
  await resources.loadCatalogue('resource/default.res.json', 'resource/');
  await resources.loadGroup('preload');
  ConfigProxy.Init();
  GlobalConfig.DecompressZip(() => {});
  clock.advance(5000);
  const store = GlobalConfig.ins();
  for (const name of Object.keys(sampleTables)) expect(store.getTable(name), name).toBeTruthy();
  const items = Object.entries(sampleTables['ItemConfig'] as Record<string, { name: string; view?: object[] }>);
  for (const [id, { name, view }] of items) {
    expect([store.ItemConfig.Get(id)?.name, store.ItemConfig.Get(id)?.view]).toEqual([name, view]);
  }
  expect(store.EnhanceAttrConfig.Get(1000)).toMatchObject({ posId: 9, level: 100 });
  // `sampleFile` tries its own map, the figure bundles and the sounds; an unknown path must miss
  // in all three.
  expect(sampleFile('resource/assets/none.txt')).toBeUndefined();
});
