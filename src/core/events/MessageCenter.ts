import { clock } from '../../engine/time/clock';
import { TimerManager } from '../timer/TimerManager';
import type { EventListener, SentArgs } from './EventArgs';
import type { MessageDef } from './MessageDef';
import { MessageHandler, type MessageListener, noArguments, Several } from './MessageHandler';

export const MessageMode = { deferred: 0, immediate: 1 } as const;

/** Steps further apart than this deliver everything that waits. */
const lateAfter = 100;
/** What a step in time may spend. */
const budget = 5;
/** Delivered events are cut off the queue when there are so many, in case that it never runs empty. */
const longestTail = 4096;

/**
 * The client's events. A dispatched event waits for the next timer frame and is delivered there in order, as far as
 * the budget of the frame allows; an event without arguments that waits already is not queued again.
 */
export class MessageCenter {
  private _handlers: Partial<Record<MessageDef, MessageHandler>> = Object.create(null);
  private _byOwner = new Map<unknown, MessageListener[]>();
  /** The queue: events and their arguments, from `_head` up to `_end`. */
  private _events: MessageHandler[] = [];
  private _params: unknown[] = [];
  private _head = 0;
  private _end = 0;
  private _lastRunTime = 0;

  constructor(readonly type: number = MessageMode.deferred) {
    // Without an owner: timers tell of a change of theirs, and whoever has read this would be shown again in each frame.
    if (type === MessageMode.deferred) TimerManager.ins().doFrame(1, 0, () => this._run());
  }

  dispatch<Event extends MessageDef>(type: Event, ...param: SentArgs<Event>): void {
    const handler = this._handlerOf(type);
    let value: unknown = noArguments;
    if (param.length === 1) value = param[0];
    else if (param.length) value = new Several(param);
    if (this.type === MessageMode.immediate) {
      handler.Deal(value);
      return;
    }
    if (value === noArguments) {
      if (handler.isWaiting) return;
      handler.isWaiting = true;
    }
    this._events[this._end] = handler;
    this._params[this._end++] = value;
  }

  /** Past the queue and everything that waits in it. */
  dispatchImmediate<Event extends MessageDef>(type: Event, ...param: SentArgs<Event>): void {
    this._handlers[type]?.Deal(new Several(param));
  }

  /** The method is called on its owner. The same method of an owner listens once to an event. */
  addListener<Event extends MessageDef>(type: Event, method: EventListener<Event>, owner: unknown): void {
    if (!owner) {
      console.error('addListener not obj !');
      return;
    }
    if (!type) {
      console.error('not msg type ! ');
      return;
    }
    const handler = this._handlerOf(type);
    let own = this._byOwner.get(owner);
    if (!own) this._byOwner.set(owner, (own = []));
    else if (own.some((other) => other.handler === handler && other.method === method)) return;
    const listener = { handler, method, owner, removed: false };
    own.push(listener);
    handler.Add(listener);
  }

  removeListener<Event extends MessageDef>(type: Event, method: EventListener<Event>, owner: unknown): void {
    const own = this._byOwner.get(owner);
    const handler = this._handlers[type];
    const at = own?.findIndex((other) => other.handler === handler && other.method === method) ?? -1;
    if (!own || at < 0) return;
    const [listener] = own.splice(at, 1);
    if (!own.length) this._byOwner.delete(owner);
    listener!.handler.Remove(listener!);
  }

  /** Everything that the owner listens to. */
  removeAll(owner: unknown): void {
    const own = this._byOwner.get(owner);
    if (!own) return;
    this._byOwner.delete(owner);
    for (const listener of own) listener.handler.Remove(listener);
  }

  /** Forgets all listeners and all that waits. */
  clear(): void {
    for (const owner of [...this._byOwner.keys()]) this.removeAll(owner);
    this._handlers = Object.create(null);
    this._events = [];
    this._params = [];
    this._head = this._end = 0;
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
    if (this._head === this._end) {
      this._head = this._end = 0;
      return false;
    }
    if (this._head === longestTail) this._cutTail();
    const handler = this._events[this._head];
    const param = this._params[this._head];
    this._params[this._head++] = undefined;
    handler.isWaiting = false;
    handler.Deal(param);
    return true;
  }

  private _cutTail(): void {
    this._events.splice(0, this._head);
    this._params.splice(0, this._head);
    this._end -= this._head;
    this._head = 0;
  }

  private _handlerOf(type: MessageDef): MessageHandler {
    const handler = this._handlers[type];
    if (handler) return handler;
    return (this._handlers[type] = new MessageHandler(type));
  }
}
