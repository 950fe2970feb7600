import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import { group } from '../../../../engine/ui/Group';
import { skin, skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { commonDialog } from '../../../../ui/framework/CommonDialog';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { whole } from '../../../../ui/framework/skinParts';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { PropTabBarItem } from '../../../../ui/framework/tabItems';
import { WildChPanel } from './WildChPanel';
import { WildRePanel } from './WildRePanel';

const UtilPagePicker = skin(
  'UtilPagePicker',
  {},
  group(
    { width: 680, height: 940, horizontalCenter: 0, verticalCenter: -30 },
    commonDialog('commonDialog', { title: '秘境寻宝', ...whole }),
  ),
);

/** The hunt for treasures. It may be told which of its pages to show. */
export class WildFbPanel extends skinned(BaseEuiView, UtilPagePicker) {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  static override ICON = 'ui_fuben_mjxb';
  static override TAG = TagType.Wild;
  static override OPENID = DeblockingType.TYPE_1000;
  static GET_TAB_DATAS = () => tabsOf(WildChPanel, WildRePanel);

  protected override initUI(): void {
    this.commonDialog.setTabItemSkin(PropTabBarItem);
    this.commonDialog.SetTabView(WildFbPanel.GET_TAB_DATAS());
    this.commonDialog.showReturnBtn(false);
  }

  override OnOpen(page = 0): void {
    GG.WildModel._GetInfo();
    GG.WildModel._changeTar();
    this.commonDialog.OnAdded(this, page);
  }
}
