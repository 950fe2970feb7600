import { GG } from '../../core/registry/GG';
import { ActivityKaiFuShopLimitBuyType as Limit } from '../constants/ActivityKaiFuShopLimitBuyType';
import type { RaceGoodsRow } from './tables';

export const isUnlocked = ({ value }: RaceGoodsRow): boolean =>
  !value || GG.ActivityKaiFuModel.GetMyAdvancedLevel(value.type) >= value.value;

export const boughtOf = ({ shopid }: RaceGoodsRow): number => GG.ActivityKaiFuModel.advancedInfo.getBuyNum(shopid);

/** How often goods can be bought in a day; 0 for any number. */
export const limitOf = ({ type }: RaceGoodsRow): number => (type.type === Limit.day ? (type.value ?? 0) : 0);

/** Goods are sorted by these groups. The order within a group is always below 10 000. */
function groupOf(row: RaceGoodsRow): number {
  const { type } = row.type;
  if (type === Limit.noTimes) return isUnlocked(row) ? -1_000_000 : 10_000;
  if (type !== Limit.day) return 0;
  if (limitOf(row) && boughtOf(row) >= limitOf(row)) return 100_000_000;
  return isUnlocked(row) ? -10_000 : 1_000_000;
}

/** What can be bought at any time first, then what is left of the day's, what is locked, and what is sold out. */
export const sortGoods = (rows: readonly RaceGoodsRow[]): RaceGoodsRow[] =>
  [...rows].sort((one, other) => groupOf(one) + one.shopid - groupOf(other) - other.shopid);
