import { beforeEach, expect, test } from 'vitest';
import { startKernel } from '../../core/testing';
import { WheelDraw } from './WheelDraw';

let claims = 0;
let wheel: WheelDraw;
beforeEach(() => {
  startKernel();
  claims = 0;
  wheel = new WheelDraw(() => claims++);
  wheel.ask(() => true);
});

type Event = 'answered' | 'stop' | 'leave';

test.each<[when: string, happens: Event[], claims: number]>([
  ['the wheel stands', ['answered', 'stop'], 1],
  ['its page closes while it turns', ['answered', 'leave', 'stop'], 1],
  ['its page has closed before the answer', ['leave', 'answered'], 1],
  ['the server has not answered', ['leave'], 0],
])('a prize is claimed once: %s', (_, happens, expected) => {
  for (const event of happens) wheel[event]();
  expect(claims).toBe(expected);
});

test('there is one draw at a time, until its wheel stands, it was refused, or takes too long', () => {
  const kernel = startKernel();
  const asks = () => {
    let isSent = false;
    wheel.ask(() => (isSent = true));
    return isSent;
  };
  expect(asks()).toBe(false);
  wheel.release();
  expect([asks(), asks()]).toEqual([true, false]);
  kernel.advance(6000);
  expect(asks()).toBe(true);
  wheel.answered();
  expect(asks()).toBe(false);
  wheel.stop();
  expect(asks()).toBe(true);
});
