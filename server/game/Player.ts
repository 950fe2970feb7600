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

/** Ends a request with a message that the player sees. */
export class Refusal extends Error {}

/** One connection, its account once that was checked, and its role once that entered the game. */
export class Player {
  account: string | undefined;
  serverId = 0;
  private _actor: Actor | undefined;
  private _afterReply: (() => void)[] = [];

  constructor(
    readonly server: GameServer,
    readonly link: Link,
  ) {}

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
    this.link.send(writePackage({ type: S2cProtocol[name] }, `${name}_request`, body as object | undefined));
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

/** What a feature keeps for as long as the server runs, made when it is first needed. */
export function perServer<T>(make: (server: GameServer) => T): (server: GameServer) => T {
  const made = new WeakMap<GameServer, T>();
  return (server) => {
    if (!made.has(server)) made.set(server, make(server));
    return made.get(server)!;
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

/** A feature's own part of a role's state, made when it is first needed and kept with the role. */
export function slice<T>(name: string, make: (actor: Actor) => T): (owner: { readonly actor: Actor }) => T {
  return ({ actor }) => {
    actor.slices[name] ??= make(actor);
    return actor.slices[name] as T;
  };
}

/**
 * Like a slice, for what begins anew with each day of the server. `ended` is told what it was on the last day that the
 * player has seen.
 */
export function dailySlice<T>(
  name: string,
  make: () => T,
  ended?: (owner: Pick<Player, 'actor' | 'server'>, last: T, day: number) => void,
): (owner: Pick<Player, 'actor' | 'server'>) => T {
  const kept = slice(name, () => ({ day: 0, own: make() }));
  return (owner) => {
    const record = kept(owner);
    const { openDay } = owner.server;
    if (record.day !== openDay) {
      const { day, own } = record;
      Object.assign(record, { day: openDay, own: make() });
      if (day) ended?.(owner, own, day);
    }
    return record.own;
  };
}
