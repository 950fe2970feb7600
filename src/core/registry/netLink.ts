// biome-ignore lint/suspicious/noExplicitAny: the models name the record of each message
export type RecordHandler = (this: any, record: any) => void;

/** What the models need of the connection. It lies above this folder and hands itself in. */
export interface NetLink {
  /** Makes the handler the only one of a push. */
  AddHandler(id: number, handler: RecordHandler, owner: object): void;
  /** One more handler of a push that several models receive. */
  AddHandlers(id: number, handler: RecordHandler, owner: object): void;
  /** Answers whether the request went out. */
  Rpc(id: number, record?: object, handler?: RecordHandler, owner?: object): boolean;
}

let link: NetLink | undefined;

export function setNetLink(next: NetLink | undefined): void {
  link = next;
}

export function getNetLink(): NetLink {
  if (!link) throw new Error('The connection is not created yet');
  return link;
}
