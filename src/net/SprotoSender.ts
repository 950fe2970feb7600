import { PackageError } from './codec/errors';
import { type OpenPackage, writePackage } from './packages';
import { c2sMessages } from './protocol';

type Handler = (reply: object) => void;

interface WaitingRequest {
  replyType: string | undefined;
  handler: Handler;
}

/** Makes the packages of requests and hands each reply to the one who asked. */
export class SprotoSender {
  /** The largest package that the server takes. */
  static readonly MAX_PACK_LEN = 65535;

  private _session = 0;
  private readonly _waiting = new Map<number, WaitingRequest>();

  /** The number of the latest request that wants a reply. */
  get session(): number {
    return this._session;
  }

  /** The package of a request, or nothing when it is too large. With a handler it opens a session for the reply. */
  Pack(id: number, record?: object | null, handler?: Handler, owner?: unknown): Uint8Array | undefined {
    if (!handler) return this.SendData(record, undefined, id);
    const replyType = c2sMessages.GetResponseType(id);
    if (!replyType && import.meta.env?.DEV) {
      throw new Error(`${c2sMessages.nameOf(id)} has no response record: its handler would never be called.`);
    }
    const session = ++this._session;
    const bytes = this.SendData(record, session, id);
    if (bytes) this._waiting.set(session, { replyType, handler: owner ? handler.bind(owner) : handler });
    return bytes;
  }

  SendData(record: object | null | undefined, session: number | undefined, id: number): Uint8Array | undefined {
    try {
      const bytes = writePackage({ type: id, session }, c2sMessages.GetRequestType(id), record);
      if (bytes.length <= SprotoSender.MAX_PACK_LEN) return bytes;
      console.log(`data.Length > ${SprotoSender.MAX_PACK_LEN} => ${bytes.length}`);
    } catch (error) {
      if (!(error instanceof PackageError)) throw error;
      console.error(error.message);
    }
    return undefined;
  }

  /** Delivers a reply. Its session ends here, whatever becomes of the reply. */
  HandlerSession(session: number | undefined, received: OpenPackage): void {
    const request = this._waiting.get(session!);
    this.forget(session!);
    const reply = request?.replyType && received.read(request.replyType);
    if (reply) request.handler(reply);
    else console.warn(`SprotoSender.Handler not found => ${session}`);
  }

  /** Closes a session whose reply is not wanted any more or cannot come. */
  forget(session: number): void {
    this._waiting.delete(session);
  }

  /** The connection has closed: no earlier request will get its reply. */
  forgetAll(): void {
    this._waiting.clear();
  }
}
