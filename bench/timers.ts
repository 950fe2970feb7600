/** The timer service, by which features wait. */
import { TimerManager } from '../src/core/timer/TimerManager';
import { Clock } from '../src/engine/time/clock';

export function clock() {
  const timers = new TimerManager(new Clock());
  // Each timer gets an owner of its own, because `removeAll` cancels by owner: handing one back to
  // `cancel` stops that timer and leaves the rest.
  const register = (delay: number, count: number, method: () => void): object => {
    const owner = {};
    timers.doTimer(delay, count, method, owner);
    return owner;
  };
  return {
    // A count of 1 fires once, whereas 0 below sets no limit.
    after: (delay: number, method: () => void) => register(delay, 1, method),
    every: (delay: number, method: () => void) => register(delay, 0, method),
    cancel: (owner: object) => timers.removeAll(owner),
    tick: (now: number) => timers.runFrame(now),
  };
}
