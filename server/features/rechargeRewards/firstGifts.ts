import { FirstChongConfig } from '../../../sample/tables/rechargeRewards';
import { BitUtil } from '../../../src/core/helpers/BitUtil';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { give } from '../../goods/trade';
import { recharges } from '../recharges';

interface Gift {
  /** Days on which the player has come since he paid for it, that one included. */
  days: number;
  taken: number[];
}

/** By id, and the day up to which those days are counted. */
const own = slice('firstGifts', () => ({ day: 0, gifts: {} as Record<number, Gift> }));

/** A payment takes every gift of its amount and below; a new day counts for all that there are. */
function learn(player: Player): boolean {
  const state = own(player);
  const { openDay } = player.server;
  const isNewDay = state.day !== openDay;
  if (isNewDay) for (const gift of Object.values(state.gifts)) gift.days++;
  state.day = openDay;
  const paid = Object.values(FirstChongConfig).filter((row) => row!.recharge <= recharges(player).most);
  const news = paid.filter((row) => !state.gifts[row!.id]);
  for (const row of news) state.gifts[row!.id] = { days: 1, taken: [] };
  return isNewDay || news.length > 0;
}

/** From the first payment on also those that were not paid yet, since they still can be. */
function tell(player: Player): void {
  const { gifts } = own(player);
  if (!Object.keys(gifts).length) return;
  const loginreward = Object.values(FirstChongConfig).map((row) => {
    const { days = 0, taken = [] } = gifts[row!.id] ?? {};
    return { id: row!.id, daycnt: days, reward: BitUtil.Of(taken) };
  });
  player.push('sc_recharge_max_login_reward', { loginreward });
}

const tellNews = (player: Player): void => {
  if (learn(player)) tell(player);
};

/** Gifts for the greatest payment, on that day and the next ones on which the player comes. */
export const firstGifts: Feature = {
  enter(player) {
    learn(player);
    tell(player);
  },
  newDay: tellNews,
  answered: tellNews,

  requests: {
    cs_recharge_got_max_login_reward(player, { index = 0, daycnt: entry = 0 }) {
      const row = FirstChongConfig[index]?.show[entry - 1] ?? player.refuse('奖励不存在');
      const gift = own(player).gifts[index] ?? player.refuse('尚未购买！');
      if (gift.taken.includes(row.day)) player.refuse('奖励已领取');
      if (gift.days < row.day) player.refuse(`登录第${row.day}天可领取`);
      give(player, row.rewards);
      gift.taken.push(row.day);
      tell(player);
    },
  },

  /** Has taken the first day's of what he had paid the day before. */
  veteran(player) {
    learn(player);
    for (const gift of Object.values(own(player).gifts)) gift.days = 2;
    const first = own(player).gifts[1];
    if (first) first.taken = [1];
    tell(player);
  },
};
