import { PrivilegeAllConfig } from '../../sample/tables/income';
import { AddConfig, dailyPrivilegeGift, daysOfGift } from '../../sample/tables/vip';
import type { vipSpecType } from '../../src/recharge/constants/vipSpecType';
import type { PrivilegeGiftRow } from '../../src/recharge/vip/tables';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { dailySlice, nothingOwed } from '../game/terms';
import { daySeconds } from '../game/times';
import { exchange, give } from '../goods/trade';
import { deliver } from './mail/deliver';

const forever = -1;
const rows = Object.values(AddConfig) as PrivilegeGiftRow[];

/** By gift: when its privileges end, in server seconds. */
const gifts = slice('privileges', (): Record<number, number> => ({}));
const today = dailySlice('privilegeGift', () => ({ taken: 0 }), nothingOwed);
/** 1 once the player has seen the window of the quick sweeps. */
const sweeps = slice('sweepWindow', () => ({ seen: 0 }));

const endOf = (player: Player, gift: number): number => gifts(player)[gift] ?? 0;

function isInEffect(player: Player, gift: number): boolean {
  const end = endOf(player, gift);
  return end === forever || end > player.server.time;
}

/** How much more there is with the privilege; 0 for players without it. */
export function bonusOf(player: Player, kind: vipSpecType): number {
  const gift = rows.find(({ special }) => special?.includes(kind));
  return gift && isInEffect(player, gift.type) ? (PrivilegeAllConfig[kind]?.parameter[0] ?? 0) : 0;
}

/** All gifts, also those that the player does not have: only what he is told of is for sale. */
function tell(player: Player): void {
  const list = rows.map(({ type }) => ({ id: type, time: endOf(player, type) }));
  player.push('sc_vip_spec_gift_init', { list, rewardflag: today(player).taken, sweepui: sweeps(player).seen });
}

function begin(player: Player, gift: number, days = daysOfGift(gift)): void {
  const time = days ? player.server.time + days * daySeconds : forever;
  gifts(player)[gift] = time;
  player.push('sc_vip_spec_gift_update', { data: { id: gift, time } });
}

/** Gifts that bring privileges, for money or ingots, and one for everybody each day. */
export const privileges: Feature = {
  requests: {
    cs_vip_spec_gift_buy(player, { id = 0 }) {
      const { payid, cost, reward } = AddConfig[id] ?? player.refuse('商品不存在');
      if (payid || !cost) return player.refuse('商品不存在');
      if (isInEffect(player, id)) player.refuse('特权已激活');
      exchange(player, [{ type: 0, ...cost }], reward);
      begin(player, id);
    },

    cs_vip_get_other_awards(player) {
      if (today(player).taken) player.refuse('已领取');
      give(player, dailyPrivilegeGift());
      today(player).taken = 1;
      return { ret: true, rewardflag: 1 };
    },

    cs_vip_spec_gift_set_sweepui(player) {
      sweeps(player).seen = 1;
      return { ret: true };
    },
  },

  paid(player, payId) {
    const gift = rows.find(({ payid }) => payid === payId);
    if (!gift || isInEffect(player, gift.type)) return false;
    deliver(player.server, player.actor, { title: '特权礼包', text: '您购买的特权礼包请查收。', rewards: gift.reward });
    begin(player, gift.type);
    return true;
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    Object.assign(gifts(player), { 2: player.server.time + 12 * daySeconds, 4: forever });
    tell(player);
  },

  commands: {
    /** For so many days; for good if nothing is said. */
    privilege: (player, gift = 1, days = 0) => begin(player, gift, days),
  },
};
