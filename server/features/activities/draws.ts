import { type Prices, priceOf } from '../../../src/activity/types/draws/prices';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Player } from '../../game/Player';
import { canPay, item } from '../../goods/trade';

/** An item, and how likely it is: as clients show it, so that nobody can doubt it. */
export type Chance = readonly [item: number, rate: string];

const rateOf = ([, rate]: Chance) => Number.parseFloat(rate);

export function drawItem(chances: readonly Chance[]): RewardEntry {
  let luck = Math.random() * chances.reduce((sum, chance) => sum + rateOf(chance), 0);
  const [drawn] = chances.find((chance) => (luck -= rateOf(chance)) < 0) ?? chances.at(-1)!;
  return item(drawn);
}

/** One draw or ten. Nothing is paid for a single one that is free. */
export function costOf(player: Player, draws: number, isFree: boolean, prices: Prices): readonly RewardEntry[] {
  if (draws !== 1 && draws !== 10) player.refuse('数量不足');
  return draws === 1 && isFree ? [] : priceOf(draws, prices, (cost) => canPay(player, [cost]));
}
