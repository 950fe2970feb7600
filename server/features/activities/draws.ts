import { type Prices, priceOf } from '../../../src/activity/types/draws/prices';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Player } from '../../game/Player';
import { drawFrom } from '../../goods/luck';
import { canPay, item } from '../../goods/trade';

/** An item, and how likely it is: as clients show it, so that nobody can doubt it. */
export type Chance = readonly [item: number, rate: string];

export const drawItem = (chances: readonly Chance[]): RewardEntry =>
  item(drawFrom(chances.map(([id, rate]) => [id, Number.parseFloat(rate)])));

/** One draw or ten. Nothing is paid for a single one that is free. */
export function costOf(player: Player, draws: number, isFree: boolean, prices: Prices): readonly RewardEntry[] {
  if (draws !== 1 && draws !== 10) player.refuse('数量不足');
  return draws === 1 && isFree ? [] : priceOf(draws, prices, (cost) => canPay(player, [cost]));
}
