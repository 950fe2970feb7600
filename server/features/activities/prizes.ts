import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { give, hasRoomFor } from '../../goods/trade';

/** What a player has won in activities that are over, and not got yet. */
const waiting = slice('activityPrizes', (): { id: number; rewards: readonly RewardEntry[] }[] => []);

/** As soon as he is there and has room for it. */
export function takePrizes(player: Player): void {
  const own = waiting(player);
  while (own[0] && hasRoomFor(player, own[0].rewards)) {
    const { id, rewards } = own.shift()!;
    give(player, rewards);
    player.push('sc_activity_rewards', { id, rewards: [...rewards] });
  }
}

export function award(server: GameServer, actorId: number, id: number, rewards: readonly RewardEntry[]): void {
  const actor = server.world.findActor(actorId);
  if (!actor || !rewards.length) return;
  waiting({ actor }).push({ id, rewards });
  const player = server.playerOf(actor);
  if (player) takePrizes(player);
}
