/** The pages of this folder to which others lead, or which they show. */
export { AntiFraudPanel } from './host/ui/AntiFraudPanel';
export { FuliActivationCodePanel } from './host/ui/FuliActivationCodePanel';
export { FuliJoinGroupPanel } from './host/ui/FuliJoinGroupPanel';
export { LianXuRechargePanel } from './pay/gifts/ui/LianXuRechargePanel';
export { NewDailyFirstChargeWin } from './pay/gifts/ui/NewDailyFirstChargeWin';
export { TotalRechargePanel } from './pay/gifts/ui/TotalRechargePanel';
export { RechargeWin } from './pay/ui/RechargeWin';
export { goldSystemMainPanel } from './vip/ui/goldSystemMainPanel';
export { NobilityPanel } from './vip/ui/NobilityPanel';
export { VipPanel } from './vip/ui/VipPanel';
export { VipSpecGiftPanel } from './vip/ui/VipSpecGiftPanel';
export { FuliLifeLongMainPanel } from './welfare/funds/ui/FuliLifeLongMainPanel';
export { MoonFundPanel } from './welfare/funds/ui/MoonFundPanel';
export { FuliLifelongCardPanel } from './welfare/ui/FuliLifelongCardPanel';
export { FuliNewMonthlyCardPanel } from './welfare/ui/FuliNewMonthlyCardPanel';
export { LifetimeCardPanel } from './welfare/ui/LifetimeCardPanel';
export { MonthSignPanel } from './welfare/ui/MonthSignPanel';

/**
 * A type-level merge: it is erased on compilation, so the classes are not registered by it at run
 * time.
 */
declare module '../ui/framework/windows' {
  // Keys and class types come from the exports above. Renaming an export therefore renames its key
  // here, and code that still uses the old key through this interface no longer compiles. The
  // import is a type query, so it does not make this module load itself.
  interface PageClasses extends Readonly<typeof import('./pages')> {}
}
