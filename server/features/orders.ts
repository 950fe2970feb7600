import { PayItemsConfig } from '../../sample/tables/payItems';
import type { Feature, PaidOrder } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, perWorld, slice } from '../game/Player';
import type { Actor } from '../game/World';
import { sendMail } from './mail/box';
import { paid } from './recharges';

interface Order {
  number: number;
  /** What it buys: known as soon as the cashier shows it. */
  payId?: number;
  /** Paid while the player was away. */
  isPaid?: true;
}

const lastOrder = perWorld('lastOrder', () => ({ number: 1000 }));
/** A role's orders that wait: most of them to be paid, some for him to come back. */
const orders = slice('orders', (): Order[] => []);
const mostOrders = 20;

function openOrder(player: Player): number {
  const number = ++lastOrder(player.server).number;
  const own = orders(player);
  own.push({ number });
  const forgotten = own.filter(({ isPaid }) => !isPaid).slice(0, -mostOrders);
  for (const order of forgotten) own.splice(own.indexOf(order), 1);
  return number;
}

/**
 * The order that the cashier names, if it is open and at the goods' price. It stays with the goods for which it was shown
 * first, whatever the player's page says later.
 */
function findOrder({ world }: GameServer, { cpNo, goodsId, amount, roleId }: PaidOrder) {
  const actor = world.findActor(roleId);
  const order = actor && orders({ actor }).find(({ number, isPaid }) => !isPaid && number === Number(cpNo));
  const item = PayItemsConfig[Number(goodsId)];
  if (!order || !item || Number(amount) !== item.cash) return undefined;
  order.payId ??= item.id;
  return order.payId === item.id ? { actor, order, payId: item.id } : undefined;
}

/** The cashier is about to show an order. Answers whether it may be paid. */
export const showOrder = (server: GameServer, word: PaidOrder): boolean => findOrder(server, word) !== undefined;

const close = (actor: Actor, order: Order): void => {
  const own = orders({ actor });
  own.splice(own.indexOf(order), 1);
};

/**
 * The cashier's word on what became of an order. Each counts once; answers whether there was such a one. Whoever is away
 * gets his goods when he comes back.
 */
export function settleOrder(server: GameServer, word: PaidOrder, isPaid = true): boolean {
  const found = findOrder(server, word);
  if (!found) return false;
  const { actor, order, payId } = found;
  const player = server.playerOf(actor);
  if (isPaid && !player) {
    order.isPaid = true;
    return true;
  }
  close(actor, order);
  if (!player) return true;
  if (isPaid) {
    paid(player, payId);
    server.follow(player);
  } else player.push('sc_error_code', { msg: '支付已取消' });
  return true;
}

function handOutLate(player: Player): void {
  const { actor, server } = player;
  for (const order of orders(player).filter(({ isPaid }) => isPaid)) {
    close(actor, order);
    paid(player, order.payId!);
    const { itemName } = PayItemsConfig[order.payId!]!;
    sendMail(server, actor, { title: '充值到账', text: `您离线期间支付的“${itemName}”已到账。` });
  }
}

/** Orders that are paid at the cashier. */
export const ordering: Feature = {
  requests: {
    cs_recharge_get_order_number: (player) => ({ order_number: openOrder(player) }),
  },
  enter: handOutLate,
};
