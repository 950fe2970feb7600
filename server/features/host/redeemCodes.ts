/*
 * Turns a typed code into a gift sent by mail and answers with a numeric result. The checks run
 * from the pause for guessing, through lookup and expiry, to the player's earlier gifts and the
 * count of uses shared by all players. Only when they have passed are the use and the gift noted
 * and the letter sent.
 */
import { codes, gifts } from '../../../sample/redeemCodes';
import type { Feature } from '../../game/feature';
import { type Player, perServer, perWorld, slice } from '../../game/Player';
import { sendMail } from '../mail/box';

/** The results for which the client has texts. */
enum Result {
  Success = 0,
  Unknown = 1,
  NoGift = 2,
  Used = 3,
  SameGift = 4,
  Refused = 5,
  Expired = 6,
}

const ownGifts = slice('redeemedGifts', (): number[] => []);
/** How many players have used each code. */
const uses = perWorld('redeemedCodes', (): Record<string, number> => ({}));

/** Attempts with wrong codes: after too many of them the player has to wait. */
const guesses = perServer(() => new Map<number, { count: number; since: number }>());
const mostGuesses = 5;
const pause = 60;

function isGuessing(player: Player): boolean {
  const own = guesses(player.server).get(player.actor.id);
  return own !== undefined && own.count >= mostGuesses && player.server.time - own.since < pause;
}

/**
 * Each wrong code restarts the pause, and the count begins again at 1 once the last one is 60
 * seconds old. Refused tries are not noted, so they do not lengthen the wait.
 */
function noteGuess({ server, actor }: Player): void {
  const before = guesses(server).get(actor.id);
  const isRecent = before !== undefined && server.time - before.since < pause;
  guesses(server).set(actor.id, { count: (isRecent ? before.count : 0) + 1, since: server.time });
}

function redeem(player: Player, text: string): Result {
  if (isGuessing(player)) return Result.Refused;
  // A plain lookup would also find inherited names such as `constructor`.
  const code = Object.hasOwn(codes, text) ? codes[text] : undefined;
  if (!code) {
    noteGuess(player);
    return Result.Unknown;
  }
  const { server, actor } = player;
  const gift = gifts[code.gift];
  if (!gift) return Result.NoGift;
  if (code.isOver) return Result.Expired;
  // Compares gifts, not codes: two codes for the same gift count as one.
  if (ownGifts(player).includes(code.gift)) return Result.SameGift;
  const used = uses(server)[text] ?? 0;
  // A code without `uses` has no limit.
  if (used >= (code.uses ?? Infinity)) return Result.Used;
  uses(server)[text] = used + 1;
  ownGifts(player).push(code.gift);
  sendMail(server, actor, { title: gift.name, text: '感谢您的支持，请查收兑换码礼包。', rewards: gift.rewards });
  return Result.Success;
}

/** Gifts for codes, which come by mail. */
export const redeemCodes: Feature = {
  requests: { cs_welfare_redeemcode: (player, { redeemcode = '' }) => ({ ret: redeem(player, redeemcode.trim()) }) },
};
