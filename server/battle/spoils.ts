import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { countSpent } from '../features/actor';
import { earn } from '../features/guild/funds';
import { deliver } from '../features/mail/deliver';
import { type Player, slice } from '../game/Player';
import { hasRoomFor, pay, sumUp } from '../goods/trade';

/** What a battle gave, until the player takes it or leaves. It outlives a broken connection. */
const pending = slice('battleRewards', (): RewardEntry[] => []);

export function holdRewards(player: Player, rewards: readonly RewardEntry[]): void {
  pending(player).push(...rewards);
}

/**
 * What the present battle has cost the player, and brought him so far. The server itself may go down in the middle of a
 * battle, which has no result then: this is all that is left of it.
 */
const stakes = slice('battleStakes', nothing);

function nothing() {
  return {
    price: [] as RewardEntry[],
    /** Slices that count how many tries are `left`, and from which one was taken. */
    tries: [] as string[],
    won: [] as RewardEntry[],
  };
}

const ingotsIn = (price: readonly RewardEntry[]): number =>
  sumUp(price).find(({ type, id }) => type === 0 && id === MoneyConst.yuanbao)?.count ?? 0;

/** Pays for a battle that begins, or for help in it. Such ingots count as spent when it has a result. */
export function stake(player: Player, price: readonly RewardEntry[]): void {
  pay(player, price);
  countSpent(player, -ingotsIn(price));
  stakes(player).price.push(...price);
}

/** One of the tries that a slice counts is used for the battle. */
export const stakeTry = (player: Player, name: string): void => void stakes(player).tries.push(name);

/** All that he has won so far in a battle that goes on. */
export function noteWon(player: Player, rewards: readonly RewardEntry[]): void {
  stakes(player).won = [...rewards];
}

/** The battle has a result for the player. */
export function settle(player: Player, rewards: readonly RewardEntry[]): void {
  countSpent(player, ingotsIn(stakes(player).price));
  Object.assign(stakes(player), nothing());
  holdRewards(player, rewards);
}

/** It has none: he gets back what it has cost, and keeps what he has won. */
export function reclaim(player: Player): void {
  const { price, tries, won } = stakes(player);
  for (const name of tries) (player.actor.slices[name] as { left: number }).left++;
  Object.assign(stakes(player), nothing());
  holdRewards(player, [...price, ...won]);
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
