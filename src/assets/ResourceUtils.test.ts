/*
 * Runs ResourceUtils and ThemeAdapter against files served from memory. Requests only queue work,
 * so the tests let promises finish with settle, or move the clock when an answer waits for the
 * next frame, before they look at the callbacks.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type HostPage, setHostPage } from '../core/host/page';
import { startKernel } from '../core/testing';
import { resources } from '../engine/res/ResourceManager';
import { type MemoryLoader, serveFiles, settle } from '../engine/res/testing';
import { clock } from '../engine/time/clock';
import { ResourceUtils } from './ResourceUtils';
import { type SkinParser, ThemeAdapter, type ThemePage } from './ThemeAdapter';

/**
 * The catalogue knows c, but no c.txt is served, so c is the resource that fails to load.
 */
const list = JSON.stringify({
  groups: [{ name: 'preload', keys: 'a,b' }],
  resources: ['a', 'b', 'c'].map((name) => ({ name, type: 'text', url: `${name}.txt` })),
});

let loader: MemoryLoader;
let utils: ResourceUtils;

beforeEach(async () => {
  startKernel();
  loader = serveFiles({ 'res/list.json': list, 'res/a.txt': 'A', 'res/b.txt': 'B', theme: 'T' });
  utils = ResourceUtils.ins();
  const ready = vi.fn();
  utils.addConfig('res/list.json', 'res/');
  utils.loadConfig(ready);
  await settle();
  expect(ready).toHaveBeenCalledOnce();
  // A failed group writes a warning, which would clutter the output; the returned function
  // restores the console after each test.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  return () => vi.restoreAllMocks();
});

describe('groups', () => {
  it('tells progress and the end to whoever asked last', async () => {
    const first = vi.fn();
    const last = vi.fn();
    const progress = vi.fn();
    utils.loadGroups('preload', [], first);
    // Replaces the registration of the first call, so only the second one's callbacks are told.
    utils.loadGroups('preload', [], last, progress);
    await settle();
    expect([first.mock.calls, last.mock.calls]).toEqual([[], [[false]]]);
    expect(progress.mock.calls).toEqual([
      [1, 2],
      [2, 2],
    ]);
  });

  it('ends with a mark when something is missing, and leaves out what nobody knows', async () => {
    const back = vi.fn();
    // The unknown name is filtered out, while c is requested and fails, hence true.
    utils.loadResource(['a', 'nobody'], ['c'], back);
    await settle();
    expect(back.mock.calls).toEqual([[true]]);
    // Nothing known remains, so the callback is called at once with false, without a settle.
    utils.loadResource(['nobody'], [], back);
    expect(back).toHaveBeenLastCalledWith(false);
  });

  it('loads a single file ahead of others', async () => {
    // With a single thread a is already under way when theme is asked for, and theme then
    // overtakes the waiting b. Clearing the requests drops those of the set-up.
    resources.maxThreads = 1;
    loader.requests.length = 0;
    utils.loadGroups('all', ['a', 'b']);
    utils.LoadRes('theme', 'text', (data, name) => loader.requests.push(`${name}: ${data}`));
    await settle();
    resources.maxThreads = 5;
    expect(loader.requests).toEqual(['res/a.txt', 'theme', 'res/b.txt', 'theme: T']);
  });
});

describe('theme', () => {
  function getTheme(page: ThemePage, url = 'theme', adapter = new ThemeAdapter()) {
    setHostPage(page as HostPage);
    const success = vi.fn();
    const failure = vi.fn();
    adapter.getTheme(url, success, failure);
    // An answer must not come before getTheme returns, whichever source the theme has.
    expect(success).not.toHaveBeenCalled();
    return { success, failure };
  }

  it('comes from the page or from its file', async () => {
    const built = getTheme({ __THEME__: 'ready' });
    clock.advance(20);
    expect(built.success).toHaveBeenCalledWith('ready');
    const file = getTheme({});
    // Both loads listen for failed items at once; comparing the URL keeps this failure from
    // reaching the other caller.
    const missing = getTheme({}, 'none');
    await settle();
    expect(file.success).toHaveBeenCalledWith('T');
    expect([missing.success.mock.calls.length, missing.failure.mock.calls.length]).toEqual([0, 1]);
  });

  it('hands skin data to the page that reads it, lists included', async () => {
    const parser: SkinParser = {
      theme: 'by data',
      skinData: {},
      create: (entry) => `made ${entry}`,
      createObject: () => ({}),
      createDataProvider: () => undefined,
    };
    const { success } = getTheme({ __SKIN_PARSER__: parser, __SKIN_DATA__: { Tabs: { source: [1, 2] } } });
    clock.advance(20);
    expect(success).toHaveBeenCalledWith('by data');
    expect(parser.createDataProvider('Tabs')).toEqual({ source: ['made 1', 'made 2'] });
    // A class without skin data gets an empty list, an empty class name no provider.
    expect([parser.createDataProvider('Other'), parser.createDataProvider('')]).toEqual([{ source: [] }, undefined]);
  });
});
