import { bonusOf, ingotsForYuan } from '../../sample/payTiers';
import { PayItemsConfig } from '../../sample/tables/payItems';
import { FirstRechargeBaseConfig } from '../../sample/tables/rechargeRewards';
import type { PayItemRow } from '../../src/recharge/tables';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give, ingots } from '../goods/trade';

/** What the player has paid: altogether, and at most at once. */
export const recharges = slice('recharges', () => ({ total: 0, most: 0 }));

/** By day since the server's opening. */
const daily = slice('rechargesByDay', (): Record<number, number> => ({}));

/** What the player has paid on a day, today if none is named. */
export const rechargedOn = (player: Pick<Player, 'actor' | 'server'>, day = player.server.openDay): number =>
  daily(player)[day] ?? 0;

/** Days since the server's opening, up to one of them, on which the player has paid so much. */
export function countRechargeDays(player: Player, yuan: number, last = player.server.openDay): number {
  const days = Array.from({ length: last }, (_, at) => at + 1);
  return days.filter((day) => rechargedOn(player, day) >= yuan).length;
}

/** What the player has paid on so many days, of which one is the last. */
const rechargedIn = (player: Player, days: number, last: number): number =>
  Array.from({ length: days }, (_, ago) => rechargedOn(player, last - ago)).reduce((sum, yuan) => sum + yuan);

const rechargedThisMonth = (player: Player): number =>
  rechargedIn(player, new Date(1000 * player.server.today).getDate(), player.server.openDay);

/** What counts for the rewards of the server's first days. */
export function rechargedAtFirst(player: Player): number {
  const days = FirstRechargeBaseConfig.overday2 - 1;
  return rechargedIn(player, days, days);
}

export const hasRecharged = (player: Player): boolean => recharges(player).total > 0;

/** Ingots that were bought with the bonus of the first time, by their ids. */
const bonuses = slice('rechargeBonuses', (): number[] => []);

/** Since when each player has played today, in server seconds. */
const playingSince = new WeakMap<Player, number>();

function tell(player: Player): void {
  const { total, most } = recharges(player);
  player.push('sc_recharge_count', {
    today: rechargedOn(player),
    totalRecharge: total,
    rechargeNum: total,
    maxrecharge: most,
    firstrecharge: rechargedAtFirst(player),
  });
  // Minors may pay only a limited sum in a month.
  const { time: now } = player.server;
  const time = now - (playingSince.get(player) ?? now);
  player.push('sc_fcm_tip', { time, recharge: rechargedThisMonth(player), status: 0 });
}

function beginDay(player: Player): void {
  playingSince.set(player, player.server.time);
  tell(player);
}

const tellBonuses = (player: Player): void =>
  player.push('sc_recharge_double', { reward: bonuses(player), choicerechare: -recharges(player).most });

function note(player: Player, amount: number): void {
  const own = recharges(player);
  own.total += amount;
  own.most = Math.max(own.most, amount);
  daily(player)[player.server.openDay] = rechargedOn(player) + amount;
  tell(player);
}

/** More of them for the first time. */
function giveIngots(player: Player, { id, cash }: PayItemRow): void {
  const bonus = bonuses(player).includes(id) ? 0 : bonusOf(id);
  give(player, [ingots(cash * ingotsForYuan + bonus)]);
  if (!bonus) return;
  bonuses(player).push(id);
  tellBonuses(player);
}

/**
 * Called for every payment with money. The sum is counted first; then the features are asked (`Feature.paid`) until one
 * hands out the goods. Ingots are given for ingots, and for goods that cannot be had any more.
 */
export function paid(player: Player, payId: number, ordered = player.server.time): void {
  const item = PayItemsConfig[payId] ?? player.refuse('没有这个商品');
  note(player, item.cash);
  if (!player.server.sell(player, payId, ordered)) giveIngots(player, item);
}

/** What players have paid; some things are only for those who have. */
export const recharging: Feature = {
  requests: {
    /** Game masters need no cashier. */
    cs_recharge_normal(player, { rechargeid = 0 }) {
      if (!player.isMaster) player.refuse('没有权限');
      paid(player, rechargeid);
    },
  },

  enter(player) {
    beginDay(player);
    tellBonuses(player);
  },
  newDay: beginDay,

  veteran(player) {
    if (recharges(player).total) return;
    const { openDay } = player.server;
    for (const ago of [1, 2, 4]) daily(player)[openDay - ago] = 30;
    bonuses(player).push(2, 4);
    note(player, 98);
    tellBonuses(player);
  },

  commands: {
    /** As if the player had paid so much. */
    recharge: (player, amount = 6) => note(player, Math.max(0, amount)),
    /** As if he had bought something that is sold for money: `buy 901`. */
    buy: (player, payId = 0) => paid(player, payId),
  },
};
