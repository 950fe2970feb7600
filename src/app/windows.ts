import { CreateDefaultRoleView } from '../actor/ui/CreateDefaultRoleView';
import { FateMainPanel } from '../hud/ui/FateMainPanel';
import { FuncOpenPreview } from '../hud/ui/FuncOpenPreview';
import { ComActAndAttrUp } from '../role_growth/ui/ComActAndAttrUp';
import type { PanelClass } from '../ui/framework/BaseView';
import { registerWindowClass } from '../ui/framework/windowClasses';
import type { WindowStatics } from '../ui/navigation/features';
import { BoostPowerView } from '../ui/tips/BoostPowerView';
import { CommonWarnPanel } from '../ui/tips/CommonWarnPanel';
import { FuncOpenTipsView } from '../ui/tips/FuncOpenTipsView';
import { GetRewardTips } from '../ui/tips/GetRewardTips';
import { RewardBoxTippanel } from '../ui/tips/RewardBoxTippanel';
import { ShopGoodsWarn } from '../ui/tips/ShopGoodsWarn';
import { TipsBestEquip } from '../ui/tips/TipsBestEquip';
import { TipsView } from '../ui/tips/TipsView';
import { TipView } from '../ui/tips/TipView';
import { WarnWin } from '../ui/tips/WarnWin';

/** Every window that is built. They are opened by these names, so nobody else needs to import them. */
const windows: Record<string, PanelClass> = {
  FateMainPanel,
  FuncOpenPreview,
  CreateDefaultRoleView,
  TipsView,
  TipsBestEquip,
  BoostPowerView,
  FuncOpenTipsView,
  GetRewardTips,
  RewardBoxTippanel,
  ComActAndAttrUp,
  ShopGoodsWarn,
  TipView,
  CommonWarnPanel,
  WarnWin,
} satisfies Partial<WindowStatics> & Record<string, PanelClass>;

export function registerWindows(): void {
  for (const [name, cls] of Object.entries(windows)) registerWindowClass(name, cls);
}
