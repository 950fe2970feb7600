import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { hasRoomFor } from '../../goods/trade';
import { earn } from '../guild/funds';

/** What a player has won and not got yet. */
const waiting = slice('castlePrizes', (): RewardEntry[] => []);

/** As soon as he is there and has room for it. */
export function takePrizes(player: Player): void {
  const prizes = waiting(player);
  if (!prizes.length || !hasRoomFor(player, prizes)) return;
  earn(player, prizes.splice(0));
}

export function award(server: GameServer, actorId: number, prizes: readonly RewardEntry[]): void {
  const actor = server.world.findActor(actorId);
  if (!actor) return;
  waiting({ actor }).push(...prizes);
  const player = server.playerOf(actor);
  if (player) takePrizes(player);
}
