/*
 * Keeps the two passes of the tower, whose rows open with the floor a player has reached. Buying
 * one adds a second reward to its rows, also to those whose free reward was taken before. Both
 * buying and claiming change the player's slice and then send the whole pass again.
 */
import { OrderZhanjiang2Config, OrderZhanjiangConfig } from '../../../sample/tables/battlePass';
import { rowsOf } from '../../../src/config/tables';
import { CommonZhanLingType } from '../../../src/events/constants/CommonZhanLingType';
import { type Player, slice } from '../../game/Player';
import { give } from '../../goods/trade';
import { heaven } from '../dungeons/ladders/progress';

const { GGZJ1, GGZJ2 } = CommonZhanLingType;
const tables = { [GGZJ1]: OrderZhanjiangConfig, [GGZJ2]: OrderZhanjiang2Config };
export const towerPasses = [GGZJ1, GGZJ2] as const;

/** By row: 1 when the free reward was taken, 2 for the one of buyers, 3 for both. */
const newPass = () => ({ isBought: false, taken: {} as Record<number, number> });
export const ownTowerPasses = slice('towerPasses', () => ({ [GGZJ1]: newPass(), [GGZJ2]: newPass() }));

/** Clients take a pass without rows for one that is used up, so all rows are sent. */
export function describeTowerPass(player: Player, type: CommonZhanLingType) {
  const { isBought, taken } = ownTowerPasses(player)[type];
  const data = rowsOf(tables[type]).map(({ id }) => ({ id, status: taken[id] ?? 0 }));
  return { type, rgtype: Number(isBought), data };
}

/**
 * Answers whether the purchase was new; a repeated one neither changes nor sends anything.
 */
export function buyTowerPass(player: Player, type: CommonZhanLingType): boolean {
  const own = ownTowerPasses(player)[type];
  if (own.isBought) return false;
  own.isBought = true;
  player.push('sc_order_update_ordinary', describeTowerPass(player, type));
  return true;
}

/** Everything that waits, or what a single row has. */
export function claimFloors(player: Player, type: CommonZhanLingType, only: number): void {
  const own = ownTowerPasses(player)[type] ?? player.refuse('没有这个战令');
  const { top } = heaven(player);
  // An id of 0 asks for every reached row. Rows already used up stay in the list but add no
  // rewards.
  const waiting = rowsOf(tables[type])
    .filter(({ id, floor }) => floor <= top && (!only || id === only))
    .map((row) => {
      const status = own.taken[row.id] ?? 0;
      // The two bits are looked at separately: with status 1 and a bought pass, just the buyers'
      // reward is still due.
      return { row, isFree: !(status & 1), isForBuyers: own.isBought && !(status & 2) };
    });
  const rewards = waiting.flatMap(({ row, isFree, isForBuyers }) => [
    ...(isFree ? row.reward : []),
    ...(isForBuyers ? row.highreward : []),
  ]);
  if (!rewards.length) player.refuse('没有可领取奖励');
  give(player, rewards);
  // A buyer has now received both, hence 3; for others the free bit is added to what was there.
  for (const { row } of waiting) own.taken[row.id] = own.isBought ? 3 : (own.taken[row.id] ?? 0) | 1;
  player.push('sc_order_update_ordinary', describeTowerPass(player, type));
}
