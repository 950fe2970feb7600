import { TimerManager } from './TimerManager';

/** Runs a function on the next timer frame. Unlike a timer's, two calls for the same function both run. */
export class DelayCallback {
  static callback<Args extends unknown[]>(method: (...args: Args) => unknown, owner: unknown, args?: Args): void {
    TimerManager.ins().doNext(() => method.apply(owner, args ?? ([] as unknown[] as Args)));
  }
}
