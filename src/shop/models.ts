/** What this folder adds to the registry, by these names. */

export { AuctionModel } from './auction/AuctionModel';
export { ExchangeModel } from './exchange/ExchangeModel';
export { AdvancedGiftModel } from './gift/advancement/AdvancedGiftModel';
export { GodPieModel } from './gift/offers/GodPieModel';
export { ConditionGiftModel } from './gift/packs/ConditionGiftModel';
export { GrowUpGiftModel } from './gift/packs/GrowUpGiftModel';
export { PetBagModel } from './gift/packs/PetBagModel';
export { ZeroPurchaseModel } from './gift/zeroCost/ZeroPurchaseModel';
export { QZDBModel } from './lottery/circle/QZDBModel';
export { TreasureHuntModel } from './lottery/hunt/TreasureHuntModel';
export { CrazyLuckDrawModel } from './lottery/tenDraws/CrazyLuckDrawModel';
export { LuckturntableModel } from './lottery/turntable/LuckturntableModel';
export { ShopManage } from './ShopManage';

/**
 * Merges the exports above into the type of the registry, so a model exported here is known there
 * under its export name without a second list to keep. It works on types alone and creates
 * nothing; renaming an export renames the member for all who use it.
 */
declare module '../core/registry/GG' {
  interface ModelClasses extends Readonly<typeof import('./models')> {}
}
