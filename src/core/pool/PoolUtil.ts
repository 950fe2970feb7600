import { reportError } from '../../engine/base/report';
import { clock } from '../../engine/time/clock';
import { TimerManager } from '../timer/TimerManager';

/** What can be released later is cleaned by the pool then. */
export interface Cleanable {
  clean(): void;
}

type PooledClass<T> = new () => T;

const checkEvery = 80;
const restFor = 88;

/** Idle objects by class, given out again last in, first out. Whoever takes one resets it. */
export class PoolUtil {
  private static _idle = new Map<unknown, object[]>();
  private static _isIdle = new Set<object>();
  /** Objects on their way back, with the time at which they were handed in. */
  private static _delayed = new Map<Cleanable, number>();
  private static _isArmed = false;

  /** Forgets everything. */
  static Init(): void {
    PoolUtil._idle.clear();
    PoolUtil._isIdle.clear();
    PoolUtil._delayed.clear();
    PoolUtil._isArmed = false;
  }

  static create<T extends object>(type: PooledClass<T>): T {
    const object = PoolUtil._idle.get(type)?.pop() as T | undefined;
    if (!object) return new type();
    PoolUtil._isIdle.delete(object);
    // A delayed release may still wait for this object: it must not clean it while it is in use again.
    PoolUtil._delayed.delete(object as object as Cleanable);
    return object;
  }

  /** Answers false for an object that is idle already. */
  static release(object: object): boolean {
    if (!object || Array.isArray(object)) {
      throw new Error('PoolUtil.release param "Item" not is a List or undefined!!!!');
    }
    if (PoolUtil._isIdle.has(object)) return false;
    // This cancels a delayed release of the same object, which would clean it in its next use.
    PoolUtil._delayed.delete(object as Cleanable);
    PoolUtil._isIdle.add(object);
    const list = PoolUtil._idle.get(object.constructor);
    if (list) list.push(object);
    else PoolUtil._idle.set(object.constructor, [object]);
    return true;
  }

  /** Releases a list's entries from `start` on and cuts them off. */
  static releases<T extends object>(list: T[] | undefined, start = 0, each?: (object: T) => void): void {
    if (!list || list.length < start) return;
    for (let i = start; i < list.length; i++) {
      const object = list[i];
      PoolUtil.release(object);
      each?.(object);
    }
    list.length = start;
  }

  /** Cleans and releases the object a moment later, when whoever still shows it has let go. */
  static releaseDelay(object?: Cleanable): void {
    if (object) PoolUtil._delayed.set(object, clock.now);
    if (!PoolUtil._delayed.size || PoolUtil._isArmed) return;
    PoolUtil._isArmed = true;
    TimerManager.ins().doTimer(checkEvery, 1, PoolUtil._releaseDelayed, PoolUtil);
  }

  /** Number of idle objects of the class. */
  static getLen(type: PooledClass<object>): number {
    return PoolUtil._idle.get(type)?.length ?? 0;
  }

  private static _releaseDelayed(): void {
    PoolUtil._isArmed = false;
    const now = clock.now;
    for (const [object, since] of [...PoolUtil._delayed].reverse()) {
      if (now - since < restFor || !PoolUtil._delayed.delete(object)) continue;
      try {
        object.clean();
      } catch (error) {
        reportError(error, 'clean');
      }
      PoolUtil.release(object);
    }
    PoolUtil.releaseDelay();
  }
}
