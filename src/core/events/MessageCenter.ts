import { clock } from '../../engine/time/clock';
import { TimerManager } from '../timer/TimerManager';
import type { MessageDef } from './MessageDef';
import { MessageHandler, type MessageListener, type MessageMethod } from './MessageHandler';

export const MessageMode = { deferred: 0, immediate: 1 } as const;

/** Steps further apart than this deliver everything that waits. */
const lateAfter = 100;
/** What a step in time may spend. */
const budget = 5;
const none: readonly unknown[] = [];

/**
 * The client's events. A dispatched event waits for the next timer frame and is delivered there in order, as far as
 * the budget of the frame allows; an event without arguments that waits already is not queued again.
 */
export class MessageCenter {
  private _handlers = new Map<MessageDef, MessageHandler>();
  private _byOwner = new Map<unknown, MessageListener[]>();
  private _types: MessageDef[] = [];
  private _params: (readonly unknown[])[] = [];
  private _head = 0;
  private _waiting = new Set<MessageDef>();
  private _lastRunTime = 0;

  constructor(readonly type: number = MessageMode.deferred) {
    if (type === MessageMode.deferred) TimerManager.ins().doFrame(1, 0, this._run, this);
  }

  dispatch(type: MessageDef, ...param: unknown[]): void {
    if (this.type === MessageMode.immediate) {
      this.dispatchImmediate(type, ...param);
      return;
    }
    if (param.length === 0) {
      if (this._waiting.has(type)) return;
      this._waiting.add(type);
    }
    this._types.push(type);
    this._params.push(param.length ? param : none);
  }

  /** Past the queue and everything that waits in it. */
  dispatchImmediate(type: MessageDef, ...param: unknown[]): void {
    this._handlers.get(type)?.Deal(param);
  }

  /** The method is called on its owner. The same method of an owner listens once to an event. */
  addListener(type: MessageDef, method: MessageMethod, owner: unknown): void {
    if (!owner) {
      console.error('addListener not obj !');
      return;
    }
    if (!type) {
      console.error('not msg type ! ');
      return;
    }
    let own = this._byOwner.get(owner);
    if (!own) this._byOwner.set(owner, (own = []));
    else if (own.some((other) => other.type === type && other.method === method)) return;
    const listener = { type, method, owner, removed: false };
    own.push(listener);
    let handler = this._handlers.get(type);
    if (!handler) this._handlers.set(type, (handler = new MessageHandler(type)));
    handler.Add(listener);
  }

  removeListener(type: MessageDef, method: MessageMethod, owner: unknown): void {
    const own = this._byOwner.get(owner);
    const at = own?.findIndex((other) => other.type === type && other.method === method) ?? -1;
    if (!own || at < 0) return;
    const [listener] = own.splice(at, 1);
    if (!own.length) this._byOwner.delete(owner);
    this._handlers.get(type)!.Remove(listener!);
  }

  /** Everything that the owner listens to. */
  removeAll(owner: unknown): void {
    const own = this._byOwner.get(owner);
    if (!own) return;
    this._byOwner.delete(owner);
    for (const listener of own) this._handlers.get(listener.type)!.Remove(listener);
  }

  /** Forgets all listeners and all that waits. */
  clear(): void {
    for (const owner of [...this._byOwner.keys()]) this.removeAll(owner);
    this._handlers.clear();
    this._types.length = this._params.length = this._head = 0;
    this._waiting.clear();
  }

  /** For tests that look for leftovers. */
  countListeners(): number {
    let count = 0;
    for (const own of this._byOwner.values()) count += own.length;
    return count;
  }

  /** Delivers what waits, also what the listeners add meanwhile. */
  deliverAll(): void {
    while (this._deliverNext());
  }

  private _run(): void {
    const start = clock.now;
    const isLate = start - this._lastRunTime > lateAfter;
    this._lastRunTime = start;
    if (isLate) this.deliverAll();
    else while (this._deliverNext() && clock.now - start <= budget);
  }

  private _deliverNext(): boolean {
    const at = this._head;
    if (at >= this._types.length) return false;
    const type = this._types[at]!;
    const param = this._params[at]!;
    this._params[at] = none;
    this._head++;
    // Taken off the front in blocks, for a queue that never runs quite empty.
    if (this._head === this._types.length || this._head === 4096) {
      this._types.splice(0, this._head);
      this._params.splice(0, this._head);
      this._head = 0;
    }
    this._waiting.delete(type);
    this._handlers.get(type)?.Deal(param);
    return true;
  }
}
