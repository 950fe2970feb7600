import { ExpConfig, RoleBaseConfig } from '../../sample/tables/levels';
import type { SaveData } from '../../src/core/funcopen/savedSettings';
import { slice } from '../game/Player';
import type { Actor } from '../game/World';

export const currency = { exp: 0, gold: 1, yuanbao: 2, boundYuanbao: 3 } as const;

/** What the account has reached and owns. */
export const character = slice('character', () => ({
  level: 1,
  exp: 0,
  vip: 0,
  nobility: 0,
  /** Amounts by currency. */
  money: { [currency.gold]: 10000, [currency.yuanbao]: 500 } as Record<number, number>,
  /** Settings that the client stores here. */
  clientValue: 0,
  clientList: [] as number[],
}));

export const levelOf = (actor: Actor): number => character({ actor }).level;
/** Whether a flag of the settings is set that the client keeps here. */
export const hasSet = (actor: Actor, flag: SaveData): boolean =>
  Math.floor(character({ actor }).clientValue / 2 ** flag) % 2 === 1;

export const vipOf = (actor: Actor): number => character({ actor }).vip ?? 0;
export const nobilityOf = (actor: Actor): number => character({ actor }).nobility ?? 0;

/** Whether there is experience enough for the next level, and a next level at all. */
export function canRise({ level, exp }: { level: number; exp: number }): boolean {
  return Boolean(ExpConfig[level + 1]) && exp >= ExpConfig[level]!.exp;
}

/** Levels come by themselves until the player has to raise them by hand. */
export function addExp(own: { level: number; exp: number }, amount: number): void {
  own.exp += amount;
  while (own.level < RoleBaseConfig.automaxlevel && canRise(own)) rise(own);
}

export function rise(own: { level: number; exp: number }): void {
  own.exp -= ExpConfig[own.level]!.exp;
  own.level++;
}
