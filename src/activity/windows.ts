/** The windows of this folder, known by these names to everybody. */
export { DailyRankMainWin } from './open_server/ui/DailyRankMainWin';
export { DailyTapPanel } from './open_server/ui/DailyTapPanel';
export { DaliyLimitBuyWin } from './open_server/ui/DaliyLimitBuyWin';
export { KFCCMainPanel } from './open_server/ui/KFCCMainPanel';
export { RedbagWin } from './redbag/ui/RedbagWin';
export { ActivityNoticeTipsPanel } from './schedule/ui/ActivityNoticeTipsPanel';
export { ActivityStartTipsPanel } from './schedule/ui/ActivityStartTipsPanel';
export { SevenDayPreviewPanel } from './seven_day/ui/SevenDayPreviewPanel';
export { SevenDayThemePanel } from './seven_day/ui/SevenDayThemePanel';
export { ActivityBossRankWin } from './types/boss/ui/ActivityBossRankWin';
export { ActivityBossRewardWin } from './types/boss/ui/ActivityBossRewardWin';
export { AthleticRankAwardWin } from './types/contests/ui/AthleticRankAwardWin';
export { ExpriencePopPanel } from './types/contests/ui/ExpriencePopPanel';
export { ActivityType7ChooseBigAwardPanel } from './types/draws/ui/ActivityType7ChooseBigAwardPanel';
export { ActivityType7RewardPreview } from './types/draws/ui/ActivityType7RewardPreview';
export { ActivityType14SelectPanel } from './types/draws/ui/ActivityType14SelectPanel';
export { OneYuanSuperGiftWin } from './types/gifts/ui/OneYuanSuperGiftWin';
export { TenYuanRMBGiftWin } from './types/gifts/ui/TenYuanRMBGiftWin';
export { LingyuanRMBGiftWin } from './types/packs/ui/LingyuanRMBGiftWin';
export { DailyTotalRechargeWin } from './types/recharge/ui/DailyTotalRechargeWin';
export { LimitFirstChargeWin } from './types/recharge/ui/LimitFirstChargeWin';
export { HeroTargetGift } from './types/targets/ui/HeroTargetGift';
export { KingRechargeGiftWin } from './types/targets/ui/KingRechargeGiftWin';
export { ActivityType9Win } from './types/weekCard/ui/ActivityType9Win';
export { ActivityDescPanel } from './ui/ActivityDescPanel';
export { ActivityGroupWin } from './ui/ActivityGroupWin';
export { WeekGiftWin } from './ui/WeekGiftWin';

/**
 * Adds the windows exported above to the shared list of window types, each under its export name,
 * such as `ActivityGroupWin`. The names thus act as keys: renaming an export changes the key by
 * which code elsewhere refers to the window. This block exists for the type checker alone and
 * registers nothing at run time.
 */
declare module '../ui/framework/windows' {
  // The type is taken from this very module, so a window added to or removed from the exports
  // enters or leaves the interface without a second list to maintain. `typeof import` is erased on
  // compiling, so the module does not load itself. The body stays empty because all members come
  // from the exports.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
