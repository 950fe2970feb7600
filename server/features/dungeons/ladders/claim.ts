import type { RewardEntry } from '../../../../src/core/helpers/Util';
import type { Player } from '../../../game/Player';
import { give } from '../../../goods/trade';

/** Gives the reward of a floor once, to whoever has passed it. */
export function claim(
  player: Player,
  own: { top: number; claimed: number[] },
  floor: number,
  reward: readonly RewardEntry[] | undefined,
): void {
  if (floor > own.top) player.refuse('未达到条件');
  if (own.claimed.includes(floor)) player.refuse('已领取');
  give(player, reward ?? player.refuse('没有奖励了'));
  own.claimed.push(floor);
}
