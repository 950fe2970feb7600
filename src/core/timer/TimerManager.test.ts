/*
 * Drives the timer manager through a kernel started anew before every test. Time moves by ticking
 * the clock, by `kernel.advance` or, in the last test, by calling `runFrame` directly; registered
 * methods record their calls, and the records are compared with the expected order. The tests
 * share one `owner`, so a method's identity decides whether a registration replaces another.
 */
import { beforeEach, expect, test } from 'vitest';
import { clock } from '../../engine/time/clock';
import { type Kernel, startKernel } from '../testing';

let kernel: Kernel;
const owner = {};
/** The event bus has a registration of its own. */
const theBus = 1;

beforeEach(() => {
  kernel = startKernel();
});

/** So many timer frames of 30 ms; the first frame of the clock is one. */
function frames(count: number): void {
  // The manager works on odd ticks only, so each timer frame takes two. The pair ends on the idle
  // tick, which leaves the next call to start on a working one.
  for (let i = 0; i < count * 2; i++) clock.tick(clock.now + 15);
}

test('works on every second frame and tells the time since the last call', () => {
  const told: number[] = [];
  kernel.timers.doTimer(0, 0, (elapsed) => told.push(elapsed), owner);
  frames(3);
  // The first work comes one tick after registration, hence 15; later ones are two ticks apart. At
  // half scale those 30 ms are told as 15.
  expect(told).toEqual([15, 30, 30]);
  kernel.timers.setTimeScale(0.5);
  frames(1);
  expect(told.at(-1)).toBe(15);
});

test('a finite registration makes its calls, completes and is gone', () => {
  const seen: string[] = [];
  const method = () => seen.push(`call ${Math.round(clock.now / 1000)}`);
  kernel.timers.doTimer(1000, 3, method, owner, () => seen.push('done'));
  kernel.advance(2900);
  expect(kernel.timers.isExists(method, owner)).toBe(true);
  kernel.advance(3000);
  expect(seen).toEqual(['call 1', 'call 2', 'call 3', 'done']);
  expect(kernel.timers.isExists(method, owner)).toBe(false);
  expect(kernel.timers.countRegistrations()).toBe(theBus);
});

test('registering again replaces, without the completion of the first', () => {
  const seen: string[] = [];
  const method = () => seen.push('call');
  kernel.timers.doTimer(100, 1, method, owner, () => seen.push('first done'));
  kernel.timers.doTimer(300, 1, method, owner, () => seen.push('second done'));
  // A fresh object as owner makes this a separate registration, so it replaces nothing.
  kernel.timers.doTimer(100, 1, method, {}, () => seen.push('other owner'));
  kernel.advance(200);
  expect(seen).toEqual(['call', 'other owner']);
  kernel.advance(1000);
  expect(seen).toEqual(['call', 'other owner', 'call', 'second done']);
});

test('a last call may register itself again; the old completion still runs', () => {
  const seen: number[] = [];
  const method = () => {
    seen.push(kernel.timers.getFrameId());
    if (seen.length < 4) kernel.timers.doNext(method, owner);
  };
  // Due in frame 2, where the method replaces its own running registration. That one's completion
  // still follows, and its -1 counts towards the length, so frame 4 is the last.
  kernel.timers.doFrame(2, 1, method, owner, () => seen.push(-1));
  frames(8);
  expect(seen).toEqual([2, -1, 3, 4]);
  expect(kernel.timers.countRegistrations()).toBe(theBus);
});

test('what a call removes is not called any more, what it adds waits for the next timer frame', () => {
  const seen: string[] = [];
  const removed = () => seen.push('removed');
  kernel.timers.doFrame(1, 1, () => {
    seen.push('first');
    // Both are already in this frame's due list, so removal only marks the handler, and the loop
    // skips it.
    kernel.timers.remove(removed, owner);
    kernel.timers.doNext(() => seen.push('added'), owner);
  });
  kernel.timers.doFrame(1, 1, removed, owner);
  kernel.timers.doFrame(1, 1, () => seen.push('last'));
  frames(1);
  expect(seen).toEqual(['first', 'last']);
  frames(1);
  expect(seen).toEqual(['first', 'last', 'added']);
});

test('removing itself in its last call does not keep the completion away', () => {
  const seen: string[] = [];
  const method = () => kernel.timers.removeAll(owner);
  kernel.timers.doNext(method, owner);
  // Replaces the pending `doNext`, so one call remains. `removeAll` marks the running handler but
  // leaves its completion in place until the call returns.
  kernel.timers.doFrame(1, 1, method, owner, () => seen.push('done'));
  frames(2);
  expect(seen).toEqual(['done']);
});

test('after a pause it catches up with one call a timer frame', () => {
  const told: number[] = [];
  kernel.timers.doTimer(1000, 0, (elapsed) => told.push(elapsed), owner);
  clock.tick(10_000);
  clock.tick(10_015);
  // The first call moved the due time from 1000 to 2000. Nine more bring it to 11000, beyond the
  // clock, so the following ten frames add nothing.
  frames(9);
  expect(told).toEqual([10_000, ...Array(9).fill(30)]);
  frames(10);
  expect(told).toHaveLength(10);
});

test('a method that throws is reported, advanced, and keeps nobody waiting', () => {
  let calls = 0;
  kernel.timers.doTimer(500, 2, () => {
    throw new Error('spoilt');
  });
  kernel.timers.doTimer(500, 0, () => calls++, owner);
  kernel.advance(3000);
  // A throwing call still uses up a repeat, so the second one ends the registration.
  expect(kernel.errors.splice(0)).toHaveLength(2);
  expect(calls).toBe(5);
});

test('calls of one frame come in order of registration, whatever their delay', () => {
  const seen: string[] = [];
  const note = (name: string) => () => seen.push(name);
  kernel.timers.doTimer(90_000, 1, note('a'));
  kernel.timers.doFrame(2, 1, note('b'));
  kernel.timers.doTimer(20, 0, note('c'), owner);
  kernel.timers.doTimer(100_000, 1, note('d'));
  clock.tick(10);
  clock.tick(20);
  // The second timer frame, as the tick at 20 is idle. All four are due by now, and the repeating
  // one is called just once.
  clock.tick(200_000);
  expect(seen).toEqual(['a', 'b', 'c', 'd']);
});

test('invalid registrations are ignored', () => {
  const method = () => {};
  kernel.timers.doTimer(-1, 1, method);
  kernel.timers.doFrame(1, -1, method);
  kernel.timers.doTimer(1, 1, undefined!);
  kernel.timers.removeAll({});
  expect(kernel.timers.isExists(method)).toBe(false);
});

test('keeps time like a plain list of registrations', () => {
  const random = (below: number) => Math.floor(Math.random() * below);
  const seen: string[] = [];
  const expected: string[] = [];
  const list: { id: number; delay: number; due: number; method: () => void }[] = [];
  let base = clock.now;
  for (let step = 0; step < 3000; step++) {
    if (random(4) === 0) {
      const entry = { id: step, delay: random(5) ? random(3000) : random(90_000), due: 0, method: () => {} };
      entry.method = () => void seen.push(`${entry.id} at ${base}`);
      // `base` is still the time of the previous `runFrame`, from which the manager counts the
      // delay too.
      entry.due = base + entry.delay;
      list.push(entry);
      kernel.timers.doTimer(entry.delay, 0, entry.method, owner);
    }
    if (list.length > 100) kernel.timers.remove(list.splice(random(list.length), 1)[0].method, owner);
    base += random(50) ? random(60) : random(40_000);
    for (const entry of list) {
      if (entry.due > base) continue;
      // One step per frame, however late: with delay 100, due at 100 and a jump to 350, it is
      // called once and is due at 200, so again next frame.
      entry.due += entry.delay;
      expected.push(`${entry.id} at ${base}`);
    }
    kernel.timers.runFrame(base);
  }
  // Keeps the comparison below from passing on two nearly empty records.
  expect(seen.length).toBeGreaterThan(10_000);
  expect(seen.join() === expected.join()).toBe(true);
});
