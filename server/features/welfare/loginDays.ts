import { SevenDayConfig } from '../../../sample/tables/loginDays';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { give } from '../../goods/trade';

/** `taken`: a bit for each day whose gift was taken. */
const logins = slice('loginDays', () => ({ days: 0, lastDay: 0, taken: 0 }));

/** On how many days the player has been in the game, with today. */
export function loginDaysOf(player: Player): number {
  const own = logins(player);
  const { openDay } = player.server;
  if (own.lastDay !== openDay) Object.assign(own, { lastDay: openDay, days: own.days + 1 });
  return own.days;
}

/** A gift for each of the first days on which the player signs in. */
export const loginDays: Feature = {
  requests: {
    cs_welfare_got_login_reward(player, { index = 0 }) {
      const own = logins(player);
      const gift = SevenDayConfig[index] ?? player.refuse('奖励不存在');
      if (index > loginDaysOf(player)) player.refuse('未达成条件');
      if (own.taken & (1 << index)) player.refuse('已领取过');
      give(player, gift.rewards);
      own.taken |= 1 << index;
      return { ret: true, flag: own.taken };
    },
  },

  welfare(player) {
    return { logincount: loginDaysOf(player), loginreward: logins(player).taken };
  },

  veteran(player) {
    Object.assign(logins(player), { days: 7, taken: 0b1011110 });
  },
};
