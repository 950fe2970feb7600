/*
 * Sells the goods of the configured store tables and keeps how often each player bought them. A
 * request goes to buy, which checks the row, its listing, its lock and its limit in turn, then
 * exchanges and counts. Both buy and tellPurchases read counts through boughtOf, which starts a
 * new period when the old one has ended. The client gets all counts on entry and on a new day, and
 * a single one after a purchase.
 */
import { ZhuangBeiStore } from '../../../sample/tables/equipment';
import { YuanBaoStore } from '../../../sample/tables/shop';
import * as stores from '../../../sample/tables/stores';
import type { Table } from '../../../src/config/tables';
import { findLock } from '../../../src/shared/trade/goodsLocks';
import { ShopType } from '../../../src/shop/constants/shopTypes';
import type { StoreRow } from '../../../src/shop/tables';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { midnightOf, weekOf } from '../../game/times';
import { exchange, item } from '../../goods/trade';
import { levelOf } from '../character';
import { reachedBy } from './locks';

const { DuiYingStore } = stores;
const tables = { ...stores, YuanBaoStore, ZhuangBeiStore };

/**
 * Finds the table through the name in the shop's row; for an unknown shop the result is empty, not
 * undefined, so it can be indexed at once.
 */
function goodsIn(shopType: number): Table<StoreRow> {
  const row = DuiYingStore[shopType];
  return row ? tables[row.instructions] : {};
}

/** How often each of the goods was bought, by shop and number, in the period that began then. */
const purchases = slice('shopPurchases', (): Record<string, { count: number; since: number }> => ({}));

/** When the present period of a limit began. */
function periodOf({ server }: Player, type = 0): number {
  // This date serves the monthly limit of type 5, which begins on the first. Type 3 begins at
  // midnight, type 4 with the week, and any other type gives a fixed 0 and so a lasting count.
  const date = new Date(server.today * 1000);
  if (type === 3) return midnightOf(server.today);
  if (type === 4) return weekOf(server);
  if (type === 5) return new Date(date.getFullYear(), date.getMonth()).getTime() / 1000;
  return 0;
}

function boughtOf(player: Player, shopType: number, { index, type }: StoreRow): { count: number; since: number } {
  const own = purchases(player);
  const key = `${shopType}.${index}`;
  const since = periodOf(player, type);
  // A missing record and one from an earlier period are treated alike: both give way to a count of
  // 0. Without this write the increment in buy would be lost.
  if (own[key]?.since !== since) own[key] = { count: 0, since };
  return own[key];
}

function tellPurchases(player: Player): void {
  const shopdatas = Object.keys(DuiYingStore).map((key) => {
    const type = Number(key);
    const rows = Object.values(goodsIn(type)) as StoreRow[];
    const refreshTime = type === ShopType.EN_SHOP_ARENAWORLD ? midnightOf(weekOf(player.server), 7) : 0;
    return { type, refreshTime, datas: rows.map((row) => boughtOf(player, type, row).count) };
  });
  player.push('sc_shop_buy_update', { shopdatas });
}

function isListed(player: Player, { openLv = [] }: StoreRow): boolean {
  const reached = [0, levelOf(player.actor), player.server.openDay];
  // Pairs hold an index into reached and the least value: [2, 7] lists the goods from the server's
  // seventh open day on.
  return openLv.every((one) => typeof one === 'number' || (reached[one[0]] ?? 0) >= one[1]);
}

function buy(player: Player, shopType: number, index: number, times: number): void {
  const row = goodsIn(shopType)[index] ?? player.refuse('商品不存在');
  if (!isListed(player, row)) player.refuse('商品不存在');
  const lock = findLock(row.unlocktype, (kind) => reachedBy(player, kind));
  // The lock brings its own refusal text, so the player learns which condition is not met.
  if (lock) player.refuse(lock.refusal);
  const bought = boughtOf(player, shopType, row);
  if (row.daycount && bought.count + times > row.daycount) player.refuse('购买次数已达上限');
  const { currency, id, count = 1 } = row;
  exchange(player, [{ type: 0, ...currency }], [item(id, count)], times);
  // The record is the stored one, and it changes only once the exchange has gone through.
  bought.count += times;
  player.push('sc_shop_buy', { shopType, index, count: bought.count });
}

/** The shops whose goods stand in the tables. */
export const catalogue: Feature = {
  requests: {
    cs_shop_buy: (player, { shopType = 0, index = 0, buynum = 0 }) => buy(player, shopType, index, buynum),
  },
  enter: tellPurchases,
  newDay: tellPurchases,
};
