/** The pages of this folder to which others lead, or which they show. */
export { DailyCompliancePanel } from './open_server/ui/DailyCompliancePanel';
export { DailyLeiChongPanel } from './open_server/ui/DailyLeiChongPanel';
export { DailyLimitBuyPanel } from './open_server/ui/DailyLimitBuyPanel';
export { FuliLvGiftBagPanel } from './open_server/ui/FuliLvGiftBagPanel';
export { KaiFuJiJieRankPanel } from './open_server/ui/KaiFuJiJieRankPanel';
export { ActivityBossPanel } from './types/boss/ui/ActivityBossPanel';
export { ActivityType79Panel2 } from './types/bundles/ui/ActivityType79Panel2';
export { ActivityType79Panel3 } from './types/bundles/ui/ActivityType79Panel3';
export { ActivityType80Panel } from './types/bundles/ui/ActivityType80Panel';
export { ActivityType81Panel } from './types/bundles/ui/ActivityType81Panel';
export { WeekGiftPanel } from './types/bundles/ui/WeekGiftPanel';
export { AthleticsPanel } from './types/contests/ui/AthleticsPanel';
export { ExpriencePanel } from './types/contests/ui/ExpriencePanel';
export { DailySpecialPanel } from './types/dailyPacks/ui/DailySpecialPanel';
export { LuckRechargePanel } from './types/dailyPacks/ui/LuckRechargePanel';
export { THJXPanel } from './types/dailyPacks/ui/THJXPanel';
export { ActivityType7Panel } from './types/draws/ui/ActivityType7Panel';
export { ActivityType14Panel } from './types/draws/ui/ActivityType14Panel';
export { ActivityType17Panel } from './types/draws/ui/ActivityType17Panel';
export { ActivityType10Panel } from './types/exchange/ui/ActivityType10Panel';
export { ActTypeExchangePanel } from './types/exchange/ui/ActTypeExchangePanel';
export { OnHookGiftPanel } from './types/exchange/ui/OnHookGiftPanel';
export { ActivityLingyuanGiftPanel } from './types/packs/ui/ActivityLingyuanGiftPanel';
export { GeneralLotteryUpPanel } from './types/promotion/ui/GeneralLotteryUpPanel';
export { GeneralLotteryUpStyle2Panel } from './types/promotion/ui/GeneralLotteryUpStyle2Panel';
export { RankActPanel } from './types/ranking/ui/RankActPanel';
export { ActivityType13Panel } from './types/rebate/ui/ActivityType13Panel';
export { AccumulateRechargePanel } from './types/recharge/ui/AccumulateRechargePanel';
export { ActivityType15Panel } from './types/recharge/ui/ActivityType15Panel';
export { ActDiscountShopView } from './types/shops/ui/ActDiscountShopView';
export { ActivityRandomShopPanel } from './types/shops/ui/ActivityRandomShopPanel';
export { DDFHSSRPanel } from './types/stages/ui/DDFHSSRPanel';
export { FuriousPanel } from './types/targets/ui/FuriousPanel';
export { MoMaLiBingPanel } from './types/targets/ui/MoMaLiBingPanel';
export { WujiangZhaomuPanel } from './types/targets/ui/WujiangZhaomuPanel';
export { YqsActPanel } from './types/targets/ui/YqsActPanel';
export { SuperWeekcardPanel } from './types/weekCard/ui/SuperWeekcardPanel';

/**
 * Because this file has exports of its own, the block augments the module at that path instead of
 * declaring a new one, and an interface `PageClasses` declared there merges with this one. The
 * path must keep resolving to that module, relative to this file. The block is types only and is
 * erased on compiling, so it adds no import at run time.
 */
declare module '../ui/framework/windows' {
  // The file takes the type of its own exports, so an export line above is enough to add a page
  // here, and renaming or removing one changes the keys that users of `PageClasses` can name. Each
  // key stands for the class itself, as `typeof` gives it, and not for an instance; `Readonly`
  // keeps the keys from being assigned.
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
