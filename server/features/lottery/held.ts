import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { deliver } from '../mail/deliver';

/** Prizes that were drawn but not given yet, by the wheel's name: the player first sees the wheel stop. */
const held = slice('heldPrizes', (): Record<string, RewardEntry[]> => ({}));

/** Gives what a wheel has drawn, once. */
export function claim(player: Player, wheel: string): void {
  const { [wheel]: rewards = [] } = held(player);
  delete held(player)[wheel];
  if (!rewards.length) return;
  deliver(player.server, player.actor, { title: wheel, text: `您在${wheel}中获得的奖励，请查收。`, rewards });
}

export function hold(player: Player, wheel: string, rewards: RewardEntry[]): void {
  claim(player, wheel);
  held(player)[wheel] = rewards;
}

/** Gives the prizes to players who left before the wheel stopped. */
export const heldPrizes: Feature = {
  enter(player) {
    for (const wheel of Object.keys(held(player))) claim(player, wheel);
  },
};
