import { group } from '../../../engine/ui/Group';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { commonDialog } from '../../../ui/framework/CommonDialog';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { PropTabBarItem } from '../../../ui/framework/tabItems';

const ArenaNewRankSkin = skin(
  'ArenaNewRankSkin',
  {},
  group(
    { width: 644, height: 880, horizontalCenter: 0, verticalCenter: -30 },
    commonDialog('commonDialog', { title: '排行奖励', ...whole }),
  ),
);

/**
 * A popup for the pages of a ranking, such as `ArenaNewDayRewardPanel`. Its heirs name them in `GET_TAB_DATAS`; it may
 * be told which of them to show.
 */
export class RankRewardWindow extends skinned(BaseEuiView, ArenaNewRankSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  protected override initUI(): void {
    this.commonDialog.setTabItemSkin(PropTabBarItem);
    this.commonDialog.SetTabView(this.panelClass.GET_TAB_DATAS?.() ?? []);
    this.commonDialog.showReturnBtn(false);
  }

  override OnOpen(page = 0): void {
    this.commonDialog.OnAdded(this, page);
  }
}
