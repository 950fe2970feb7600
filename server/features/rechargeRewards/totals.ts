import {
  EverRechargeConfig,
  FirstRechargeBaseConfig,
  FirstRechargeConfig,
} from '../../../sample/tables/rechargeRewards';
import { BitUtil } from '../../../src/core/helpers/BitUtil';
import type { Feature } from '../../game/feature';
import { type Player, slice } from '../../game/Player';
import { lastSecondOf } from '../../game/times';
import { give } from '../../goods/trade';
import { type Claims, collect, eachOf, sendRest } from '../mail/rest';
import { countRechargeDays, rechargedAtFirst } from '../recharges';

/** Rewards that were taken, by their ids: for sums, and for days. */
const taken = slice('rechargeRewards', () => ({ sums: [] as number[], days: [] as number[] }));

const tellSums = (player: Player) => player.push('sc_recharge_first_info', { firstreward: taken(player).sums });

const { overday1, overday2, everrechargeLimit } = FirstRechargeBaseConfig;

/** Days on which the player has recharged enough. */
const countDays = (player: Player): number =>
  countRechargeDays(player, everrechargeLimit, Math.min(player.server.openDay, overday1 - 1));

/** A bit for each reward for such days that was taken. */
const takenForDays = (player: Player): number => BitUtil.Of(taken(player).days);

/** These rewards have a window on the server's first days only. After that they come by mail. */
function sendLate(player: Player): void {
  const { server } = player;
  const late = (day: number, claims: Claims) =>
    server.openDay < day ? [] : collect(player, lastSecondOf(server, day - 1), claims);
  const reward = [
    ...late(overday1, { cs_welfare_got_recharge_day_count: eachOf(EverRechargeConfig, (index) => ({ index })) }),
    ...late(overday2, { cs_recharge_first_reward: eachOf(FirstRechargeConfig, (id) => ({ id })) }),
  ];
  sendRest(player, '累计充值奖励', [{ reward }]);
  tellSums(player);
}

/** Rewards for all that was recharged, and for recharging on many of the server's first days. */
export const rechargeTotals: Feature = {
  enter: sendLate,
  newDay: sendLate,
  welfare: (player) => ({ rechargedaycnt: countDays(player), rechargedayflag: takenForDays(player) }),

  requests: {
    cs_recharge_first_reward(player, { id = 0 }) {
      const row = FirstRechargeConfig[id] ?? player.refuse('奖励不存在');
      const { sums } = taken(player);
      if (sums.includes(id)) player.refuse('奖励已领取');
      if (rechargedAtFirst(player) < row.recharge) player.refuse('累计充值不足');
      give(player, row.item);
      sums.push(id);
      tellSums(player);
    },

    cs_welfare_got_recharge_day_count(player, { index = 0 }) {
      const row = EverRechargeConfig[index] ?? player.refuse('奖励不存在');
      const { days } = taken(player);
      if (player.server.openDay >= overday1) player.refuse('活动已结束');
      if (days.includes(index)) player.refuse('奖励已领取');
      if (countDays(player) < row.day) player.refuse('充值天数不足');
      give(player, row.reward);
      days.push(index);
      return { ret: true, flag: takenForDays(player) };
    },
  },

  veteran(player) {
    taken(player).sums = [1];
    taken(player).days = [1];
    tellSums(player);
  },
};
