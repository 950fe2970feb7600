import { GG } from '../../../core/registry/GG';
import type { FundDayRow } from './tables';

/** What a day of the monthly fund is for the player. */
export enum DayState {
  Ahead,
  /** Those who buy the fund get it at once. */
  WithPurchase,
  /** It can be taken, perhaps after those before it. */
  Claimable,
  Taken,
}

/** The fund that the page offers. */
export const offeredFund = 1;

export function dayStateOf({ type, index }: FundDayRow): DayState {
  const { logincnt = 0, rewardcnt = 0 } = GG.JLMYModel.fundOf(type) ?? {};
  if (index <= rewardcnt) return DayState.Taken;
  if (index <= logincnt) return DayState.Claimable;
  const daysBefore = GG.FuliModel.monthFoundationInfo?.daycnt ?? 0;
  return !GG.JLMYModel.isGet(offeredFund) && index <= daysBefore ? DayState.WithPurchase : DayState.Ahead;
}

/** A tap on a day: takes its reward, or says what must be done first. */
export function claimDay(day: FundDayRow): void {
  const state = dayStateOf(day);
  const next = (GG.JLMYModel.fundOf(day.type)?.rewardcnt ?? 0) + 1;
  if (state === DayState.WithPurchase) GG.UserTips.InfoTip('充值后可领取该奖励');
  else if (state === DayState.Claimable && day.index > next) GG.UserTips.InfoTip(`请先领取第${next}天奖励`);
  else if (state === DayState.Claimable) GG.JLMYModel.sendGetDailyReward(day.type);
}
