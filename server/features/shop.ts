import { YuanBaoStore } from '../../sample/tables/shop';
import type { Feature } from '../game/feature';
import { slice } from '../game/Player';
import { exchange } from '../goods/trade';

const ingotShop = 1;

/** How often each of the goods was bought, by shop and number. */
const purchases = slice('purchases', (): Record<string, number> => ({}));

/** Money that was exchanged today. */
const exchanges = slice('exchanges', () => ({ gold: 0 }));

export const shop: Feature = {
  requests: {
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
};
