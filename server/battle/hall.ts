import { changeMoney, currency } from '../features/actor';
import { giveItem } from '../features/bag';
import type { GameServer } from '../game/GameServer';
import { type Player, slice } from '../game/Player';
import type { Battle } from './Battle';

export interface Reward {
  type: number;
  id: number;
  count: number;
}

/** Whoever fights is in one battle. */
const battles = new WeakMap<Player, Battle>();
/** What a battle gave, until the player takes it. It outlives a broken connection. */
const pending = slice('battleRewards', (): Reward[] => []);

export const battleOf = (player: Player): Battle | undefined => battles.get(player);

export function enterBattle(player: Player, battle: Battle, ...own: Parameters<Battle['join']>[1][]): void {
  leaveBattle(player);
  battles.set(player, battle);
  battle.join(player, own.flat());
}

export function leaveBattle(player: Player): void {
  battles.get(player)?.leave(player);
  battles.delete(player);
}

export function runningBattles({ players }: GameServer): Set<Battle> {
  return new Set([...players].flatMap((player) => battles.get(player) ?? []));
}

export function holdRewards(player: Player, rewards: readonly Reward[]): void {
  pending(player).push(...rewards);
}

/** Each reward is given once. */
export function takeRewards(player: Player): void {
  for (const { type, id, count } of pending(player).splice(0)) {
    if (type === 0) changeMoney(player, id, count);
    else giveItem(player, id, count);
  }
}

export const coins = (count: number): Reward => ({ type: 0, id: currency.gold, count });
