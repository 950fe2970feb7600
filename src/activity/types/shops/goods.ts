import { isSoldOut, type ShopNormalData } from '../../../shared/trade/ShopNormalData';

const behind = 10_000;

/** By their numbers, and what is sold out after all others. */
export function soldOutLast(goods: readonly ShopNormalData[]): ShopNormalData[] {
  const order = (one: ShopNormalData) => (one.index ?? 0) * (isSoldOut(one) ? behind : 1);
  return [...goods].sort((one, other) => order(one) - order(other));
}
