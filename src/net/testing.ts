import type { C2sId, PushOf, ReplyOf, S2cId } from './messages';
import { readPackage, writePackage } from './packages';
import { c2sMessages, s2cMessages } from './protocol';

/** The server's end of the protocol, for tests. */
export interface ReceivedRequest {
  id: number;
  /** Present when the client waits for a reply. */
  session?: number;
  /** Absent when the request has no body. */
  record?: object;
}

export function readRequest(bytes: Uint8Array): ReceivedRequest {
  const { type: id = 0, session, body } = readPackage(bytes, ({ type }) => c2sMessages.GetRequestType(type!));
  return { id, session, record: body };
}

export function writeReply<Id extends C2sId>(id: Id, session: number, record: ReplyOf<Id>): Uint8Array {
  return writePackage({ session }, c2sMessages.GetResponseType(id), record);
}

export function writePush<Id extends S2cId>(id: Id, record?: PushOf<Id>): Uint8Array {
  return writePackage({ type: id }, s2cMessages.GetRequestType(id), record);
}
