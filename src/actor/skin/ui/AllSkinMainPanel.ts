import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skin, skinned } from '../../../engine/ui/skin';
import { NewZhenFaSkinPanel } from '../../../role_growth/ui/NewZhenFaSkinPanel';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { CreateTabViewData, type TabViewData } from '../../../ui/framework/TabViewData';
import { GodWeaponSkinPanel, GuardSkinPanel, HaloSkinPanel, RideSkinPanel } from './skinPanels';

const AllSkinMainPanelSkin = skin('AllSkinMainPanelSkin', {}, commonWindowBg('commonWindowBg'));

/** The skins of everything that the player shows on and around himself. */
export class AllSkinMainPanel extends skinned(BaseEuiView, AllSkinMainPanelSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  static override OPENID = DeblockingType.TYPE_9;

  static GET_TAB_DATAS(): TabViewData[] {
    return [RideSkinPanel, HaloSkinPanel, GuardSkinPanel, GodWeaponSkinPanel, NewZhenFaSkinPanel].map((page) =>
      CreateTabViewData(page),
    );
  }

  override OnOpen(): void {
    this.commonWindowBg.SetTabView(AllSkinMainPanel.GET_TAB_DATAS());
    this.commonWindowBg.OnAdded(this);
  }
}
