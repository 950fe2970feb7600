import type { EventDispatcher, Listener } from '../../engine/base/events';
import { panelNameOf } from './windowClasses';

/** One listener on one object. Making the record registers it. */
export class EventListenerData {
  constructor(
    private addObject: EventDispatcher | undefined,
    readonly type: string,
    public listener: Listener | undefined,
    private thisObject: unknown,
  ) {
    if (!addObject || !listener) console.warn('不存在增加侦听事件的对象');
    else addObject.addEventListener(type, listener, thisObject);
  }

  clean(): void {
    if (!this.addObject?.hasEventListener(this.type) || !this.listener) return;
    this.addObject.removeEventListener(this.type, this.listener, this.thisObject);
    this.addObject = this.listener = this.thisObject = undefined;
  }
}

/** The listeners that a panel or list item has taken: at most one of each event on an object, all dropped together. */
export class EventList {
  private readonly _entries = new Map<string, EventListenerData>();

  constructor(private readonly _owner: object) {}

  get size(): number {
    return this._entries.size;
  }

  add(type: string, listener: Listener, owner: unknown, target: EventDispatcher | null | undefined): void {
    if (!target) {
      console.error('没有给定目标控件', panelNameOf(this._owner));
      return;
    }
    const key = `${target.hashCode} ${type}`;
    const existing = this._entries.get(key);
    if (existing?.listener === listener) return;
    existing?.clean();
    this._entries.set(key, new EventListenerData(target, type, listener, owner));
  }

  clear(): void {
    for (const entry of this._entries.values()) entry.clean();
    this._entries.clear();
  }
}
