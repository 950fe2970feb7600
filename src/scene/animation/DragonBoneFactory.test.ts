/*
 * Checks the life of a cached skeletal animation: parsed once, lent out as figures, taken back,
 * and dropped when neither a figure nor a lock holds it. Each test starts with a fresh kernel,
 * resource store and factory, into which one sample figure has been loaded.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { sampleFile } from '../../../sample/build';
import { AUTO_CLEAN_TIME } from '../../assets/DragonbonesInfo';
import { ResLoadManager } from '../../assets/ResLoadManager';
import { type Kernel, startKernel } from '../../core/testing';
import { resources } from '../../engine/res/ResourceManager';
import { MemoryLoader, settle } from '../../engine/res/testing';
import { DragonBoneFactory } from './DragonBoneFactory';
import { DragonBoneResLock } from './DragonBoneResLock';
import { MovieClip } from './MovieClip';
import { findSlot } from './slots';

const FIGURE = 'zhaoyun';
const NAME = 'armatureName';

const owner = { hashCode: 1, getResList: () => [FIGURE] };

let kernel: Kernel;
let factory: DragonBoneFactory;

async function load(): Promise<void> {
  ResLoadManager.instance.loadDragonbonesList([FIGURE], () => {});
  // Loading alternates between promises and timers, so each round lets the promises finish and
  // then moves the clock on, 200 ms in all.
  for (let round = 0; round < 4; round++) {
    await settle();
    kernel.advance(50);
  }
}

beforeEach(async () => {
  kernel = startKernel();
  resources.reset(new MemoryLoader({}, (url) => sampleFile(url) ?? new TextEncoder().encode('512x512')));
  ResLoadManager.forget();
  // The constructor enters the factory in ResLoadManager.instance, so it belongs after forget and
  // before load.
  factory = new DragonBoneFactory();
  await load();
  // Locks are static and would outlast the test.
  return () => DragonBoneResLock.delLock(owner);
});

describe('a skeletal animation', () => {
  it('is parsed once for all figures; those that come back are handed out again as new', () => {
    const [first, second] = [factory.create(FIGURE, NAME)!, factory.create(FIGURE, NAME)!];
    expect(first.skeleton).toBe(second.skeleton);
    const slot = findSlot(first, 'WEAPONEFFECT')!;
    slot.display = new MovieClip();
    first.display.alpha = 0;
    expect([factory.release(first), factory.release(first)]).toEqual([true, false]);
    expect(factory.createView(FIGURE, NAME)).toBe(first.display);
    expect([slot.display, first.display.alpha, first.clock !== null]).toEqual([null, 1, true]);
    vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(factory.create(FIGURE, 'nobody')).toBeUndefined();
    vi.restoreAllMocks();
  });

  it.each([
    ['goes when nobody needed it for a while', () => {}, false],
    ['stays while a figure is out', () => factory.create(FIGURE, NAME), true],
    ['stays while someone on a map may need it', () => DragonBoneResLock.addLock(owner), true],
  ])('%s', async (_, use, isKept) => {
    use();
    // timeClean wants an age of more than one interval, so 2.5 intervals leave room for a second
    // run.
    kernel.advance(2.5 * AUTO_CLEAN_TIME);
    expect(factory.has(FIGURE) !== undefined).toBe(isKept);
    await load();
    expect(factory.create(FIGURE, NAME)).toBeDefined();
  });
});

it('lets go of what was locked, though the owner needs something else by then', () => {
  const names = ['ride'];
  const thing = { hashCode: 1, getResList: () => [...names] };
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  DragonBoneResLock.addLock(thing);
  // Must not count again: with a count of 2 for "ride", the single delLock below would leave 1 and
  // the lock would remain.
  DragonBoneResLock.addLock(thing);
  expect(log).toHaveBeenCalledWith('已经执行过注册锁定了!!!!');
  log.mockRestore();
  DragonBoneResLock.addLockRes(thing, 'buff');
  // Changes the owner's list after locking. "other" was not counted, and delLock has to go by the
  // keys noted earlier.
  names[0] = 'other';
  expect(['ride', 'buff', 'other'].map((name) => DragonBoneResLock.hasLock(name))).toEqual([true, true, false]);
  DragonBoneResLock.delLock(thing);
  expect(['ride', 'buff'].map((name) => DragonBoneResLock.hasLock(name))).toEqual([false, false]);
});
