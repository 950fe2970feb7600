import { BitUtil } from '../../../core/helpers/BitUtil';
import { GG } from '../../../core/registry/GG';
import type { TotalRechargeRow } from './tables';

/** Whether a sum of the day, counted from 1, has a reward that waits. */
export const hasDailyReward = (tier: number): boolean =>
  GG.FuliModel.isCanReward(tier) || GG.FuliModel.isCanGetDayReward(tier);

/** Whether the reward for recharging on so many days was taken. */
export const isDaysRewardTaken = (id: number): boolean => BitUtil.Has(GG.FuliModel.FuliData?.rechargedayflag ?? 0, id);

/** The sums up to the stage that the player has not passed yet. */
export function sumsOfStage(rows: readonly TotalRechargeRow[], recharged: number): TotalRechargeRow[] {
  const stage = (rows.find(({ recharge }) => recharge > recharged) ?? rows.at(-1))?.type ?? 0;
  return rows.filter(({ type }) => type <= stage);
}

/** Length of the progress bar. Between two marks it grows with the days. */
export function daysBar(days: number, marks: readonly { days: number; x: number }[]): number {
  let before = { days: 0, x: 0 };
  for (const mark of marks) {
    if (days <= mark.days) {
      const part = (days - before.days) / (mark.days - before.days);
      return Math.floor(before.x + part * (mark.x - before.x));
    }
    before = mark;
  }
  return before.x;
}
