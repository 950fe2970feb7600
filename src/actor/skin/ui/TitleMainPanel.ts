import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { CreateTabViewData, type TabViewData } from '../../../ui/framework/TabViewData';
import { RoleTitlePanel } from './RoleTitlePanel';

/** The player's titles. */
export class TitleMainPanel extends skinned(BaseEuiView, FubenSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  static override OPENID = DeblockingType.TYPE_1065;

  static GET_TAB_DATAS(): TabViewData[] {
    return [CreateTabViewData(RoleTitlePanel)];
  }

  override OnOpen(tab = 0, param?: unknown): void {
    this.commonWindowBg.SetTabView(TitleMainPanel.GET_TAB_DATAS());
    this.commonWindowBg.OnAdded(this, tab, param);
    this.registerTag(TagType.RoleTitle, this.commonWindowBg.GetTalRedTarget(0)!);
  }
}
