import { HashObject } from './identity';
import { reportError } from './report';

/** One occurrence, given to every listener. `target` raised it, `currentTarget` is being told. */
export class GameEvent<T = unknown> {
  target!: EventDispatcher;
  currentTarget!: EventDispatcher;
  private _stopped = false;
  private _prevented = false;

  constructor(
    readonly type: string,
    readonly bubbles = false,
    readonly data?: T,
    readonly cancelable = false,
  ) {}

  /** The remaining listeners of this object still hear it, its parents do not. */
  stopPropagation(): void {
    this._stopped = true;
  }

  preventDefault(): void {
    if (this.cancelable) this._prevented = true;
  }

  get isStopped(): boolean {
    return this._stopped;
  }

  get isDefaultPrevented(): boolean {
    return this._prevented;
  }
}

// biome-ignore lint/suspicious/noExplicitAny: a listener names the event class it expects
export type Listener = (event: any) => void;

interface Registration {
  listener: Listener;
  owner: unknown;
  priority: number;
  once: boolean;
}

/**
 * Synchronous events. A delivery walks the list as it stood when it began: whoever is removed meanwhile is still
 * told, whoever joins waits for the next event. A listener that throws is reported and the others go on.
 */
export class EventDispatcher extends HashObject {
  private _listeners?: Map<string, readonly Registration[]> | undefined;

  /** Higher priorities are told first, equal ones in order of registration. The same pair is registered once. */
  addEventListener(type: string, listener: Listener, owner?: unknown, priority = 0): void {
    this._add(type, { listener, owner, priority, once: false });
  }

  once(type: string, listener: Listener, owner?: unknown, priority = 0): void {
    this._add(type, { listener, owner, priority, once: true });
  }

  removeEventListener(type: string, listener: Listener, owner?: unknown): void {
    const list = this._listeners?.get(type);
    const kept = list?.filter((entry) => entry.listener !== listener || entry.owner !== owner);
    if (!list || !kept || kept.length === list.length) return;
    if (kept.length) this._listeners?.set(type, kept);
    else this._listeners?.delete(type);
  }

  /** Must be called before an object returns to a pool. */
  removeListeners(): void {
    this._listeners = undefined;
  }

  hasEventListener(type: string): boolean {
    return this._listeners?.has(type) ?? false;
  }

  /** Whether this object or one that the event would bubble to listens. */
  willTrigger(type: string): boolean {
    return this.hasEventListener(type);
  }

  /** Number of registrations, for tests that look for leftovers. */
  countListeners(): number {
    let count = 0;
    for (const list of this._listeners?.values() ?? []) count += list.length;
    return count;
  }

  /** Answers false when a listener prevented the default. */
  dispatchEvent(event: GameEvent): boolean {
    event.target = this;
    this.notifyListeners(event);
    return !event.isDefaultPrevented;
  }

  /** Makes and dispatches an event, but only if somebody listens. */
  dispatchEventWith(type: string, bubbles = false, data?: unknown, cancelable = false): boolean {
    if (!(bubbles ? this.willTrigger(type) : this.hasEventListener(type))) return true;
    return this.dispatchEvent(new GameEvent(type, bubbles, data, cancelable));
  }

  protected notifyListeners(event: GameEvent): void {
    const list = this._listeners?.get(event.type);
    if (!list) return;
    event.currentTarget = this;
    for (const entry of list) {
      if (entry.once) this.removeEventListener(event.type, entry.listener, entry.owner);
      try {
        entry.listener.call(entry.owner, event);
      } catch (error) {
        reportError(error, `event ${event.type}`);
      }
    }
  }

  private _add(type: string, entry: Registration): void {
    this._listeners ??= new Map();
    const list = this._listeners.get(type) ?? [];
    if (list.some((other) => other.listener === entry.listener && other.owner === entry.owner)) return;
    const at = list.findIndex((other) => other.priority < entry.priority);
    this._listeners.set(type, at < 0 ? [...list, entry] : [...list.slice(0, at), entry, ...list.slice(at)]);
  }
}
