/*
 * Pays a bought fund out day by day, plus one reward that can be taken a single time. The slice
 * keeps the purchase, that single reward and the number of daily rewards taken, while the days
 * themselves come from the login count. Both requests pass through ownFund, which refuses without
 * a purchase, and each change is followed by tell, which sends two messages.
 */
import { MoonRewardConfig, moonFundId } from '../../../sample/tables/funds';
import { WelfareBaseConfig } from '../../../sample/tables/welfare';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { give } from '../../goods/trade';
import { loginDaysOf } from '../welfare/loginDays';

/** The only kind that is sold. Days on which the player was there count from the very first one. */
const kind = 1;
const moonFund = slice('moonFund', () => ({ isBought: false, hasFirst: false, days: 0 }));
const days = MoonRewardConfig[kind]!;

/**
 * The cap keeps claims inside the table: with 30 rows and 40 login days the answer is 30.
 */
const daysOf = (player: Player) => Math.min(days.length, loginDaysOf(player));

function tell(player: Player): void {
  const { isBought, hasFirst, days: rewardcnt } = moonFund(player);
  const logincnt = daysOf(player);
  const own = { itype: kind, logincnt, rewardcnt, firstreward: hasFirst };
  player.push('sc_recharge_moon_reward_info', { moonrewards: isBought ? [own] : [] });
  player.push('sc_month_foundation_info', { status: Number(isBought), daycnt: logincnt });
}

function ownFund(player: Player, type: number) {
  const own = moonFund(player);
  return type === kind && own.isBought ? own : player.refuse('未购买基金');
}

/** Bought once, by those who have the greater monthly card, it pays each day on which the player comes. */
export const monthFund: Feature = {
  requests: {
    cs_recharge_first_moon_reward(player, { type = 0 }) {
      const own = ownFund(player, type);
      if (own.hasFirst) player.refuse('奖励已领取');
      give(player, WelfareBaseConfig.moonreward1 ?? []);
      own.hasFirst = true;
      tell(player);
    },

    cs_recharge_got_moon_reward(player, { type = 0 }) {
      const own = ownFund(player, type);
      // The number of rewards taken is also the index of the next one. After 5 claims on login day
      // 7, rows 5 and 6 can still be taken, one per request, and then 7 >= 7 refuses.
      if (own.days >= daysOf(player)) player.refuse('没有可领取奖励');
      give(player, days[own.days]!.reward);
      own.days++;
      tell(player);
    },
  },

  paid(player, payId) {
    const own = moonFund(player);
    const hasGreatCard = Boolean(player.server.welfareOf(player)?.month2);
    // Without month2 the payment is not accepted here, and the fund stays unbought.
    if (payId !== moonFundId || own.isBought || !hasGreatCard) return false;
    own.isBought = true;
    tell(player);
    return true;
  },

  enter: tell,
  newDay: tell,

  veteran(player) {
    Object.assign(moonFund(player), { isBought: true, hasFirst: false, days: 5 });
    tell(player);
  },
};
