import type { Sample } from '../types';

const sold: readonly [id: number, cash: number, itemName: string][] = [
  [301, 30, '遁书寻踪特权'],
  [901, 30, '招募补给礼包'],
  [902, 68, '超值周卡'],
  // Packs of the day.
  [6201, 1, '一元礼包'],
  [6203, 3, '三元礼包'],
  [6206, 6, '六元礼包'],
  [6212, 12, '十二元礼包'],
  [6218, 18, '十八元礼包'],
  [6230, 30, '三十元礼包'],
  [6268, 68, '六十八元礼包'],
];

/** Sold for money. */
export const PayItemsConfig: Sample<'PayItemsConfig'> = Object.fromEntries(
  sold.map(([id, cash, itemName]) => [id, { id, cash, itemName }]),
);

/** What a row of goods says of its price. */
export const priceOf = (rechargeid: number) => ({ rechargeid, recharge: PayItemsConfig[rechargeid]!.cash });
