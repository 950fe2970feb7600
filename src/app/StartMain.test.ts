/*
 * Runs start-up with served files and a clock moved by hand, and checks what happens when
 * something is missing, broken, late or already loaded. Files are served before the game starts;
 * the outcome is then read from the calls to the page, the console texts or the list of requests.
 */
import { zipSync } from 'fflate';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { launcher } from '../core/host/launcher';
import { startTestHost, type TestHost } from '../core/host/testLauncher';
import { startKernel } from '../core/testing';
import { resources } from '../engine/res/ResourceManager';
import { serveFiles, settle } from '../engine/res/testing';
import { clock } from '../engine/time/clock';
import { loadAhead } from './loadAhead';
import { startGame } from './main';
import { StartMain } from './StartMain';

const catalogue = JSON.stringify({
  groups: [{ name: 'preload', keys: 'tables' }],
  resources: [{ name: 'tables', type: 'bin', url: 'tables.zip' }],
});
/**
 * Gets start-up past the catalogue and the theme, so that the tables are the first thing that can
 * fail.
 */
const beforeTables = { 'resource/default.res.json': catalogue, 'resource/default.thm.json': '{}' };

/**
 * The order counts: the message comes before the reload.
 */
const offer = [['alert', '游戏暂时无法进入，请重新加载'], ['Reload']];

let host: TestHost;
let said: string[];

beforeEach(() => {
  startKernel();
  host = startTestHost({ __LOCAL_RES__: 1 });
  // Has no `STATUS_` constants, which is why the last test finds them among the things the page
  // lacks.
  Object.assign(launcher(), { Socket: { ins: () => ({ GetSocketState: () => 0 }) } });
  said = [];
  for (const method of ['log', 'warn', 'error'] as const) {
    // Keeps only the first argument. It may be an Error instead of a string, so the last test
    // turns the whole list into text.
    vi.spyOn(console, method).mockImplementation((text) => void said.push(text));
  }
});
afterEach(() => vi.restoreAllMocks());

test.each([
  ['no catalogue', {}, 'resource/default.res.json'],
  ['no theme', { 'resource/default.res.json': catalogue }, 'resource/default.thm.json'],
  ['no tables', beforeTables, 'preload'],
  [
    'tables that are cut off',
    { ...beforeTables, 'resource/tables.zip': zipSync({ a: new Uint8Array(9) }).slice(0, 50) },
    'preload',
  ],
  ['tables of another game', { ...beforeTables, 'resource/tables.zip': zipSync({}) }, 'config1_json'],
])('with %s the player may try again', async (_, files, named) => {
  serveFiles(files);
  StartMain.RunGame();
  await settle();
  clock.advance(1000);
  await settle();
  expect(host.calls.slice(-2)).toEqual(offer);
  expect(said.at(-1)).toContain(named);
});

test('tables that came while the player signed in are not asked for again', async () => {
  const tables = 'resource/tables.zip';
  // The zip may be empty, since only requests are counted here.
  const { requests } = serveFiles({ 'resource/default.res.json': catalogue, [tables]: zipSync({}) });
  await loadAhead();
  expect(requests).toContain(tables);
  StartMain.RunGame();
  await resources.loadGroup('preload');
  expect(requests.filter((url) => url === tables)).toHaveLength(1);
});

test('whoever waits long for a server of resources learns why', () => {
  serveFiles({});
  // Neither succeeds nor fails, so no retry and no error can speak before the alarm of the loading
  // screen does.
  resources.loader.bytes = () => new Promise(() => {});
  StartMain.RunGame();
  const told = ['UpdateLoadingUI', [false, '断线重连中', 0.4, 1, 5000]];
  // The step was shown at 0 and the alarm waits 20,000 ms: at 19,000 it is still silent, at 21,000
  // it has told.
  clock.advance(19_000);
  expect(host.calls).not.toContainEqual(told);
  clock.advance(2000);
  expect(host.calls.at(-1)).toEqual(told);
});

test('says what the page has not defined, and lets the player try again', async () => {
  host.main.mToken = undefined as unknown as string;
  const reason =
    'The page has not defined Main.mToken, ' +
    'Socket.STATUS_CHECKING, Socket.STATUS_COMMUNICATION, Socket.STATUS_DISCONNECT.';
  await expect(startGame({} as HTMLElement)).rejects.toThrow(reason);
  // Compares the whole list, so no step of start-up may have reached the loading screen before the
  // check failed.
  expect(host.calls).toEqual(offer);
  // A page that reloads at once never sees the promise fail.
  expect(String(said)).toContain(reason);
});
