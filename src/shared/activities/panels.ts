import type { PanelClass } from '../../ui/framework/BaseView';
import { classNamed } from '../../ui/framework/windowClasses';
import type { PageName } from '../../ui/framework/windows';

/** The pages that can show an activity, by its type and in the order of their styles. Other types have windows. */
const panels: Readonly<Partial<Record<number, readonly [PageName, ...PageName[]]>>> = {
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
};

const windowsOnly: readonly number[] = [3, 5, 6, 19, 60];

/** The page for a type and a style, which counts from 1; the first one where there is no such style. */
export function panelOf(type: number, style: number): PanelClass | undefined {
  const names = panels[type];
  if (!names && !windowsOnly.includes(type)) console.log(`can not find ActConfig in views, type=${type}`);
  return names && classNamed(names[style - 1] ?? names[0]);
}
