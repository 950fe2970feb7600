import { PresentGoldConfig } from '../../sample/tables/dailyWelfare';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { loginDaysOf } from './welfare/loginDays';

/** A bit for each reward that was taken, by its id. */
const taken = slice('loginGold', () => ({ marks: 0 }));

const tell = (player: Player) =>
  player.push('sc_accu_login', { count: loginDaysOf(player), record: taken(player).marks });

/** Gold for having come on so many days. */
export const loginGold: Feature = {
  requests: {
    cs_accu_login_get(player, { index = 0 }) {
      const row = PresentGoldConfig[index] ?? player.refuse('奖励不存在');
      const own = taken(player);
      if (own.marks & (1 << index)) player.refuse('奖励已领取');
      if (loginDaysOf(player) < row.days) player.refuse('未达成条件');
      give(player, row.item);
      own.marks |= 1 << index;
      tell(player);
    },
  },

  enter: tell,
  newDay: tell,
};
