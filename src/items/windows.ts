/** The windows of this folder, known by these names to everybody. */

export { ResolvePanel } from '../shared/items/ResolvePanel';
export { NewDeityEquipSoulAttrPanel } from './deity/ui/NewDeityEquipSoulAttrPanel';
export { NewDeityEquipWin } from './deity/ui/NewDeityEquipWin';
export { ComposeMainPanel } from './forge/ui/ComposeMainPanel';
export { ForgeGemChoosePanel } from './forge/ui/ForgeGemChoosePanel';
export { ForgeStagePanel } from './forge/ui/ForgeStagePanel';
export { GenerEquipResolvePanel, NewDeityEquipResolvePanel } from './smelt/ui/NewDeityEquipResolvePanel';
export { ResolveMain } from './smelt/ui/ResolveMain';
export { GeneralEquipResolvePanel, GodEquipResolvePanel, RoleChengResolvePanel } from './smelt/ui/resolvePages';
export { SmeltEquipNormalPanel } from './smelt/ui/SmeltEquipNormalPanel';
export {
  SmeltEquipPanel,
  SmeltOrangeEquipPanel,
  SmeltOtherEquipPanel,
  SmeltSpecialPanel,
  SmeltZhenFaEquipPanel,
} from './smelt/ui/SmeltEquipPanel';
export { BagAddItemWarn } from './ui/bag/BagAddItemWarn';
export { BagMakeExListPanel } from './ui/bag/BagMakeExListPanel';
export { BagWin } from './ui/bag/BagWin';
export { EquipComDetailedWin } from './ui/tips/EquipComDetailedWin';
export { EquipDetailedWin } from './ui/tips/EquipDetailedWin';
export { EquipUserDetailedWin } from './ui/tips/EquipUserDetailedWin';
export { GetWayDialog } from './ui/tips/GetWayDialog';
export { ItemAuctionTipsWin } from './ui/tips/ItemAuctionTipsWin';
export { ItemDetailedPanel, ItemDetailedPanel3 } from './ui/tips/ItemDetailedPanel';
export { ItemDetailedPanel2 } from './ui/tips/ItemDetailedPanel2';
export { ItemDetailedWin } from './ui/tips/ItemDetailedWin';
export { ItemUseChooseTipsWin } from './ui/use/ItemUseChooseTipsWin';
export { ItemUseModelTipsWin } from './ui/use/ItemUseModelTipsWin';
export { ItemUseTipsWin } from './ui/use/ItemUseTipsWin';
export { UseUpOnejiPanle } from './ui/use/UseUpOnejiPanle';

declare module '../ui/framework/windows' {
  interface WindowClasses extends Readonly<typeof import('./windows')> {}
}
