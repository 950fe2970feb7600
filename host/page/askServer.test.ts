/*
 * Checks two ways in which askServer fails, with fetch replaced and, for the lost answer, a clock
 * that is moved by hand.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { askServer } from './askServer';

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a lost answer is an error after ten seconds, and dead lines are given up with it', async () => {
  vi.useFakeTimers();
  const asked = vi
    .spyOn(globalThis, 'fetch')
    .mockImplementation(
      (_, { signal } = {}) =>
        new Promise((_, fail) => signal!.addEventListener('abort', () => fail(new Error('aborted')))),
    );
  // Caught at once, because the promise fails while the clock is being moved and would otherwise
  // count as an unhandled rejection.
  const answer = askServer('/launcher/start').catch(String);
  await vi.advanceTimersByTimeAsync(9000);
  expect(asked).toHaveBeenCalledTimes(1);
  // Eleven seconds in all: the signal aborts the request at ten.
  await vi.advanceTimersByTimeAsync(2000);
  expect(await answer).toBe('Error: 服务器没有回应');
});

test('a refusal is told with its reason', async () => {
  const refusal = new Response('{"error":"账号名无效"}', { status: 400 });
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(refusal);
  await expect(askServer('/launcher/start')).rejects.toThrow('账号名无效');
});
