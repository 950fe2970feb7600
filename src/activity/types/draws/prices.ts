import { Checker, type Cost } from '../../../core/checks/Checker';

export interface Prices {
  /** What a draw takes as long as the player has it. */
  material: Cost | undefined;
  /** Of one draw, and of ten. */
  money: readonly Cost[];
  tenmoney: readonly Cost[];
}

const isOwned = (cost: Cost) => Checker.Data(cost, false);

/** The price of one draw, or of ten. */
export function priceOf(draws: number, { material, money, tenmoney }: Prices, canPay = isOwned): readonly Cost[] {
  const things = material && { ...material, count: material.count * draws };
  if (things && canPay(things)) return [things];
  return draws === 1 ? money : tenmoney;
}
