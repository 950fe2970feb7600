import { packGoods } from '../giftPacks';
import { turntableGifts } from '../lottery';
import { payTiers } from '../payTiers';
import type { Sample } from '../types';
import { firstFriendId } from './invitations';

/** Of each activity with packs for money: what they cost, the first of them being number 1. */
const prices: Readonly<Record<number, readonly number[]>> = {
  621: [1, 6, 12, 15, 18, 30, 68, 98],
  622: [3, 6, 12, 30, 40],
  623: [6, 18, 30, 68, 98],
  101: [6, 30, 68, 128],
  102: [12, 30, 98],
  105: [6, 18, 68],
  811: [30, 30, 30, 30],
  601: [1, 30],
};

/** What the cashier calls a pack of the day. */
export const packId = (activity: number, type: number): number => 100 * activity + type;

const dailyPacks = Object.entries(prices).flatMap(([activity, all]) =>
  all.map((cash, at): [number, number, string] => [packId(Number(activity), at + 1), cash, `每日礼包${cash}元`]),
);

/** The greatest of the monthly cards, for life. */
export const lifetimeCardId = 1201;

const sold: readonly [id: number, cash: number, itemName: string][] = [
  [301, 30, '遁书寻踪特权'],
  // Gifts of activities, and what gifts in the bag offer.
  [2201, 1, '一元超值礼包'],
  [2202, 10, '十元特惠礼包'],
  [2211, 6, '军需密函·粮草'],
  [2212, 30, '军需密函·兵甲'],
  [2213, 68, '军需密函·良将'],
  [2214, 12, '名将请柬'],
  [901, 30, '招募补给礼包'],
  [902, 68, '超值周卡'],
  [1101, 30, '扫荡特权'],
  [1102, 30, '挂机特权'],
  [1103, 98, '至尊派遣特权'],
  [lifetimeCardId, 328, '至尊终身卡'],
  [firstFriendId, 6, '邀请好友礼包'],
  // Passes: the season's, the tower's first and second one.
  [2101, 68, '荣耀圣令'],
  [2102, 98, '斩将战令'],
  [2103, 98, '斩将战令·续'],
  [2301, 98, '成长基金'],
  [2302, 68, '月基金'],
  ...turntableGifts.map(({ payId, cash, name }): [number, number, string] => [payId, cash, name]),
  ...packGoods,
  ...dailyPacks,
];

/** Sold for money. */
export const PayItemsConfig: Sample<'PayItemsConfig'> = Object.fromEntries(
  [...payTiers, ...sold.map(([id, cash, itemName]) => ({ id, cash, itemName }))].map((row) => [row.id, row]),
);

/** What a row of goods says of its price. */
export const priceOf = (rechargeid: number) => ({ rechargeid, recharge: PayItemsConfig[rechargeid]!.cash });
