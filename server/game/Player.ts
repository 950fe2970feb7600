import type { RewardEntry } from '../../src/core/helpers/Util';
import { S2cProtocol } from '../../src/net/ids/s2c';
import { writePackage } from '../../src/net/packages';
import type { PushBody, PushName } from './feature';
import type { GameServer } from './GameServer';
import type { Actor } from './World';

/** The wire to one client; the server never sees whether it is a socket. */
export interface Link {
  send(bytes: Uint8Array): void;
  close(): void;
}

/** Ends a request with a message that the player sees. Where it came from is of no interest, and takes long to find out. */
export class Refusal extends Error {
  constructor(text: string) {
    const { stackTraceLimit } = Error;
    Error.stackTraceLimit = 0;
    super(text);
    Error.stackTraceLimit = stackTraceLimit;
  }
}

/** Seconds between two words of a client, and some for its line. */
const longestPause = 10;

/** One connection, its account once that was checked, and its role once that entered the game. */
export class Player {
  account: string | undefined;
  /** Of somebody who is not there: what he is given, which is sent to him. */
  gathered?: RewardEntry[];
  serverId = 0;
  /** Server seconds: his client's last word, and between which two it was silent for long. */
  private _heardAt: number;
  private _silence = { from: 0, until: 0 };
  private _actor: Actor | undefined;
  private _afterReply: (() => void)[] = [];

  constructor(
    /**
     * As it was in the last second of the day, for who still fights after it. What all share, and pauses of seconds, go by
     * its `present`.
     */
    public server: GameServer,
    readonly link: Link,
  ) {
    this._heardAt = server.time;
  }

  noteWord(): void {
    const { time } = this.server.present;
    if (time - this._heardAt > longestPause) this._silence = { from: this._heardAt, until: time };
    this._heardAt = time;
  }

  /**
   * The server second after which his client may have heard nothing. A line can be dead for minutes before anybody
   * knows, and when it comes back, the client has given it up: what he had said until then arrives first.
   */
  get surelyHeardUntil(): number {
    const { from, until } = this._silence;
    return (this._heardAt - until > longestPause ? this._heardAt : from) - longestPause;
  }

  get isInGame(): boolean {
    return this._actor !== undefined;
  }

  get actor(): Actor {
    if (!this._actor) throw new Refusal('请先进入游戏');
    return this._actor;
  }

  set actor(actor: Actor) {
    this._actor = actor;
  }

  /** Game masters may use commands. The account decides, never what the client says about itself. */
  get isMaster(): boolean {
    return this.account !== undefined && this.server.options.masters.includes(this.account);
  }

  push<Name extends PushName>(name: Name, body?: PushBody<Name>): void {
    pushToAll([this], name, body);
  }

  refuse(text: string): never {
    throw new Refusal(text);
  }

  /** Runs once the reply to the present request was sent. */
  afterReply(callback: () => void): void {
    this._afterReply.push(callback);
  }

  finishReply(): void {
    for (const callback of this._afterReply.splice(0)) callback();
  }
}

const nobody: Link = { send() {}, close() {} };

/** Stands in for somebody who is away. */
export const absent = (server: GameServer, actor: Actor): Player =>
  Object.assign(new Player(server, nobody), { actor, serverId: actor.serverId });

/** Tells all of them the same. */
export function pushToAll<Name extends PushName>(players: readonly Player[], name: Name, body?: PushBody<Name>): void {
  const bytes = writePackage({ type: S2cProtocol[name] }, `${name}_request`, body as object | undefined);
  for (const { link } of players) link.send(bytes);
}

/** What a feature keeps for as long as the server runs, made when it is first needed. */
export function perServer<T>(make: (server: GameServer) => T): (server: GameServer) => T {
  const made = new WeakMap<GameServer, T>();
  return ({ present }) => {
    if (!made.has(present)) made.set(present, make(present));
    return made.get(present)!;
  };
}

/** What a feature keeps for everybody with the world, also over a restart: plain data, made when it is first needed. */
export function perWorld<T>(name: string, make: (server: GameServer) => T): (server: GameServer) => T {
  return (server) => {
    const { shared } = server.world.saved;
    shared[name] ??= make(server);
    return shared[name] as T;
  };
}

export interface Slice<T> {
  (owner: { readonly actor: Actor }): T;
  /** Whether somebody has it already. */
  isMade(actor: Actor): boolean;
}

/** A feature's own part of a role's state, made when it is first needed and kept with the role. */
export function slice<T>(name: string, make: (actor: Actor) => T): Slice<T> {
  const kept = ({ actor }: { readonly actor: Actor }): T => {
    actor.slices[name] ??= make(actor);
    return actor.slices[name] as T;
  };
  return Object.assign(kept, { isMade: ({ slices }: Actor) => name in slices });
}
