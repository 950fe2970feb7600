import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { countSpent } from '../features/actor';
import { earn } from '../features/guild/funds';
import { deliver } from '../features/mail/deliver';
import { type Player, slice } from '../game/Player';
import { hasRoomFor, sumUp } from '../goods/trade';

/** What a battle gave, until the player takes it or leaves. It outlives a broken connection. */
const pending = slice('battleRewards', (): RewardEntry[] => []);

export function holdRewards(player: Player, rewards: readonly RewardEntry[]): void {
  pending(player).push(...rewards);
}

/** Gives back a price for which the player got nothing: its ingots do not count as spent. */
export function refund(player: Player, price: readonly RewardEntry[]): void {
  const ingots = sumUp(price).find(({ type, id }) => type === 0 && id === MoneyConst.yuanbao);
  if (ingots) countSpent(player, -ingots.count);
  holdRewards(player, price);
}

/** Each reward is given once. What finds no room comes by mail. */
export function takeRewards(player: Player): void {
  const rewards: RewardEntry[] = [];
  for (const one of sumUp(pending(player).splice(0))) {
    if (hasRoomFor(player, [one])) earn(player, [one]);
    else rewards.push(one);
  }
  const letter = { title: '战斗奖励', text: '您的背包已满，战斗所得请查收。', rewards };
  if (rewards.length) deliver(player.server, player.actor, letter);
}
