import type { C2sProtocol } from '../../src/net/ids/c2s';
import type { S2cProtocol } from '../../src/net/ids/s2c';
import type { PushOf, ReplyOf, RequestOf } from '../../src/net/messages';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

export type RequestName = keyof typeof C2sProtocol;
export type PushName = keyof typeof S2cProtocol;
export type RequestBody<Name extends RequestName> = RequestOf<(typeof C2sProtocol)[Name]>;
export type ReplyBody<Name extends RequestName> = ReplyOf<(typeof C2sProtocol)[Name]>;
export type PushBody<Name extends PushName> = PushOf<(typeof S2cProtocol)[Name]>;

type Full<Body> = Body extends undefined ? Record<string, never> : NonNullable<Body>;

/** Gets the request's body, an empty one when none came; what it returns is the reply. */
export type Handler<Name extends RequestName> = (
  player: Player,
  request: Full<RequestBody<Name>>,
) => ReplyBody<Name> | void;

/** What the cashier knows of a payment order. */
export interface PaidOrder {
  cpNo?: string;
  goodsId?: number;
  amount?: string;
  roleId?: number;
}

/**
 * One feature's rules. A request whose rule refuses calls `player.refuse(text)`, which the player sees; nothing that
 * the handler did before is undone, so it checks first and pays and gives afterwards.
 */
export interface Feature {
  /** Its requests are answered also before a role has entered the game. */
  isForAll?: true;
  requests?: { [Name in RequestName]?: Handler<Name> };
  /**
   * A request of a player in the game was answered, whichever feature did it. Its name comes once it is done: never for
   * one that was refused, and for a battle when that has ended, unless he has gone before the first blow.
   */
  answered?(player: Player, request?: RequestName): void;
  /** The player's state, after the game was entered. */
  enter?(player: Player): void;
  /** The connection of a player who was in the game has ended. */
  leave?(player: Player): void;
  /** Every few seconds. */
  tick?(server: GameServer): void;
  /** The server's day changed while the player was in the game. */
  newDay?(player: Player): void;
  /**
   * Something was paid with money, perhaps long after it was ordered (in server seconds). Answers whether it is this
   * feature's, and its goods were given.
   */
  paid?(player: Player, payId: number, ordered: number): boolean;
  /**
   * What the player's welfare pages are told of this feature. They share one message, which goes out by itself when a
   * feature has something new to say.
   */
  welfare?(player: Player): PushBody<'sc_welfare_info'>;
  /** Gives the player what he would have here after months. For the command `veteran`, which pictures and trial runs use. */
  veteran?(player: Player): void;
  /** Commands of the game masters; whole numbers follow the command's name. */
  commands?: Record<string, (player: Player, ...numbers: number[]) => void>;
}
