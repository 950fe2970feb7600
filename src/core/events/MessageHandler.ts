import { reportError } from '../../engine/base/report';
import { clock } from '../../engine/time/clock';

// biome-ignore lint/suspicious/noExplicitAny: a listener names the owner and the arguments that its event carries
export type MessageMethod = (this: any, ...param: any[]) => unknown;

export interface MessageListener {
  readonly type: number;
  readonly method: MessageMethod;
  readonly owner: unknown;
  removed: boolean;
}

/** After so long a delivery counts as given up, and the event may be delivered again. */
const staleAfter = 3000;

/** The listeners of one event. */
export class MessageHandler {
  private _list: MessageListener[] = [];
  /** When the running delivery began. */
  private _dealSince: number | undefined;

  constructor(readonly mType: number) {}

  IsEmpty(): boolean {
    return this._list.length === 0;
  }

  /** A running delivery keeps the list as it was when it began, so changes go into a new one. */
  Add(listener: MessageListener): void {
    if (this._dealSince === undefined) this._list.push(listener);
    else this._list = [...this._list, listener];
  }

  Remove(listener: MessageListener): void {
    listener.removed = true;
    if (this._dealSince === undefined) this._list.splice(this._list.indexOf(listener), 1);
    else this._list = this._list.filter((other) => other !== listener);
  }

  /** Calls everyone who listened when it began and still does. An event raised inside its own delivery is refused. */
  Deal(param: readonly unknown[]): void {
    const before = this._dealSince;
    if (before !== undefined && clock.now - before < staleAfter) {
      console.warn(`正在处理消息 => ${this.mType}`);
      return;
    }
    this._dealSince = clock.now;
    const list = this._list;
    for (let i = 0; i < list.length; i++) {
      const listener = list[i]!;
      if (listener.removed) continue;
      try {
        listener.method.apply(listener.owner, param as unknown[]);
      } catch (error) {
        reportError(error, `event ${this.mType}`);
      }
    }
    this._dealSince = before;
  }
}
