import type { C2sProtocol } from './ids/c2s';
import type { S2cProtocol } from './ids/s2c';
import type { Sproto } from './schema';

type NameById<Ids extends Record<string, number>> = { [Name in keyof Ids as Ids[Name]]: Name };
type C2sNames = NameById<typeof C2sProtocol>;
type S2cNames = NameById<typeof S2cProtocol>;

/** Undefined where the message has no such body. */
type Body<Name> = Name extends keyof Sproto ? Sproto[Name] : undefined;

export type C2sId = keyof C2sNames;
export type S2cId = keyof S2cNames;

/**
 * What a request sends, what its reply brings, and what a push brings, by message id: for functions that take any
 * message. Everybody else names the type `Sproto['sc_mail_new_request']`.
 */
export type RequestOf<Id extends C2sId> = Body<`${C2sNames[Id]}_request`>;
export type ReplyOf<Id extends C2sId> = Body<`${C2sNames[Id]}_response`>;
export type PushOf<Id extends S2cId> = Body<`${S2cNames[Id]}_request`>;

/** Never where the reply has no layout: it could not be decoded, so the handler would wait for ever. */
export type ReplyHandler<Id extends C2sId> = ReplyOf<Id> extends undefined ? never : (reply: ReplyOf<Id>) => void;
export type PushHandler<Id extends S2cId> = (push: PushOf<Id>) => void;
