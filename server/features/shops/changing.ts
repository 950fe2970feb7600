/*
 * Runs shops that show a random choice of their goods, which a player can have drawn again for
 * free or for a price. The state is one Offer per shop and player, kept by the day and drawn by
 * offerOf when first needed. Requests go through openShop, which also checks the lock, while tell
 * reads every shop through offerOf. Each purchase or change ends with a push of all offers.
 */
import { LuckShopConfig, LuckyRoundTinyConfig } from '../../../sample/tables/lottery';
import { HundredBattleConfig, HundredShopConfig } from '../../../sample/tables/redCliff';
import type { Table } from '../../../src/config/tables';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { ArmoryRow } from '../../../src/fb/pass/tables';
import { ShopType } from '../../../src/shop/constants/shopTypes';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { someOf } from '../../goods/luck';
import { exchange, item, pay } from '../../goods/trade';
import { refuseLocked } from '../functions';

interface Shop {
  /** The function that it needs. */
  unlock?: number;
  /**
   * Keyed by the number of the goods in the shop; the id inside a row is the item. The frequency
   * limits purchases within one offer.
   */
  goods: Table<Pick<ArmoryRow, 'id' | 'count' | 'gold' | 'frequency'>>;
  /** How many of them are on offer at a time. */
  offers: number;
  /** Free changes of the offer a day, the most in all, and the price of further ones. */
  freeChanges: number;
  /**
   * Free changes count towards this too; Infinity means no cap.
   */
  mostChanges: number;
  cost: readonly RewardEntry[];
}

const { refreshtime, maxrefreshtime, refreshprop2 } = HundredBattleConfig;

const shops: Readonly<Record<number, Shop>> = {
  [ShopType.EN_SHOP_ZHANCHONG]: {
    goods: HundredShopConfig,
    offers: 6,
    freeChanges: refreshtime,
    mostChanges: maxrefreshtime,
    cost: refreshprop2,
  },
  [ShopType.EN_SHOP_TURNTABLE]: {
    unlock: DeblockingType.TYPE_1100,
    goods: LuckShopConfig,
    offers: 9,
    freeChanges: LuckyRoundTinyConfig.refreshtime,
    mostChanges: Infinity,
    cost: [LuckyRoundTinyConfig.refreshcount],
  },
};

interface Offer {
  /**
   * Keys of the shop's goods table, not ids of items.
   */
  ids: number[];
  /** How often each was bought since it is on offer. */
  bought: Record<number, number>;
  /**
   * Changes asked for, free and paid together. Unlike bought, this number survives a change of the
   * offer.
   */
  changes: number;
}

const offers = dailySlice('dynamicShops', (): Record<number, Offer> => ({}), nothingOwed);

/**
 * Sorted as numbers, since a plain sort compares as text and puts 10 before 9.
 */
const pick = ({ goods, offers }: Shop): number[] =>
  someOf(Object.keys(goods).map(Number), offers).sort((one, other) => one - other);

function offerOf(player: Player, type: number): Offer {
  const shop = shops[type] ?? player.refuse('商品不存在');
  // Stores the new offer as well as returning it, so callers can change it in place and later
  // reads show the same goods.
  return (offers(player)[type] ??= { ids: pick(shop), bought: {}, changes: 0 });
}

/** The shop's offer for a request; refuses if the shop is locked. */
function openShop(player: Player, type: number): Offer {
  // An unknown shop has no lock to check here; offerOf then refuses it.
  refuseLocked(player, shops[type]?.unlock ?? DeblockingType.None);
  return offerOf(player, type);
}

function tell(player: Player): void {
  const shoplist = Object.keys(shops).map((type) => {
    // Uses offerOf and not openShop, because a locked shop would otherwise refuse and stop the
    // push for the others as well.
    const { ids: idlist, bought, changes: refreshcnt } = offerOf(player, Number(type));
    const buylist = Object.entries(bought).map(([index, count]) => ({ index: Number(index), count }));
    return { shoptype: Number(type), idlist, buylist, refreshcnt };
  });
  player.push('sc_shop_dynamic_info', { shoplist });
}

/** Shops that offer a few of their goods at a time. */
export const changingShops: Feature = {
  requests: {
    cs_shop_dynamic_buy(player, { shoptype = 0, index = 0 }) {
      const { ids, bought } = openShop(player, shoptype);
      // Goods must be in the present offer; a number that merely exists in the table is refused.
      const { id, count, gold, frequency } =
        (ids.includes(index) && shops[shoptype]!.goods[index]) || player.refuse('商品不存在');
      const times = bought[index] ?? 0;
      if (times >= frequency) player.refuse('购买次数已达上限');
      exchange(player, [gold], [item(id, count)]);
      bought[index] = times + 1;
      tell(player);
    },
    cs_shop_dynamic_refresh(player, { shoptype = 0 }) {
      const offer = openShop(player, shoptype);
      const shop = shops[shoptype]!;
      if (offer.changes >= shop.mostChanges) player.refuse('没有刷新次数');
      // With 2 free changes and 5 at most, changes 1 and 2 are free, 3 to 5 are paid, and a sixth
      // is refused above.
      if (offer.changes >= shop.freeChanges) pay(player, shop.cost);
      // Comes after payment, so a refused payment leaves the offer as it was. Emptying bought lets
      // goods that are drawn again be bought up to their frequency once more.
      Object.assign(offer, { ids: pick(shop), bought: {}, changes: offer.changes + 1 });
      tell(player);
    },
  },

  enter: tell,
  newDay: tell,
};
