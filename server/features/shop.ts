import { YuanBaoStore } from '../../sample/tables/shop';
import type { Feature } from '../game/feature';
import { slice } from '../game/Player';
import { changeMoney } from './actor';
import { giveItem } from './bag';

const ingotShop = 1;

/** How often each of the goods was bought, by shop and number. */
const purchases = slice('purchases', (): Record<string, number> => ({}));

export const shop: Feature = {
  requests: {
    cs_shop_buy(player, { shopType = 0, index = 0, buynum = 0 }) {
      const goods = shopType === ingotShop ? YuanBaoStore[index] : undefined;
      if (!goods) return player.refuse('商品不存在');
      if (buynum < 1) player.refuse('数量不足');
      changeMoney(player, goods.currency.id, -goods.currency.count * buynum);
      giveItem(player, goods.id, (goods.count ?? 1) * buynum);
      const bought = purchases(player);
      const key = `${shopType}.${index}`;
      bought[key] = (bought[key] ?? 0) + buynum;
      player.push('sc_shop_buy', { shopType, index, count: bought[key] });
    },
  },
};
