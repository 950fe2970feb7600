/** The windows of this folder, known by these names to everybody. */
export { BoostPowerView } from './tips/BoostPowerView';
export { CommonWarnPanel } from './tips/CommonWarnPanel';
export { FuncOpenTipsView } from './tips/FuncOpenTipsView';
export { GetRewardTips } from './tips/GetRewardTips';
export { RewardBoxTippanel } from './tips/RewardBoxTippanel';
export { ShopGoodsWarn } from './tips/ShopGoodsWarn';
export { TipsBestEquip } from './tips/TipsBestEquip';
export { TipsGoodEquip } from './tips/TipsGoodEquip';
export { TipsView } from './tips/TipsView';
export { TipView } from './tips/TipView';
export { WarnWin } from './tips/WarnWin';

declare module './framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
