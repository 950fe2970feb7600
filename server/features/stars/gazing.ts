import { generalStars } from '../../../sample/items/stars';
import { NewStarBaseConfig } from '../../../sample/tables/stars';
import { ItemType } from '../../../src/items/constants/itemKinds';
import type { Player } from '../../game/Player';
import { itemsOf, kindOf, putItem } from '../../goods/bag';
import { anyOf } from '../../goods/luck';
import { canPay, item, pay } from '../../goods/trade';
import { ownStars } from './own';

const highest = NewStarBaseConfig.cost1.length;
/** By tier: how likely the next one follows. Otherwise gazing begins anew. */
const rises = [0, 0.65, 0.55, 0.45, 0.35, 0];
/** How likely a star is a little worse than its tier, or a little better. */
const [worse, better] = [0.15, 0.1];

/** One of the seven stars, mostly of the tier's quality. */
function drawStar(tier: number): number {
  const luck = Math.random();
  const change = luck < worse ? -1 : luck > 1 - better ? 1 : 0;
  const quality = Math.min(highest, Math.max(1, tier + change));
  return anyOf(generalStars.filter((star) => star.quality === quality)).id;
}

export const countStars = (player: Player): number =>
  itemsOf(player).filter(({ id }) => kindOf(id) === ItemType.STAR).length;

export function gaze(player: Player): void {
  const own = ownStars(player);
  if (countStars(player) >= NewStarBaseConfig.Bag) player.refuse('背包空间不足');
  pay(player, NewStarBaseConfig.cost1[own.tier - 1]!);
  const star = drawStar(own.tier);
  // A window of its own shows it.
  putItem(player, star, 1, 0);
  own.tier = Math.random() < rises[own.tier]! ? own.tier + 1 : 1;
  player.push('sc_chiefstar_stargaze', { level: own.tier, rewards: [item(star)] });
}

/** To the highest tier, for an item or for ingots. */
export function jump(player: Player): void {
  const own = ownStars(player);
  if (own.tier === highest) player.refuse('已是最高星宿');
  const { itemcost, moneycost } = NewStarBaseConfig;
  pay(player, canPay(player, itemcost) ? itemcost : moneycost);
  own.tier = highest;
  player.push('sc_chiefstar_tored_ret', { level: highest });
}
