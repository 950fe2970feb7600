/*
 * Sells gifts whose reward is due once the player has signed in on enough further days. A purchase
 * stores only the number of sign-in days so far and whether the reward was given; progress and
 * state are worked out from these whenever they are needed, so no timer has to advance them. The
 * client is told after each change, on entering and on a new day.
 */
import { FreeGiftRewardConfig } from '../../sample/tables/refundGifts';
import { RefundState } from '../../src/shop/gift/zeroCost/ZeroPurchaseModel';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give, pay } from '../goods/trade';
import { levelOf } from './character';
import { loginDaysOf } from './welfare/loginDays';

/** Gifts that were bought: on which of the days that the player has signed in, and whether he got his reward. */
const bought = slice('refundGifts', (): Record<number, { since: number; isPaid: boolean }> => ({}));

const gifts = Object.keys(FreeGiftRewardConfig).map(Number);
const rowOf = (player: Player, gift: number) => FreeGiftRewardConfig[gift] ?? player.refuse('礼包不存在');

/** Days since the purchase, as many as count. */
function progressOf(player: Player, gift: number): number {
  const { value } = rowOf(player, gift).recondition;
  // Bought on sign-in day 5 and now at day 9, a gift that asks for 2 shows 2, not 4. Without a
  // purchase the result is minus Infinity, so callers make sure that there is one.
  return Math.min(value, loginDaysOf(player) - (bought(player)[gift]?.since ?? Infinity));
}

function stateOf(player: Player, gift: number): RefundState {
  const own = bought(player)[gift];
  if (!own) return RefundState.Offered;
  if (own.isPaid) return RefundState.Claimed;
  const isDue = progressOf(player, gift) >= rowOf(player, gift).recondition.value;
  return isDue ? RefundState.Claimable : RefundState.Running;
}

function tell(player: Player): void {
  // The states cover all gifts in the order of the table, but progress is sent only for those
  // bought, each with its index.
  const running = gifts.filter((gift) => bought(player)[gift]);
  player.push('sc_refund_info', {
    status: gifts.map((gift) => stateOf(player, gift)),
    events: running.map((giftIndex) => ({ giftIndex, value: progressOf(player, giftIndex) })),
  });
}

/** Gifts for ingots that come back when the player has signed in on some more days. */
export const refundGifts: Feature = {
  requests: {
    cs_refund_buy(player, { giftindex = 0 }) {
      const { buycondition, cost } = rowOf(player, giftindex);
      if (stateOf(player, giftindex) !== RefundState.Offered) player.refuse('已购买');
      const isOpen = player.server.openDay >= buycondition.day && levelOf(player.actor) >= buycondition.lv;
      if (!isOpen) player.refuse('未达成条件');
      pay(player, cost);
      // Recorded after the payment, so that a player who cannot pay does not own the gift.
      bought(player)[giftindex] = { since: loginDaysOf(player), isPaid: false };
      tell(player);
    },

    cs_refund_get_reward(player, { giftindex = 0 }) {
      const { reward } = rowOf(player, giftindex);
      if (stateOf(player, giftindex) !== RefundState.Claimable) player.refuse('未达成条件');
      give(player, reward);
      // From now on the state is Claimed, which refuses both another claim and another purchase.
      bought(player)[giftindex]!.isPaid = true;
      tell(player);
      return { res: 1 };
    },
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    const today = loginDaysOf(player);
    // Only the distance from today matters. The first gift is finished; the others have 3 and 2
    // days behind them.
    Object.assign(bought(player), {
      1: { since: today - 9, isPaid: true },
      2: { since: today - 3, isPaid: false },
      3: { since: today - 2, isPaid: false },
    });
    tell(player);
  },
};
