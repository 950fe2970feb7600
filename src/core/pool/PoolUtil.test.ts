/*
 * Checks how objects go back to the pool, at once or delayed, and that neither way disturbs an
 * object in use. Time moves only through kernel.advance.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Kernel, startKernel } from '../testing';
import { PoolUtil } from './PoolUtil';

class Effect {
  cleaned = 0;
  clean(): void {
    this.cleaned++;
  }
}

let kernel: Kernel;

beforeEach(() => {
  kernel = startKernel();
});

test('gives the object released last, each only once', () => {
  const [a, b] = [new Effect(), new Effect()];
  expect([a, b, a].map((object) => PoolUtil.release(object))).toEqual([true, true, false]);
  expect(PoolUtil.getLen(Effect)).toBe(2);
  expect(PoolUtil.create(Effect)).toBe(b);
  expect(PoolUtil.create(Effect)).toBe(a);
  // The pool is empty by now, so a new object is constructed.
  expect([a, b]).not.toContain(PoolUtil.create(Effect));
  expect(() => PoolUtil.release([])).toThrow('PoolUtil.release param "Item" not is a List or undefined!!!!');
});

test('releases the tail of a list', () => {
  const list = Array.from({ length: 5 }, () => new Effect());
  const told: Effect[] = [];
  PoolUtil.releases(list, 2, (object) => told.push(object));
  // A start beyond the end does nothing; the list is not lengthened to 7.
  PoolUtil.releases(list, 7);
  expect([list.length, told.length, PoolUtil.getLen(Effect)]).toEqual([2, 3, 3]);
});

test('a delayed release cleans once, after at least 88 ms', () => {
  const effect = new Effect();
  PoolUtil.releaseDelay(effect);
  PoolUtil.releaseDelay(effect);
  // The check at 80 ms finds the object waiting for less than 88 ms and arms another, so cleaning
  // comes at about 160 ms.
  kernel.advance(87);
  expect(effect.cleaned).toBe(0);
  kernel.advance(120);
  expect([effect.cleaned, PoolUtil.getLen(Effect)]).toEqual([1, 1]);
  kernel.advance(500);
  expect([effect.cleaned, kernel.timers.countRegistrations()]).toEqual([1, 1]);
});

// In the first case release cancels the wait, in the second create does. The methods can be passed
// bare because they refer to PoolUtil, not this.
test.each([
  ['while it waited', PoolUtil.releaseDelay, PoolUtil.release],
  ['before it was to wait', PoolUtil.release, PoolUtil.releaseDelay],
])('an object released at once %s is left alone in its next use', (_when, first, second) => {
  const effect = new Effect();
  first(effect);
  second(effect);
  expect(PoolUtil.create(Effect)).toBe(effect);
  kernel.advance(500);
  expect([effect.cleaned, PoolUtil.getLen(Effect)]).toEqual([0, 0]);
});
