import { reportError } from '../../engine/base/report';
import { noteChange } from './reads';

// biome-ignore lint/suspicious/noExplicitAny: a listener names the owner and the arguments that its event carries
type MessageMethod = (this: any, ...param: any[]) => unknown;

export interface MessageListener {
  readonly handler: MessageHandler;
  readonly method: MessageMethod;
  readonly owner: unknown;
  removed: boolean;
}

/** Stands for the arguments of an event that has none. */
export const noArguments = Symbol('no arguments');

/** The arguments of an event that has several. A single one stands for itself. */
export class Several {
  constructor(readonly list: unknown[]) {}
}

/** One event: who listens to it, and whether it waits to be delivered. */
export class MessageHandler {
  /** Set while the event waits in the queue without arguments. */
  isWaiting = false;
  private _list: MessageListener[] = [];
  private _isDealing = false;

  constructor(readonly mType: number) {}

  /** A running delivery keeps the list as it was when it began, so changes go into a new one. */
  Add(listener: MessageListener): void {
    if (this._isDealing) this._list = [...this._list, listener];
    else this._list.push(listener);
  }

  Remove(listener: MessageListener): void {
    listener.removed = true;
    if (this._isDealing) this._list = this._list.filter((other) => other !== listener);
    else this._list.splice(this._list.indexOf(listener), 1);
  }

  /** Calls everyone who listened when it began and still does. An event raised inside its own delivery is refused. */
  Deal(param: unknown): void {
    if (this._isDealing) {
      console.warn(`正在处理消息 => ${this.mType}`);
      return;
    }
    this._isDealing = true;
    noteChange(this.mType);
    const list = this._list;
    const count = list.length;
    const several = param instanceof Several ? param.list : undefined;
    const isPlain = param !== noArguments && !several;
    for (let i = 0; i < count; i++) {
      const listener = list[i];
      if (listener.removed) continue;
      try {
        if (isPlain) listener.method.call(listener.owner, param);
        else if (several) listener.method.apply(listener.owner, several);
        else listener.method.call(listener.owner);
      } catch (error) {
        reportError(error, `event ${this.mType}`);
      }
      noteChange(listener.owner as object);
    }
    this._isDealing = false;
  }
}
