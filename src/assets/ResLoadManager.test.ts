/*
 * Tests the load manager with files from memory and a kernel whose frames are advanced by hand.
 * `settle` lets pending loads finish, while `pass` also moves the timers, so a test can tell an
 * answer that comes with the load from one that waits for a timer frame. The first group covers
 * plain paths, their cache and the retries; the second covers animations put together from a
 * bundle and a picture, alone and in lists. A small factory stands in for the skeleton reader and
 * notes in `built` what it was given.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type Kernel, startKernel } from '../core/testing';
import { setErrorReporter } from '../engine/base/report';
import { resources } from '../engine/res/ResourceManager';
import { type MemoryLoader, serveFiles, settle } from '../engine/res/testing';
import { ConfigProxy } from './ConfigProxy';
import { ResDataPath } from './ResDataPath';
import type { ResLoadData } from './ResLoadData';
import { ResLoadManager } from './ResLoadManager';

/**
 * Milliseconds of one timer frame, about 33.3: two frames at 60 a second.
 */
const FRAME = 2000 / 60;

/**
 * The skeleton is plain text that holds the name, so `built` shows whose bones were read.
 */
const bundle = (name: string) =>
  zipSync({ [`${name}_ske.dbbin`]: strToU8(`bones of ${name}`), [`${name}_tex.json`]: strToU8('{"regions":{}}') });

let loader: MemoryLoader;
let kernel: Kernel;
let manager: ResLoadManager;
let built: string[];

beforeEach(() => {
  const files: Record<string, Uint8Array | string> = { 'a.txt': 'A', 'b.txt': 'B' };
  for (const name of ['wolf', 'bear']) {
    files[ResDataPath.GetDragonBonesZip(name)] = bundle(name);
    files[ResDataPath.GetDragonBonesPng(name)] = '64x64';
  }
  loader = serveFiles(files);
  kernel = startKernel();
  ConfigProxy.dragonFiles = new Map();
  // The manager is a single instance, so the old one must be forgotten before `instance` is read,
  // or caches and waiters would leak from test to test.
  ResLoadManager.forget();
  manager = ResLoadManager.instance;
  built = [];
  manager.factory = {
    registerResKey(name, onReady) {
      // The skeleton has to be read within this call, because it is dropped once the factory is
      // done.
      built.push(`${name}: ${new TextDecoder().decode(manager.getDragonbones(name)!.ske!)}`);
      onReady();
    },
  };
  vi.spyOn(console, 'log').mockImplementation(() => {});
  return () => vi.restoreAllMocks();
});

/** Lets timer frames pass, with all that loads meanwhile. */
async function pass(frames: number): Promise<void> {
  for (let frame = 0; frame < frames; frame++) {
    // Loads settle after each single frame, so a retry that starts in one frame can fail or arrive
    // before the next.
    kernel.advance(FRAME);
    await settle();
  }
}

describe('loading by path', () => {
  it('loads a path once for all who wait, and answers from the cache on the next timer frame', async () => {
    const got: string[] = [];
    const take = ({ data }: ResLoadData<string>, who: string) => got.push(`${who} ${data}`);
    manager.loadByPath('a.txt', take, ['first']);
    manager.loadByPath('a.txt', take, ['second']);
    await settle();
    expect([got, loader.requests]).toEqual([['first A', 'second A'], ['a.txt']]);
    manager.loadByPath('a.txt', take, ['third']);
    await settle();
    expect(got).toHaveLength(2);
    await pass(1);
    expect(got).toEqual(['first A', 'second A', 'third A']);
  });

  it('gives null for what does not exist, and asks again next time', async () => {
    const got: unknown[] = [];
    for (let i = 0; i < 2; i++) {
      // The second round sets the last parameter, so it takes the prioritised way of loading and
      // must give null just the same.
      manager.loadByPath('none.txt', ({ data }) => got.push(data), [], undefined, undefined, i === 1);
      await settle();
    }
    expect([got, manager.hasRes('none.txt'), loader.requests.length]).toEqual([[null, null], false, 2]);
  });

  it('loads several paths for one answer', async () => {
    const back = vi.fn();
    // One path with no types is refused before anything is requested.
    expect(() => manager.loadByPaths(['a.txt'], back, 0, null, [])).toThrow('resPaths length not equal types');
    manager.loadByPaths(['a.txt', 'b.txt'], back, 'mine');
    await settle();
    // This path is cached by now, so the check right after still sees one call; the second comes
    // with the next timer frame.
    manager.loadByPaths(['b.txt'], back, 'again');
    expect(back.mock.calls).toEqual([[['A', 'B'], ['a.txt', 'b.txt'], 'mine']]);
    await pass(1);
    expect(back).toHaveBeenLastCalledWith(['B'], ['b.txt'], 'again');
  });

  it('asks for failed animations again, the newest five first', async () => {
    const paths = Array.from({ length: 6 }, (_, i) => `dragonbones/${i}.bin`);
    const got: string[] = [];
    for (const path of paths) manager.loadByPath(path, (res: ResLoadData) => got.push(res.path));
    await settle();
    loader.requests.length = 0;
    for (const path of paths) loader.files[path] = 'here';
    // Retries come 30 frames after the first failure: 29 frames bring nothing, two more cross the
    // mark.
    await pass(29);
    expect(loader.requests).toEqual([]);
    await pass(2);
    // Of the paths 0 to 5, the first retry takes 5, 4, 3, 2 and 1; path 0 has to wait for another
    // 30 frames and so is answered last.
    expect(loader.requests).toEqual(paths.slice(1).reverse());
    await pass(31);
    expect([...got].sort()).toEqual(paths);
    expect(got.at(-1)).toBe(paths[0]);
    // With nothing left to load, the manager must have taken its error listener away.
    expect(resources.hasEventListener('itemLoadError')).toBe(false);
  });
});

describe('skeletal animations', () => {
  it('puts one together from its files, once, and drops what the factory has read', async () => {
    const back = vi.fn();
    const info = manager.loadDragonbones('wolf', back, null, ['one']);
    // A second request during the load gets the same object and only joins the waiters.
    expect(manager.loadDragonbones('wolf', back, null, ['two'])).toBe(info);
    await settle();
    expect(back.mock.calls).toEqual([
      [info, 'one'],
      [info, 'two'],
    ]);
    expect([built, info.ske, info.hasBuild(), manager.getDragonbones('wolf')]).toEqual([
      ['wolf: bones of wolf'],
      null,
      true,
      info,
    ]);
    // The bundle has been unpacked, so it is no longer kept as a resource of its own.
    expect(resources.getRes(ResDataPath.GetDragonBonesZip('wolf'))).toBeUndefined();
    manager.loadDragonbones('wolf', back, null, ['three']);
    expect(back).toHaveBeenCalledTimes(2);
    await pass(1);
    expect(back).toHaveBeenLastCalledWith(info, 'three');

    const { png } = info;
    // The second call finds nothing left to destroy and says so; the picture went with the
    // animation.
    expect([manager.destoryDragonbones('wolf'), manager.destoryDragonbones('wolf')]).toEqual([true, false]);
    expect([png!.isAlive, manager.hasDragonbones('wolf')]).toEqual([false, false]);
  });

  it('takes the bundle from the archive when it is there', async () => {
    // Without the single file, the bundle can come only from the archive, whose entries are named
    // with hyphens instead of slashes.
    delete loader.files[ResDataPath.GetDragonBonesZip('wolf')];
    const { openZip } = await import('../engine/res/zip');
    ConfigProxy.dragonFiles = openZip(zipSync({ 'dragonbones-wolf-wolf': bundle('wolf') }));
    manager.loadDragonbones('wolf', () => built.push('ready'));
    await pass(1);
    expect(built).toEqual(['wolf: bones of wolf', 'ready']);
  });

  it('survives an animation that is destroyed while it loads', async () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    const back = vi.fn();
    const load = async () => {
      manager.loadDragonbones('wolf', back);
      await settle();
    };
    // First case: the animation is destroyed before its files arrive, so nothing is built and the
    // late picture is not kept.
    manager.loadDragonbones('wolf', back);
    manager.destoryDragonbones('wolf');
    await settle();
    expect([built, resources.getRes(ResDataPath.GetDragonBonesPng('wolf'))]).toEqual([[], undefined]);
    const { registerResKey } = manager.factory!;
    // Second case: the animation is destroyed while the factory builds it, and the factory still
    // reports that it is ready. The waiter must not be called, and one error is logged.
    manager.factory!.registerResKey = (name, onReady) => {
      manager.destoryDragonbones(name);
      onReady();
    };
    await load();
    expect([back.mock.calls.length, error.mock.calls.length, manager.hasDragonbones('wolf')]).toEqual([0, 1, false]);
    manager.factory!.registerResKey = registerResKey;
    await load();
    expect(back).toHaveBeenCalledOnce();
  });

  it('loads a list without doubles, with progress, and holds its animations a little longer', async () => {
    const names = ['wolf', 'bear', 'wolf'];
    const progress = vi.fn();
    const back = vi.fn();
    manager.loadDragonbonesList(names, back, null, ['x'], progress);
    await settle();
    // The list removes doubles from the caller's own array, so three names become two, and
    // progress counts up to two.
    expect(names).toEqual(['bear', 'wolf']);
    expect(progress.mock.calls).toEqual([
      [1, 2],
      [2, 2],
    ]);
    expect(back.mock.calls).toEqual([['x']]);
    const info = manager.getDragonbones('wolf')!;
    kernel.advance(66000);
    expect(info.isLock()).toBe(false);
    // An empty list has nothing to wait for but still answers, on the next timer frame.
    manager.loadDragonbonesList([], back, null, ['empty']);
    await pass(1);
    expect(back).toHaveBeenLastCalledWith('empty');
  });

  it('lets a list go on without an animation that never comes, whose other waiters go on waiting', async () => {
    const back = vi.fn();
    const single = vi.fn();
    const late = vi.fn();
    manager.loadDragonbones('ghost', single);
    manager.loadDragonbonesList(['wolf', 'ghost'], back, undefined, [], undefined, late);
    // Retries come about every 30 frames, so 100 frames hold three rounds and the list still
    // waits; after 160 frames, with five rounds, it has gone on without the missing animation.
    await pass(100);
    expect(back).not.toHaveBeenCalled();
    await pass(60);
    expect(back).toHaveBeenCalledOnce();
    // Once the files exist, the next retry finds them. The single waiter gets its answer, the list
    // is not called again, and its last callback is given the name of the latecomer.
    loader.files[ResDataPath.GetDragonBonesZip('ghost')] = bundle('ghost');
    loader.files[ResDataPath.GetDragonBonesPng('ghost')] = '1x1';
    await pass(32);
    expect([single.mock.calls.length, back.mock.calls.length, late.mock.calls]).toEqual([1, 1, [['ghost']]]);
  });

  // In the first case the bundle is no archive at all; in the second it unpacks, but the factory
  // refuses the skeleton.
  it.each([
    ['archive', strToU8('no archive')],
    ['skeleton', bundle('ghost')],
  ])('lets a list go on without an animation whose %s cannot be read, and loads it anew next time', async (_, file) => {
    loader.files[ResDataPath.GetDragonBonesZip('ghost')] = file;
    loader.files[ResDataPath.GetDragonBonesPng('ghost')] = '1x1';
    const { registerResKey } = manager.factory!;
    manager.factory!.registerResKey = (_name, _onReady, onFail) => onFail(new Error('no skeleton'));
    const report = vi.fn();
    const reportBefore = setErrorReporter(report);
    const back = vi.fn();
    // The first waiter throws on purpose: the one after it must be answered all the same.
    manager.loadDragonbonesList(['ghost'], () => {
      throw new Error('a fault of one who waited');
    });
    manager.loadDragonbonesList(['ghost'], back);
    await settle();
    expect([back.mock.calls.length, report.mock.calls.length, manager.hasDragonbones('ghost')]).toEqual([1, 2, false]);

    setErrorReporter(reportBefore);
    manager.factory!.registerResKey = registerResKey;
    // Nothing of the unreadable animation was kept, so a readable bundle under the same path is
    // fetched and built.
    loader.files[ResDataPath.GetDragonBonesZip('ghost')] = bundle('ghost');
    manager.loadDragonbonesList(['ghost'], back);
    await settle();
    expect([back.mock.calls.length, built]).toEqual([2, ['ghost: bones of ghost']]);
  });
});
