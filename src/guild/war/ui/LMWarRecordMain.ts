/*
 * Opens a centred popup with two tabs, the log of all fights and that of the player's own.
 * `initUI` sets the look of the tabs and the views behind them, and `OnOpen` then tells the dialog
 * which window it belongs to. The button within each tab closes this window by name.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { group } from '../../../engine/ui/Group';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { commonDialog } from '../../../ui/framework/CommonDialog';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { whole } from '../../../ui/framework/skinParts';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { PropTabBarItem } from '../../../ui/framework/tabItems';
import { LMWarRecord, MyWarRecord } from './LMWarRecordInfoBase';

const LMWarRecordMainSkin = skin(
  'LMWarRecordMainSkin',
  {},
  group(
    { width: 664, height: 880, horizontalCenter: 0, verticalCenter: -30 },
    commonDialog('commonDialog', { title: '战场日志', ...whole }),
  ),
);

/** What has happened in the war. */
export class LMWarRecordMain extends skinned(BaseEuiView, LMWarRecordMainSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  protected override initUI(): void {
    this.commonDialog.setTabItemSkin(PropTabBarItem);
    this.commonDialog.SetTabView(tabsOf(LMWarRecord, MyWarRecord));
  }

  override OnOpen(): void {
    this.commonDialog.OnAdded(this);
    // The logs are about the war of the player's guild, so the window closes itself once this
    // notice comes.
    this.observe(MessageDef.GANG_EXIT_NOTICE, this.CloseSelf);
  }
}
