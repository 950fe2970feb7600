/** The windows of this folder, known by these names to everybody. */

export { BuyWin } from '../shared/trade/BuyWin';
export { AuctionCostTipPanel } from './auction/ui/AuctionCostTipPanel';
export { AuctionMainPanel } from './auction/ui/AuctionMainPanel';
export { AuctionSelectPanel } from './auction/ui/AuctionSelectPanel';
export { ByMoneyWin } from './exchange/ui/ByMoneyWin';
export { ExchangeMoneyWin } from './exchange/ui/ExchangeMoneyWin';
export { AdvancedGiftPanel } from './gift/advancement/ui/AdvancedGiftPanel';
export { GodPieWin } from './gift/offers/ui/GodPieWin';
export { ConditionGiftWin } from './gift/packs/ui/ConditionGiftWin';
export { GrowUpGiftPanel } from './gift/packs/ui/GrowUpGiftPanel';
export { PetBagPanel } from './gift/packs/ui/PetBagPanel';
export { PetUpLvBagPanel } from './gift/packs/ui/PetUpLvBagPanel';
export { ZeroPurchasePanel } from './gift/zeroCost/ui/ZeroPurchasePanel';
export { QZDBMainPanel } from './lottery/circle/ui/QZDBMainPanel';
export { QZDBTipsPanel } from './lottery/circle/ui/QZDBTipsPanel';
export { ComTreasureBaseMainWin } from './lottery/hunt/ui/ComTreasureBaseMainWin';
export { ComTreasureProbabilityWin } from './lottery/hunt/ui/ComTreasureProbabilityWin';
export { CrazyLuckDrawPanel } from './lottery/tenDraws/ui/CrazyLuckDrawPanel';
export { CrazyLuckDrawResultPanel } from './lottery/tenDraws/ui/CrazyLuckDrawResultPanel';
export { LuckTurnPreviewPanel } from './lottery/turntable/ui/LuckTurnPreviewPanel';
export { TurntableMainPanel } from './lottery/turntable/ui/TurntableMainPanel';
export { TurntableShopBuy } from './lottery/turntable/ui/TurntableShopBuy';
export { MysteryBuyPanel } from './store/ui/MysteryBuyPanel';
export { ShopLayer } from './store/ui/ShopLayer';
export { ShopResolveLayer } from './store/ui/ShopResolveLayer';

/**
 * Merges into the `WindowClasses` interface of the window framework instead of replacing it, so
 * other modules can add their own windows in the same way. The body stays empty because the
 * members come from the `extends` clause. If two modules export different classes under one name,
 * the merged interface no longer compiles.
 */
declare module '../ui/framework/windows' {
  // `typeof import('./windows')` is the type of this very module, with one member per export
  // above. A window exported there is therefore known here under its export name without a second
  // list. The import exists only for the type checker and loads nothing at run time.
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
