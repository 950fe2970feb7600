import { ChongZhiStoreListConfig } from '../../sample/tables/stores';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { exchange } from '../goods/trade';
import { recharges } from './recharges';

/** How often each was bought. */
const bought = slice('nobleGoods', (): Record<number, number> => ({}));

function tell(player: Player): void {
  const buylist = Object.entries(bought(player)).map(([index, count]) => ({ index: Number(index), count }));
  player.push('sc_shop_recharge_info', { buylist });
}

/** Goods for those who have recharged enough. */
export const nobleShop: Feature = {
  requests: {
    cs_shop_recharge_buy(player, { index = 0 }) {
      const row = ChongZhiStoreListConfig[index] ?? player.refuse('商品不存在');
      const times = bought(player)[index] ?? 0;
      if (recharges(player).total < row.money) player.refuse('累计充值不足');
      if (times >= row.limit) player.refuse('购买次数已达上限');
      exchange(player, row.gold, row.reward);
      bought(player)[index] = times + 1;
      return { index, count: times + 1 };
    },
  },

  enter: tell,
};
