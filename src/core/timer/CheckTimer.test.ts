/*
 * Counts how often a check gets past CanCheck, and watches the timer registrations to see that
 * refused calls leave one deferred run and no more.
 */
import { expect, test } from 'vitest';
import { startKernel } from '../testing';
import { CheckTimer } from './CheckTimer';

test('checks once a gap, and once more for those refused meanwhile', () => {
  const kernel = startKernel();
  const idle = kernel.timers.countRegistrations();
  let checks = 0;
  const check = () => {
    if (timer.CanCheck()) checks++;
  };
  const timer = new CheckTimer(check, {});
  for (let i = 0; i < 3; i++) check();
  expect([checks, kernel.timers.countRegistrations()]).toEqual([1, idle + 1]);
  // The deferred run comes after the gap of 800 plus the margin of 200, so not before 1000.
  kernel.advance(960);
  expect(checks).toBe(1);
  kernel.advance(80);
  expect([checks, kernel.timers.countRegistrations()]).toEqual([2, idle]);
  kernel.advance(5000);
  check();
  expect([checks, kernel.timers.countRegistrations()]).toEqual([3, idle]);
});
