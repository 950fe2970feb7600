import { CreateDefaultRoleView } from '../actor/ui/CreateDefaultRoleView';
import type { PanelClass } from '../ui/framework/BaseView';
import { registerWindowClass } from '../ui/framework/windowClasses';
import { BoostPowerView } from '../ui/tips/BoostPowerView';
import { FuncOpenTipsView } from '../ui/tips/FuncOpenTipsView';
import { GetRewardTips } from '../ui/tips/GetRewardTips';
import { RewardBoxTippanel } from '../ui/tips/RewardBoxTippanel';
import { TipsBestEquip } from '../ui/tips/TipsBestEquip';
import { TipsView } from '../ui/tips/TipsView';

/** Every window that is built. They are opened by these names, so nobody else needs to import them. */
const windows: Record<string, PanelClass> = {
  CreateDefaultRoleView,
  TipsView,
  TipsBestEquip,
  BoostPowerView,
  FuncOpenTipsView,
  GetRewardTips,
  RewardBoxTippanel,
};

export function registerWindows(): void {
  for (const [name, cls] of Object.entries(windows)) registerWindowClass(name, cls);
}
