import { reportError } from '../engine/base/report';
import type { OpenPackage } from './packages';
import { s2cMessages } from './protocol';

type Handler = (push: object | undefined) => void;

interface Receiver {
  handler: Handler;
  owner: unknown;
}

/** Hands the pushes of the server to those who registered for them. */
export class SprotoReceiver {
  /** Writes every request and push to the console. */
  bShowLog = false;

  private readonly _receivers = new Map<number, Receiver[]>();

  /** Makes the handler the only one of the push. */
  AddHandler(id: number, handler: Handler | undefined, owner?: unknown): void {
    if (handler) this._receivers.set(id, [{ handler, owner }]);
  }

  /** One more handler. They are called in order of registration, all with the same record. */
  AddHandlers(id: number, handler: Handler | undefined, owner?: unknown): void {
    if (handler) this._receivers.set(id, [...(this._receivers.get(id) ?? []), { handler, owner }]);
  }

  HandlerType(id: number, received: OpenPackage): void {
    const receivers = this._receivers.get(id);
    if (!receivers) {
      console.log('无法处理消息', id);
      return;
    }
    const type = s2cMessages.GetRequestType(id);
    const push = type ? received.read(type) : undefined;
    this.log('HandlerType', id, type, push);
    for (const { handler, owner } of receivers) {
      try {
        handler.call(owner, push);
      } catch (error) {
        reportError(error, s2cMessages.nameOf(id));
      }
    }
  }

  log(what: string, id: number, type: string | undefined, record: unknown): void {
    if (!this.bShowLog) return;
    if (record) console.log(`${what} => Sproto.${type}:${id}`, record);
    else console.log(`${what} => ${id}`);
  }
}
