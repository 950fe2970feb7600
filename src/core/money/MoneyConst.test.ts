/*
 * Pins down which items count as money and how currency ids map to items.
 */
import { expect, test } from 'vitest';
import { IN_MONEY_KEY, MONEYCONST_TO_ITEMCOFIG, MoneyConst } from './MoneyConst';

test('which items are money', () => {
  const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
  // 129 is JadeSeal (29 + 100). petBi maps to the same item but is filtered out by its currency
  // id.
  expect([...IN_MONEY_KEY].sort((a, b) => a - b)).toEqual([
    ...range(100, 103),
    ...range(105, 118),
    129,
    ...range(131, 137),
    ...range(139, 151),
    ...range(153, 159),
    161,
    163,
    ...range(165, 168),
  ]);
  const { exp, cjFirecrackers, FORCES, RECHARGE } = MoneyConst;
  const items = [exp, cjFirecrackers, FORCES, RECHARGE].map((id) => MONEYCONST_TO_ITEMCOFIG.get(id));
  expect(items).toEqual([100, 168, 802, undefined]);
});
