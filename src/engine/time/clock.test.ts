/*
 * Drives clocks of its own through tick with chosen times. They have no source, so time stands
 * still between ticks and the order of calls can be foretold. countWaiting shows at the end that
 * nothing was left behind.
 */
import { expect, test } from 'vitest';
import { setErrorReporter } from '../base/report';
import { Clock } from './clock';

test('alarms ring in order of time; cancelled ones do not, not even from an earlier one', () => {
  const clock = new Clock();
  const seen: string[] = [];
  const note = (name: string) => () => void seen.push(name);
  clock.after(50, note('a'));
  const cancelled = clock.after(20, note('b'));
  const repeated = clock.every(30, note('c'));
  clock.after(10, () => {
    seen.push('d');
    clock.cancel(cancelled);
    clock.after(0, note('e'));
  });
  // All four alarms are taken as due together, so "b" must be silenced after it has left the
  // wheel. "e" is set during the ringing and waits for the next tick, though its delay is 0.
  clock.tick(60);
  expect(seen.join('')).toBe('dca');
  clock.tick(61);
  // Both are due at 60; the lower id rings first.
  expect(seen.join('')).toBe('dcace');
  clock.cancel(repeated);
  clock.cancel(repeated);
  clock.tick(1000);
  expect([seen.length, clock.countWaiting()]).toEqual([5, 0]);
});

test('an id never reaches a later alarm', () => {
  const clock = new Clock();
  let rung = 0;
  const old = Array.from({ length: 1000 }, () => clock.after(5, () => rung++));
  clock.tick(10);
  const current = Array.from({ length: 3000 }, () => clock.after(5, () => rung++));
  // These alarms have rung, and their objects may serve again under new ids. An outdated id must
  // therefore cancel nothing.
  for (const id of old) clock.cancel(id);
  expect(new Set([...old, ...current]).size).toBe(4000);
  clock.tick(20);
  expect([rung, clock.countWaiting()]).toEqual([4000, 0]);
});

test('a frame callback that throws or removes others does not disturb the rest', () => {
  const clock = new Clock();
  const errors: unknown[] = [];
  const previous = setErrorReporter((error) => errors.push(error));
  const seen: string[] = [];
  const removed = () => void seen.push('removed');
  clock.addFrame(() => {
    clock.removeFrame(removed);
    clock.addFrame(() => void seen.push('added'));
    throw new Error('spoilt');
  });
  clock.addFrame(removed);
  clock.addFrame(() => void seen.push('last'));
  clock.tick(1);
  // The frame goes on with the list it began with: the removed entry is skipped by its mark, and
  // the added one waits for the next tick.
  expect([seen, errors.length]).toEqual([['last'], 1]);
  setErrorReporter(previous);
});
