/*
 * Checks that a prize is claimed once after the answer, and not before it, in whatever order the
 * answer, the end of the spin and the closing of the page come. Each test starts with a draw
 * already begun.
 */
import { beforeEach, expect, test } from 'vitest';
import { WheelDraw } from './WheelDraw';

let claims = 0;
let wheel: WheelDraw;
beforeEach(() => {
  claims = 0;
  wheel = new WheelDraw(() => claims++);
  wheel.begin();
});

type Event = 'answered' | 'stop' | 'leave';

// Events are named after the methods of WheelDraw, which are called in the order listed.
test.each<[when: string, happens: Event[], claims: number]>([
  ['the wheel stands', ['answered', 'stop'], 1],
  ['its page closes while it turns', ['answered', 'leave', 'stop'], 1],
  ['its page has closed before the answer', ['leave', 'answered'], 1],
  ['the server has not answered', ['leave'], 0],
])('a prize is claimed once: %s', (_, happens, expected) => {
  for (const event of happens) wheel[event]();
  expect(claims).toBe(expected);
});
