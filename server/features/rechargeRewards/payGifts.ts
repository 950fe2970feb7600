import { paybagConfig } from '../../../sample/tables/rechargeRewards';
import type { Feature } from '../../game/feature';
import { itemCount, removeItem } from '../../goods/bag';
import { deliver } from '../mail/deliver';

/** What gifts of the bag offer for money. Each gift is good for one purchase. */
export const payGifts: Feature = {
  paid(player, payId) {
    const row = paybagConfig[payId];
    if (!row || !itemCount(player, row.itemid)) return false;
    removeItem(player, row.itemid, 1);
    const { server, actor } = player;
    deliver(server, actor, { title: '礼包已送达', text: '您购买的礼包请查收。', rewards: row.items });
    return true;
  },
};
