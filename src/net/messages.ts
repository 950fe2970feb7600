import type { C2sProtocol } from './ids/c2s';
import type { S2cProtocol } from './ids/s2c';
import type { Sproto } from './schema';

/** Undefined where the message has no such body. */
type Body<Name> = Name extends keyof Sproto ? Sproto[Name] : undefined;

/** The bodies of all messages by their ids. The compiler makes each table once, however many calls look into it. */
type Bodies<Ids extends Record<string, number>, Ending extends string> = {
  [Name in keyof Ids & string as Ids[Name]]: Body<`${Name}${Ending}`>;
};
interface Requests extends Bodies<typeof C2sProtocol, '_request'> {}
interface Replies extends Bodies<typeof C2sProtocol, '_response'> {}
interface Pushes extends Bodies<typeof S2cProtocol, '_request'> {}

export type C2sId = keyof Requests;
export type S2cId = keyof Pushes;

/**
 * What a request sends, what its reply brings, and what a push brings, by message id: for functions that take any
 * message. Everybody else names the type `Sproto['sc_mail_new_request']`.
 */
export type RequestOf<Id extends C2sId> = Requests[Id];
export type ReplyOf<Id extends C2sId> = Replies[Id];
export type PushOf<Id extends S2cId> = Pushes[Id];

/** `never` where the reply has no layout: it could not be decoded, and the handler would wait for ever. */
type ReplyHandlers = {
  [Id in C2sId]: Replies[Id] extends undefined ? never : (reply: Replies[Id]) => void;
};
export type ReplyHandler<Id extends C2sId> = ReplyHandlers[Id];
export type PushHandler<Id extends S2cId> = (push: Pushes[Id]) => void;
