import type { PanelClass } from '../../ui/framework/BaseView';
import { registeredWindows } from '../../ui/framework/windowClasses';

/** The pages that can show an activity, by its type and in the order of their styles. Other types have windows. */
const panels = {
  1: ['ActivityLingyuanGiftPanel'],
  2: ['AccumulateRechargePanel'],
  4: ['RankActPanel'],
  7: ['ActivityType7Panel'],
  8: ['GeneralLotteryUpPanel', 'GeneralLotteryUpStyle2Panel'],
  9: ['SuperWeekcardPanel'],
  10: ['ActivityType10Panel', 'ActDiscountShopView', 'ActTypeExchangePanel'],
  11: ['ExpriencePanel'],
  12: ['ActivityRandomShopPanel'],
  13: ['ActivityType13Panel'],
  14: ['ActivityType14Panel'],
  15: ['ActivityType15Panel'],
  16: ['AthleticsPanel'],
  17: ['ActivityType17Panel'],
  22: ['DDFHSSRPanel'],
  58: ['OnHookGiftPanel'],
  62: ['LuckRechargePanel', 'DailySpecialPanel', 'THJXPanel'],
  74: ['MoMaLiBingPanel', 'YqsActPanel', 'FuriousPanel', 'WujiangZhaomuPanel'],
  79: ['WeekGiftPanel', 'ActivityType79Panel2', 'ActivityType79Panel3'],
  80: ['ActivityType80Panel'],
  81: ['ActivityType81Panel'],
  82: ['ActivityBossPanel'],
} as const;

const windowsOnly: readonly number[] = [3, 5, 6, 19, 60];

export const activityPanelNames: readonly string[] = Object.values(panels).flat();

/** The page for a type and a style, which counts from 1; the first one where there is no such style. */
export function panelOf(type: number, style: number): PanelClass | undefined {
  const names: readonly string[] | undefined = new Map(Object.entries(panels)).get(String(type));
  if (!names && !windowsOnly.includes(type)) console.log(`can not find ActConfig in views, type=${type}`);
  return registeredWindows().get(names?.[style - 1] ?? names?.[0] ?? '');
}
