/*
 * Raises a player through the offices by his activity points and hands out the daily salary and a
 * one-time reward for each rank. The handlers work on the lasting record from office, while the
 * salary mark lives in a slice of its own that belongs to the day. Each handler checks first, then
 * pays or gives, then changes the record, and last tells the client through tellOffice.
 */
import { officialProConfig } from '../../../sample/tables/offices';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { dailySlice } from '../../game/terms';
import { give, pay } from '../../goods/trade';
import { untaken } from '../mail/rest';
import { tellStrength } from '../strength';
import { office } from './ownOffice';

const salary = dailySlice('salary', () => ({ isPaid: false }), untaken('官职俸禄', { cs_official_salary: [{}] }));

export function tellOffice(player: Player): void {
  const { rank, points, rewarded } = office(player);
  const { isPaid: isSalary } = salary(player);
  player.push('sc_official_info', { lv: rank, honoractive: points, upgrade: rewarded, isSalary });
}

/** Offices: who is active rises in them, and is paid each day. */
export const offices: Feature = {
  requests: {
    cs_official_info: tellOffice,

    cs_official_andlv(player) {
      const own = office(player);
      // The row of the present rank holds the need and the cost of rising to the next one. Points
      // are compared but not spent, so they go on counting towards later ranks.
      const { needactive = 0, cost = [] } = officialProConfig[own.rank] ?? {};
      if (!officialProConfig[own.rank + 1]) player.refuse('已达最高官职');
      if (own.points < needactive) player.refuse('活跃度不足');
      pay(player, cost);
      own.rank++;
      tellOffice(player);
      tellStrength(player);
    },

    cs_official_salary(player) {
      const { rank } = office(player);
      // Rank 0 is no office yet and has no salary.
      if (!rank) player.refuse('尚无官职');
      if (salary(player).isPaid) player.refuse('今日俸禄已领取');
      give(player, officialProConfig[rank]!.reward ?? []);
      salary(player).isPaid = true;
      tellOffice(player);
    },

    /** The lowest that was not taken. */
    cs_official_getandlv(player) {
      const own = office(player);
      if (own.rewarded >= own.rank) player.refuse('没有奖励可领');
      // Rewards are taken in order: with rank 4 and rewarded 2, this gives that of rank 3, and the
      // next request that of rank 4.
      give(player, officialProConfig[own.rewarded + 1]!.firstreward ?? []);
      own.rewarded++;
      tellOffice(player);
    },
  },

  enter: tellOffice,
  newDay: tellOffice,

  veteran(player) {
    Object.assign(office(player), { rank: 4, rewarded: 2, points: 1600 });
  },
};
