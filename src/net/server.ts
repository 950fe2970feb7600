import type { C2sId, PushOf, ReplyOf, S2cId } from './messages';
import { openPackage, writePackage } from './packages';
import { c2sMessages, s2cMessages } from './protocol';

/**
 * The other end of the protocol, for the stand-in server and for tests:
 *
 *     const { id, session, record } = readRequest(bytes);
 *     if (session) send(writeReply(C2sProtocol.RandName, session, { result: 0, actorname: 'Ann' }));
 *     send(writePush(S2cProtocol.sc_base_game_time, { time }));
 */
export interface ReceivedRequest {
  id: number;
  /** Present when the client waits for a reply. */
  session?: number;
  /** Absent when the request has no body. */
  record?: object;
}

/** Throws a PackageError when the bytes make no sense. */
export function readRequest(bytes: Uint8Array): ReceivedRequest {
  const received = openPackage(bytes);
  const { type: id = 0, session } = received;
  const type = c2sMessages.GetRequestType(id);
  return { id, session, record: type ? received.read(type) : undefined };
}

export function writeReply<Id extends C2sId>(id: Id, session: number, record: ReplyOf<Id>): Uint8Array {
  return writePackage({ session }, c2sMessages.GetResponseType(id), record);
}

export function writePush<Id extends S2cId>(id: Id, record?: PushOf<Id>): Uint8Array {
  return writePackage({ type: id }, s2cMessages.GetRequestType(id), record);
}
