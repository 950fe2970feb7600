/*
 * Checks the message bus: its queue, its immediate delivery, its list of listeners and the types
 * of its events. Each test gets a fresh kernel and an empty `seen`, in which `listen` records
 * every delivery. A queued event shows up there only after the clock has moved or `deliverAll` was
 * called, one sent by `dispatchImmediate` at once.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../../engine/time/clock';
import { type Kernel, startKernel } from '../testing';
import { MessageDef } from './MessageDef';

const { LEVEL_CHANGE, SHOP_CHANGE, GUANQIA_CHANGE, POWER_BOOST, FORGE_EFF, GEM_EFF } = MessageDef;
let kernel: Kernel;
let seen: unknown[][];
const owner = { name: 'owner' };

beforeEach(() => {
  kernel = startKernel();
  seen = [];
});

/**
 * Makes a new method on each call, so listening twice to one event gives two listeners although
 * the owner is the same. The record is made before `extra` runs, so even a listener that throws is
 * seen.
 */
function listen(type: MessageDef, extra?: () => void): void {
  const method = (...param: unknown[]) => {
    seen.push([type, ...param]);
    extra?.();
  };
  kernel.bus.addListener(type, method, owner);
}

test('ids are the ones that peers of the bus count on', () => {
  expect([MessageDef.NONE, MessageDef.GAME_SERVER_UPDATE_DAY, MessageDef.THRONE_BUILD_DETAIL]).toEqual([0, 175, 1000]);
  // A numeric enum also lists its names among its values; the filter drops them.
  const ids = Object.values(MessageDef).filter((id) => typeof id === 'number');
  // Holds only if the ids run from 0 to MAX without gap or duplicate, declared in rising order.
  expect(ids).toEqual([...Array(MessageDef.MAX + 1).keys()]);
});

test('events wait for the next timer frame; those without arguments collapse', () => {
  listen(GUANQIA_CHANGE);
  listen(POWER_BOOST);
  kernel.bus.dispatch(GUANQIA_CHANGE);
  kernel.bus.dispatch(POWER_BOOST, 5, 4);
  kernel.bus.dispatch(GUANQIA_CHANGE);
  kernel.bus.dispatch(GUANQIA_CHANGE, 7);
  kernel.bus.dispatch(POWER_BOOST, 5, 4);
  expect(seen).toEqual([]);
  kernel.advance(34);
  // Five were sent and four arrive: the second bare GUANQIA_CHANGE fell together with the first,
  // while equal events with arguments both stay.
  expect(seen).toEqual([[GUANQIA_CHANGE], [POWER_BOOST, 5, 4], [GUANQIA_CHANGE, 7], [POWER_BOOST, 5, 4]]);
});

test('the delivery of an event with arguments lets one without queue again', () => {
  listen(GUANQIA_CHANGE);
  kernel.bus.dispatch(GUANQIA_CHANGE, 1);
  listen(LEVEL_CHANGE, () => kernel.bus.dispatch(GUANQIA_CHANGE));
  kernel.bus.dispatch(LEVEL_CHANGE);
  // This one still waits when LEVEL_CHANGE is delivered and its listener sends another. They do
  // not collapse, because the delivery of the event with 1 has already cleared the mark that one
  // is queued.
  kernel.bus.dispatch(GUANQIA_CHANGE);
  kernel.bus.deliverAll();
  expect(seen).toEqual([[GUANQIA_CHANGE, 1], [LEVEL_CHANGE], [GUANQIA_CHANGE], [GUANQIA_CHANGE]]);
});

test('a step spends 5 ms, a late one delivers everything', () => {
  let time = 1000;
  clock.useSource(() => time);
  kernel.advance(34);
  // Each delivery costs 2 ms on the faked clock, so a step stops after the third, at 6 ms.
  listen(FORGE_EFF, () => (time += 2));
  for (let i = 0; i < 10; i++) kernel.bus.dispatch(FORGE_EFF, i);
  clock.tick((time += 17));
  clock.tick((time += 17));
  expect(seen).toHaveLength(3);
  // After such a gap the seven events left over come without regard to the 5 ms.
  clock.tick((time += 100));
  clock.tick((time += 100));
  expect(seen).toHaveLength(10);
});

test('a queue that never runs empty keeps its order', () => {
  let next = 0;
  let missed = 0;
  let last = 0;
  kernel.bus.addListener(
    FORGE_EFF,
    (value) => {
      if (value !== last++) missed++;
      // Each delivery queues two more while `next` is below 20,000, so the queue grows faster than
      // it empties; `next` goes 1, 3, 5 and ends at 20,001.
      if (next < 20_000) for (let i = 0; i < 2; i++) kernel.bus.dispatch(FORGE_EFF, next++);
    },
    owner,
  );
  kernel.bus.dispatch(FORGE_EFF, next++);
  kernel.bus.deliverAll();
  expect([missed, last]).toEqual([0, next]);
});

test('a method listens once per owner and event, until it or its owner is removed', () => {
  const calls: string[] = [];
  // A plain function, not an arrow, because the bus calls it with the owner as `this`.
  function method(this: { name: string }, value: number) {
    calls.push(this.name + value);
  }
  const other = { name: 'other' };
  for (const one of [owner, owner, other]) kernel.bus.addListener(FORGE_EFF, method, one);
  kernel.bus.addListener(GEM_EFF, method, owner);
  kernel.bus.dispatchImmediate(FORGE_EFF, 1);
  kernel.bus.removeListener(FORGE_EFF, method, owner);
  // Removing what is no longer there does nothing, and neither does `removeAll` for an owner
  // without listeners.
  kernel.bus.removeListener(FORGE_EFF, method, owner);
  kernel.bus.dispatchImmediate(FORGE_EFF, 2);
  kernel.bus.removeAll(owner);
  kernel.bus.removeAll({});
  kernel.bus.dispatchImmediate(GEM_EFF, 3);
  expect(calls).toEqual(['owner1', 'other1', 'other2']);
  // What is left is the FORGE_EFF listener of `other`.
  expect(kernel.bus.countListeners()).toBe(1);
});

test('removed during a delivery is not called, added is called next time', () => {
  const later = () => seen.push(['later']);
  const added = () => seen.push(['added']);
  listen(LEVEL_CHANGE, () => {
    kernel.bus.removeListener(LEVEL_CHANGE, later, owner);
    kernel.bus.addListener(LEVEL_CHANGE, added, owner);
  });
  kernel.bus.addListener(LEVEL_CHANGE, later, owner);
  listen(LEVEL_CHANGE);
  kernel.bus.dispatchImmediate(LEVEL_CHANGE);
  expect(seen).toEqual([[LEVEL_CHANGE], [LEVEL_CHANGE]]);
  // The first listener adds `added` once more here, but the same method and owner count once, so
  // it is heard a single time.
  kernel.bus.dispatchImmediate(LEVEL_CHANGE);
  expect(seen.slice(2)).toEqual([[LEVEL_CHANGE], [LEVEL_CHANGE], ['added']]);
});

test('a listener that throws keeps neither the others nor the next event away', () => {
  listen(LEVEL_CHANGE, () => {
    throw new Error('spoilt');
  });
  listen(LEVEL_CHANGE);
  listen(SHOP_CHANGE);
  for (const type of [LEVEL_CHANGE, SHOP_CHANGE] as const) kernel.bus.dispatch(type);
  kernel.bus.deliverAll();
  kernel.bus.dispatchImmediate(LEVEL_CHANGE);
  expect(seen.map(([type]) => type)).toEqual([LEVEL_CHANGE, LEVEL_CHANGE, SHOP_CHANGE, LEVEL_CHANGE, LEVEL_CHANGE]);
  // One error for each of the two deliveries of LEVEL_CHANGE, queued and immediate.
  expect(kernel.errors.splice(0)).toHaveLength(2);
});

test('an event raised at once inside its own delivery is refused', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Without the refusal this listener would call itself without end.
  listen(LEVEL_CHANGE, () => kernel.bus.dispatchImmediate(LEVEL_CHANGE));
  kernel.bus.dispatchImmediate(LEVEL_CHANGE);
  expect(seen).toHaveLength(1);
  expect(warn).toHaveBeenCalledWith(`正在处理消息 => ${LEVEL_CHANGE}`);
  warn.mockRestore();
});

test('listeners need an owner and an event', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  kernel.bus.addListener(LEVEL_CHANGE, () => {}, undefined);
  kernel.bus.addListener(MessageDef.NONE, () => {}, owner);
  expect(error.mock.calls).toEqual([['addListener not obj !'], ['not msg type ! ']]);
  expect(kernel.bus.countListeners()).toBe(0);
  error.mockRestore();
});

// The compiler does the checking here: an expected error that does not occur is itself an error.
// At run time the calls go through as they stand.
test('an event takes what it is declared with, and its listeners get that', () => {
  const { bus } = kernel;
  // @ts-expect-error: a place, no name
  bus.dispatch(FORGE_EFF, '3');
  // @ts-expect-error: nothing is missing
  bus.dispatch(POWER_BOOST, 5);
  // @ts-expect-error: carries nothing
  bus.dispatch(LEVEL_CHANGE, 5);
  // @ts-expect-error: which of all events it is nobody knows
  bus.dispatch(LEVEL_CHANGE as MessageDef);
  // @ts-expect-error: gets a number
  bus.addListener(FORGE_EFF, (name: string) => seen.push([name]), owner);
  // @ts-expect-error: gets nothing
  bus.addListener(LEVEL_CHANGE, (level: number) => seen.push([level]), owner);
  bus.deliverAll();
  // The listeners were added after the events were queued and still hear them. POWER_BOOST has no
  // listener, and the last LEVEL_CHANGE came without arguments, hence undefined.
  expect(seen).toEqual([['3'], [5], [undefined]]);
});
