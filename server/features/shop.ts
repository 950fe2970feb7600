import { PetShopConfig, YuanBaoStore } from '../../sample/tables/shop';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { exchange, item } from '../goods/trade';
import { army, roomOf } from './generals/army';

const ingotShop = 1;

/** How often each of the goods was bought, by shop and number. */
const purchases = slice('purchases', (): Record<string, number> => ({}));

/** Money that was exchanged today. */
const exchanges = slice('exchanges', () => ({ gold: 0 }));

/** Cards of generals that were bought, by their number in the shop. */
const cards = slice('generalCards', (): Record<number, number> => ({}));

function tellCards(player: Player): void {
  const buyRecord = Object.entries(cards(player)).map(([id, times]) => ({ id: Number(id), times }));
  player.push('sc_shop_petshop_info', { idList: Object.keys(PetShopConfig).map(Number), buyRecord });
}

function buyCard(player: Player, index: number): void {
  const { itemid, count: price, buycnt } = PetShopConfig[index] ?? player.refuse('商品不存在');
  const bought = cards(player)[index] ?? 0;
  if (bought >= buycnt) player.refuse('购买次数已达上限');
  if (army(player).owned.length >= roomOf(player)) player.refuse('武将空间不足，请先扩充或遣散武将');
  exchange(player, [{ type: 0, ...price }], [item(itemid)]);
  cards(player)[index] = bought + 1;
  tellCards(player);
}

export const shop: Feature = {
  requests: {
    cs_shop_petshop_buy: (player, { index = 0 }) => buyCard(player, index),
    cs_shop_buy(player, { shopType = 0, index = 0, buynum = 0 }) {
      const goods = shopType === ingotShop ? YuanBaoStore[index] : undefined;
      if (!goods) return player.refuse('商品不存在');
      const price = { type: 0, ...goods.currency };
      exchange(player, [price], [{ type: 1, id: goods.id, count: goods.count ?? 1 }], buynum);
      const bought = purchases(player);
      const key = `${shopType}.${index}`;
      bought[key] = (bought[key] ?? 0) + buynum;
      player.push('sc_shop_buy', { shopType, index, count: bought[key] });
    },
    cs_exchange_gold_info: (player) => ({ exchangeCount: exchanges(player).gold }),
  },

  enter: tellCards,
};
