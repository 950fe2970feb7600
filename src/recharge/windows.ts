/** The windows of this folder, known by these names to everybody. */
export { AddDesktopWin } from './host/ui/AddDesktopWin';
export { FriendRankWin } from './host/ui/FriendRankWin';
export { FuliCollectGame } from './host/ui/FuliCollectGame';
export { FuliFocusPanel } from './host/ui/FuliFocusPanel';
export { FuliphoneBoundPanel } from './host/ui/FuliphoneBoundPanel';
export { FuliRealNamePanel } from './host/ui/FuliRealNamePanel';
export { FuliSharePanel } from './host/ui/FuliSharePanel';
export { InviteFriendFirstWin } from './host/ui/InviteFriendFirstWin';
export { InviteFriendWin } from './host/ui/InviteFriendWin';
export { SubscribeWin } from './host/ui/SubscribeWin';
export { VideoAwardWin } from './host/ui/VideoAwardWin';
export { DailyFirstChargeWin } from './pay/gifts/ui/DailyFirstChargeWin';
export { FirstChargePanel } from './pay/gifts/ui/FirstChargePanel';
export { NewRechargeAwardPanel } from './pay/gifts/ui/NewRechargeAwardPanel';
export { NewRechargeDailyPanel } from './pay/gifts/ui/NewRechargeDailyPanel';
export { PayPropWin } from './pay/gifts/ui/PayPropWin';
export { RechargeMainPanel } from './pay/ui/RechargeMainPanel';
export { ActiveSuccessPanal } from './vip/ui/ActiveSuccessPanal';
export { NobilityPrePanel } from './vip/ui/NobilityPrePanel';
export { NobilityPreroPanel } from './vip/ui/NobilityPreroPanel';
export { VIPTaskTapPanel } from './vip/ui/VIPTaskTapPanel';
export { VipMainPanel } from './vip/ui/VipMainPanel';
export { VipPreviewpanel } from './vip/ui/VipPreviewpanel';
export { VipSpecActivePanel } from './vip/ui/VipSpecActivePanel';
export { VipSpecTipPanel } from './vip/ui/VipSpecTipPanel';
export { VipUnlockpanel } from './vip/ui/VipUnlockpanel';
export { ZhuzaiMainWin } from './vip/ui/ZhuzaiMainWin';
export { FuliGiveGoldMainPanel } from './welfare/daily/ui/FuliGiveGoldMainPanel';
export { FuliGoldTreeItemPanel } from './welfare/daily/ui/FuliGoldTreeItemPanel';
export { FuliGoldTreeVipPanel } from './welfare/daily/ui/FuliGoldTreeVipPanel';
export { FuliPracticePanel } from './welfare/daily/ui/FuliPracticePanel';
export { MoneyTreePanel } from './welfare/daily/ui/MoneyTreePanel';
export { OnlineAwardPanel } from './welfare/daily/ui/OnlineAwardPanel';
export { FuliLifelongNumPanel } from './welfare/funds/ui/FuliLifelongNumPanel';
export { WelfareFundPanel } from './welfare/funds/ui/WelfareFundPanel';
export { BriberyBasePanel } from './welfare/packets/ui/BriberyBasePanel';
export { BriberyOpenPanel } from './welfare/packets/ui/BriberyOpenPanel';
export { BriberyPanel } from './welfare/packets/ui/BriberyPanel';
export { FuliNoticePanel } from './welfare/ui/FuliNoticePanel';
export { FuliWeeklyCardPanel } from './welfare/ui/FuliWeeklyCardPanel';
export { FuliWin } from './welfare/ui/FuliWin';
export { OpenDayGifWin } from './welfare/ui/OpenDayGifWin';

/**
 * Adds to the framework's `WindowClasses` by declaration merging, so that code which uses that
 * interface knows the windows of this folder by name and type. The path has to lead to the very
 * module that declares the interface, and because this file has exports of its own, the block
 * extends that module instead of declaring a new one. It exists for the type checker alone: it
 * creates no window and registers no class at run time.
 */
declare module '../ui/framework/windows' {
  // `typeof import('./windows')` is the type of this very module, with one property for each class
  // exported above, such as `OpenDayGifWin`. A new export thus becomes a key without a second
  // list, and a renamed one fails the type check wherever the old name is still used as a key.
  // Being a type, the import loads nothing and makes no cycle. Another folder that merges the same
  // name with a different class causes a type error.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
