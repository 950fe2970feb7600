import { TimerManager } from './TimerManager';

/** One deferred call. It clears its references before it runs, so it runs only once. */
export class DelayBackItem<Args extends unknown[] = unknown[]> {
  constructor(
    private callback: ((...args: Args) => unknown) | undefined,
    private thisObject: unknown,
    private params: Args | undefined,
  ) {}

  Callback(): void {
    const { callback, thisObject, params } = this;
    this.callback = this.thisObject = this.params = undefined;
    callback?.apply(thisObject, params ?? ([] as unknown[] as Args));
  }
}

/** Runs a function on the next timer frame. Unlike a timer's, two calls for the same function both run. */
export class DelayCallback {
  static callback<Args extends unknown[]>(method: (...args: Args) => unknown, owner: unknown, args?: Args): void {
    const item = new DelayBackItem(method, owner, args);
    TimerManager.ins().doNext(item.Callback, item);
  }
}
