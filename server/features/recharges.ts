import { PayItemsConfig } from '../../sample/tables/payItems';
import type { Feature, PaidOrder } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perWorld, slice } from '../game/Player';
import { give, ingots } from '../goods/trade';

/** What the player has paid: altogether, and at most at once. */
export const recharges = slice('recharges', () => ({ total: 0, most: 0 }));

/** By day since the server's opening. */
const daily = slice('rechargesByDay', (): Record<number, number> => ({}));

/** What the player has paid on a day, today if none is named. */
export const rechargedOn = (player: Player, day = player.server.openDay): number => daily(player)[day] ?? 0;

/** So much at once counts as the first recharge. */
const firstRecharge = 200;
export const hasRecharged = (player: Player): boolean => recharges(player).most >= firstRecharge;

const ingotsForYuan = 10;

function tell(player: Player): void {
  const { total, most } = recharges(player);
  player.push('sc_recharge_count', { totalRecharge: total, rechargeNum: total, maxrecharge: most });
}

function note(player: Player, amount: number): void {
  const own = recharges(player);
  own.total += amount;
  own.most = Math.max(own.most, amount);
  daily(player)[player.server.openDay] = rechargedOn(player) + amount;
  tell(player);
}

/**
 * Something was paid with money. The sum counts first, then the features hear of it (`Feature.paid`), one of which hands
 * out the goods. Whoever paid for what cannot be had any more gets ingots.
 */
export function paid(player: Player, payId: number): void {
  const { cash } = PayItemsConfig[payId] ?? player.refuse('没有这个商品');
  note(player, cash);
  if (!player.server.sell(player, payId)) give(player, [ingots(cash * ingotsForYuan)]);
}

const lastOrder = perWorld('lastOrder', () => ({ number: 1000 }));
/** Numbers of a player's orders that wait to be paid. */
const openOrders = slice('openOrders', (): number[] => []);
const mostOpenOrders = 20;

function openOrder(player: Player): number {
  const number = ++lastOrder(player.server).number;
  const own = openOrders(player);
  own.push(number);
  own.splice(0, own.length - mostOpenOrders);
  return number;
}

/** The cashier's word that an order was paid. Each order counts once; answers whether there was such a one. */
export function settleOrder(server: GameServer, { cpNo, goodsId, roleId }: PaidOrder): boolean {
  const player = server.playing.find(({ actor }) => actor.id === roleId);
  const payId = Number(goodsId);
  const place = player ? openOrders(player).indexOf(Number(cpNo)) : -1;
  if (!player || place < 0 || !PayItemsConfig[payId]) return false;
  openOrders(player).splice(place, 1);
  paid(player, payId);
  server.follow(player);
  return true;
}

/** What players have paid; some things are only for those who have. */
export const recharging: Feature = {
  requests: {
    cs_recharge_get_order_number: (player) => ({ order_number: openOrder(player) }),
    /** Game masters need no cashier. */
    cs_recharge_normal(player, { rechargeid = 0 }) {
      if (!player.isMaster) player.refuse('没有权限');
      paid(player, rechargeid);
    },
  },

  enter: tell,

  veteran(player) {
    if (recharges(player).total) return;
    const { openDay } = player.server;
    for (const ago of [1, 2, 4]) daily(player)[openDay - ago] = 30;
    note(player, 98);
  },

  commands: {
    /** As if the player had paid so much. */
    recharge: (player, amount = 6) => note(player, Math.max(0, amount)),
    /** As if he had bought something that is sold for money: `buy 901`. */
    buy: (player, payId = 0) => paid(player, payId),
  },
};
