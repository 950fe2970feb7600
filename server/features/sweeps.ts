import { ChaptersCommonConfig, ChapterssweepeConfig } from '../../sample/tables/income';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { vipSpecType } from '../../src/recharge/constants/vipSpecType';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { dailySlice, nothingOwed } from '../game/terms';
import { canPay, exchange } from '../goods/trade';
import { incomeOf } from './income';
import { bonusOf } from './privileges';

/** Minutes of idle income that one brings. */
const length = 240;

/** The sweeps of today. */
const today = dailySlice('quickSweeps', () => ({ done: 0 }), nothingOwed);

/** How many sweeps a day has, and what the next one costs. */
function offer(player: Player): { allowed: number; price: readonly RewardEntry[] } {
  const isPrivileged = bonusOf(player, vipSpecType.addTime) > 0;
  const allowed = isPrivileged ? 6 : 3;
  const row = ChapterssweepeConfig[Math.min(today(player).done + 1, allowed)]!;
  return { allowed, price: isPrivileged ? row.cost2 : row.cost1 };
}

/** Sweeps are free, or paid with a ticket, or with ingots. Those with a ticket do not count. */
function payForOne(player: Player, rewards: readonly RewardEntry[]): void {
  const own = today(player);
  const { allowed, price } = offer(player);
  const isLeft = own.done < allowed;
  const isFree = isLeft && !price.some(({ count }) => count);
  const { sweepcost } = ChaptersCommonConfig;
  if (!isFree && canPay(player, sweepcost)) {
    exchange(player, sweepcost, rewards);
    return;
  }
  if (!isLeft) player.refuse('次数不足!');
  exchange(player, price, rewards);
  own.done++;
}

/** Some hours of idle income at once, a few times a day. */
export const quickSweeps: Feature = {
  requests: {
    cs_raid_sweep_info: (player) => ({ has_sweep: today(player).done, can_sweep: offer(player).allowed }),

    cs_raid_sweep_go(player) {
      const rewards = incomeOf(player, length, bonusOf(player, vipSpecType.addTime));
      payForOne(player, rewards);
      player.afterReply(() => player.push('sc_raid_sweep_reward', { result: 1, rewards }));
      return { ret: 1, rewards };
    },
  },
};
