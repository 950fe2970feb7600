/*
 * Derives a player's level of nobility from his recharges and sells a pack and a daily gift for
 * it. After each answered request and on entry, follow brings the level up to date and tells the
 * client if it changed. On entry and on a new day, payMissed mails the rewards of days not taken
 * and sends the state of the shop.
 */
import { ChongZhiStoreListConfig } from '../../../sample/tables/nobility';
import type { NobleGoodsRow } from '../../../src/shop/tables';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { exchange, give } from '../../goods/trade';
import { character, nobilityOf } from '../character';
import { collectDays, sendRest } from '../mail/rest';
import { recharges } from '../recharges';
import { hasGreatCard } from '../welfare/cards';

const rows = Object.values(ChongZhiStoreListConfig) as NobleGoodsRow[];
/**
 * The index of the last row is also the highest level, so a level can serve as an index into rows.
 */
const highest = rows.length - 1;

/** How often each pack was bought. */
const bought = slice('nobleGoods', (): Record<number, number> => ({}));
/** The last day whose gift was taken. */
const gift = slice('nobleGift', () => ({ day: 0 }));
/**
 * Holds until openDay moves on, as the day stored is that of the last gift.
 */
const isTaken = (player: Player): boolean => gift(player).day >= player.server.openDay;

/** Each level asks for a sum of recharges. */
function rise(player: Player): boolean {
  const { total } = recharges(player);
  // The sum in a row is what it takes to leave that level, so the last one is not looked at. With
  // sums of 100, 500 and 2000, a total of 600 meets two and gives level 2.
  const level = rows.slice(0, highest).filter(({ money }) => total >= money).length;
  if (level === nobilityOf(player.actor)) return false;
  character(player).nobility = level;
  return true;
}

function tell(player: Player): void {
  const buylist = Object.entries(bought(player)).map(([index, count]) => ({ index: Number(index), count }));
  player.push('sc_shop_recharge_info', { buylist, dailyrewardflag: isTaken(player) });
}

function payMissed(player: Player): void {
  // Carries the index that cs_shop_take_reward expects, which is that of the present level.
  const claims = { cs_shop_take_reward: [{ index: nobilityOf(player.actor) }] };
  sendRest(player, '贵族礼包', [{ reward: collectDays(player, gift(player).day + 1, claims) }]);
  tell(player);
}

function follow(player: Player): void {
  if (rise(player)) player.push('sc_nobility_level', { level: nobilityOf(player.actor) });
}

/** Levels of nobility come with recharges. Each has a pack, and a gift of the day for those with the supreme card. */
export const nobleShop: Feature = {
  requests: {
    cs_shop_recharge_buy(player, { index = 0 }) {
      const row = ChongZhiStoreListConfig[index] ?? player.refuse('商品不存在');
      const times = bought(player)[index] ?? 0;
      // The number of a pack is also the level it needs; packs of lower levels stay on sale.
      if (nobilityOf(player.actor) < index) player.refuse('贵族等级不足');
      if (times >= row.limit) player.refuse('购买次数已达上限');
      exchange(player, row.gold, row.reward);
      bought(player)[index] = times + 1;
      return { index, count: times + 1 };
    },

    cs_shop_take_reward(player, { index = 0 }) {
      const row = rows[nobilityOf(player.actor)];
      // The client must name its present level, so a request made before a rise is refused. The
      // return tells the compiler that row is set from here on.
      if (!row?.dailyreward || row.index !== index) return player.refuse('贵族等级不足');
      if (!hasGreatCard(player)) player.refuse('请先激活至尊月卡');
      if (isTaken(player)) player.refuse('奖励已领取');
      give(player, row.dailyreward);
      gift(player).day = player.server.openDay;
      return { flag: true };
    },
  },

  answered: follow,
  newDay: payMissed,
  enter(player) {
    // The level has to be settled first, since payMissed builds its claims from it.
    follow(player);
    payMissed(player);
  },

  veteran(player) {
    bought(player)[0] = 1;
    tell(player);
  },
};
