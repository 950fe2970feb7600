import type { ActivityBaseData } from '../../../activity/data/ActivityBaseData';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../../core/host/LocationProperty';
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
const activityOfFund = 60;

/** The activity that offers it, while it runs. */
export function fundActivity(): ActivityBaseData | undefined {
  const activity = GG.NewActivityModel.GetActivityDataById(activityOfFund);
  return activity?.isOpenActivity() ? activity : undefined;
}

/** Whether the welfare window has the fund's page. */
export function isMoonFundShown(): boolean {
  if (LocationProperty.UnRecharge() || !Deblocking.IsDeblocking(DeblockingType.TYPE_1108)) return false;
  return GG.JLMYModel.IsShow() && fundActivity() !== undefined;
}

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
