import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { deliver } from '../mail/deliver';

/** What a player has won in activities that are over, and not got yet. */
const waiting = slice('activityPrizes', (): { id: number; rewards: readonly RewardEntry[] }[] => []);

/** As soon as he is there. */
export function takePrizes(player: Player): void {
  for (const { id, rewards } of waiting(player).splice(0)) {
    deliver(player.server, player.actor, { title: '活动奖励', text: '您在活动中获得的奖励，请查收。', rewards });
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
