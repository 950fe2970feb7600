/*
 * Serves the bag: sends it to the client on entering, uses items, sells further rows and drops old
 * items on entering and at each tick. Commands and the veteran setup put items in directly,
 * without payment.
 */
import { ItemConfig } from '../../sample/tables/items';
import { BagExpandConfig } from '../../sample/tables/shop';
import { MONEYCONST_TO_ITEMCOFIG } from '../../src/core/money/MoneyConst';
import { ItemType } from '../../src/items/constants/itemKinds';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { addRows, dropOldItems, isPiece, itemsOf, kindOf, putItem, rowsOf } from '../goods/bag';
import { pay } from '../goods/trade';
import { useItem } from '../goods/useItem';
import { currency } from './character';

/** Most items in one message: a full bag is sent in parts. */
const part = 500;

function tellAll(player: Player): void {
  const all = itemsOf(player);
  // The test for 0 lets an empty bag still send one message. With 1200 items the codes are 0, 500
  // and 1000.
  for (let from = 0; from === 0 || from < all.length; from += part) {
    player.push('sc_bag_init_data', { code: from, datas: all.slice(from, from + part) });
  }
}

function buyRows(player: Player, count: number): void {
  const first = rowsOf(player) + 1;
  // Owning 5 rows and asking for 2 looks up rows 6 and 7. The limits turn a negative count into no
  // rows and keep a huge one from building a huge array.
  const rows = Array.from({ length: Math.max(0, Math.min(count, 100)) }, (_, index) => BagExpandConfig[first + index]);
  // One row missing from the table refuses the whole purchase, not just the part beyond the end.
  if (!rows.length || rows.includes(undefined)) player.refuse('格子不能继续扩张');
  // Paying comes first, so a refused payment adds no rows.
  pay(
    player,
    rows.map((row) => ({ type: 0, id: currency.yuanbao, count: row!.cost })),
  );
  addRows(player, rows.length);
}

/** Without money, which is not kept in the bag, and without cards of generals, which clients use at once. */
function giveAll(player: Player, count: number): void {
  const money = new Set(MONEYCONST_TO_ITEMCOFIG.values());
  // Keys are strings, but the set of money ids is compared by number.
  const ids = Object.keys(ItemConfig).map(Number);
  for (const id of ids.filter((one) => !money.has(one) && kindOf(one) !== ItemType.HERO_ITEM))
    putItem(player, id, isPiece(id) ? 1 : count);
}

export const items: Feature = {
  requests: {
    cs_bag_use_item: (player, { id = 0, count = 0, selectIdx = 0 }) => useItem(player, id, count, selectIdx),
    cs_bag_add_grid: (player, { bagNum = 0 }) => buyRows(player, bagNum),
  },

  enter(player) {
    tellAll(player);
    dropOldItems(player);
  },

  tick(server) {
    for (const player of server.playing) dropOldItems(player);
  },

  veteran: (player) => giveAll(player, 30),

  commands: {
    item(player, id = 0, count = 1) {
      if (!ItemConfig[id]) player.refuse(`没有这个物品：${id}`);
      // Raises zero or negative counts to 1 and caps pieces at 1000.
      putItem(player, id, Math.min(Math.max(1, count), isPiece(id) ? 1000 : 1_000_000_000));
    },
    /** So many of everything, and one of each piece. */
    items: (player, count = 1) => giveAll(player, Math.max(1, count)),
  },
};
