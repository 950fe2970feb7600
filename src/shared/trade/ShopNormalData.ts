import { MONEYCONST_TO_ITEMCOFIG } from '../../core/money/MoneyConst';

/** Something that a shop sells, as the dialog that buys it wants it. */
export interface ShopNormalData {
  shopType?: number;
  /** Its number within the shop. */
  index?: number;
  /** An item, or a reward: a currency unless its type is 1. */
  id: number | { readonly type: number; readonly id: number };
  /** How many come for one price. */
  count?: number;
  currency: { readonly id: number; readonly count: number };
  /** What it costs elsewhere, in the same currency. */
  showgold?: number;
  /** A picture in the corner, such as that of a discount. */
  tag?: string;
  /** How often it can be bought within a period, 0 for any number; and which period that is. */
  daycount?: number;
  type?: number;
  /** How often it was bought in this one. */
  buyTime?: number;
  /** What it asks of the player: a kind of `GoodsLock`, and how much. */
  unlocktype?: readonly number[];
  /** The activity that sells it. */
  actId?: number;
}

/** Which purchases are left; without a limit there are always some. */
export const purchasesLeft = ({ daycount = 0, buyTime = 0 }: ShopNormalData): number =>
  daycount ? daycount - buyTime : Infinity;

export const isSoldOut = (goods: ShopNormalData): boolean => purchasesLeft(goods) <= 0;

/** By kind of limit: when it begins anew. */
const periods: Readonly<Record<number, string>> = {
  3: '(每日凌晨重置次数)',
  4: '(每周重置次数)',
  5: '(每月重置次数)',
  6: '(永久限购)',
};

export function limitText({ daycount = 0, buyTime = 0, type = 0 }: ShopNormalData): string {
  if (!daycount) return '';
  return buyTime === daycount ? `售罄${periods[type] ?? ''}` : `(限购${buyTime}/${daycount})`;
}

/** Its picture tells how many tenths of the usual price remain. */
export function discountTag(price: number, usual: number): string {
  const tenths = Math.floor((price / usual) * 10);
  return tenths < 10 ? `ui_sb_jb_${tenths}z` : '';
}

/** The item to show: currencies are shown as theirs. */
export function itemOf({ id }: Pick<ShopNormalData, 'id'>): number {
  if (typeof id === 'number') return id;
  return id.type === 1 ? id.id : (MONEYCONST_TO_ITEMCOFIG.get(id.id) ?? id.id);
}
