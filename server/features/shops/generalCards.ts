/*
 * Sells cards of generals, each up to a fixed number per player. The counts in cards are read and
 * raised by buy and sent by tell, on entry and after each purchase.
 */
import { PetShopConfig } from '../../../sample/tables/shop';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { exchange, item } from '../../goods/trade';
import { setMoney } from '../actor';
import { refuseCrowded } from '../generals/army';

/** Cards of generals that were bought, by their number in the shop. */
const cards = slice('generalCards', (): Record<number, number> => ({}));

function tell(player: Player): void {
  const buyRecord = Object.entries(cards(player)).map(([id, times]) => ({ id: Number(id), times }));
  player.push('sc_shop_petshop_info', { idList: Object.keys(PetShopConfig).map(Number), buyRecord });
}

/**
 * All refusals come before the exchange, and the count goes up after it, so a failed purchase
 * neither costs anything nor uses up the limit. With a buycnt of 3 and 2 bought, one more passes
 * and the next is refused.
 */
function buy(player: Player, index: number): void {
  const { itemid, count: price, buycnt } = PetShopConfig[index] ?? player.refuse('商品不存在');
  const bought = cards(player)[index] ?? 0;
  if (bought >= buycnt) player.refuse('购买次数已达上限');
  refuseCrowded(player);
  exchange(player, [{ type: 0, ...price }], [item(itemid)]);
  cards(player)[index] = bought + 1;
  tell(player);
}

/** Generals for the tokens that famous ones are worth. */
export const generalCards: Feature = {
  requests: { cs_shop_petshop_buy: (player, { index = 0 }) => buy(player, index) },
  enter: tell,

  veteran(player) {
    const { GeneralThroneHero, TaleThroneHero, gcldBox } = MoneyConst;
    // The amounts are set, not added to what the player holds.
    setMoney(player, GeneralThroneHero, 60);
    setMoney(player, TaleThroneHero, 25);
    setMoney(player, gcldBox, 340);
  },
};
