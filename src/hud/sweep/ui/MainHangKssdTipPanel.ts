/*
 * Shows the configured pay notice with a heading from the opener, and closes on either button. Yes
 * also tells the player that the activity has ended; nothing is bought or sent here.
 */
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { yesNoButtons } from '../../../ui/widgets/small/yesNoButtons';

const MainHangKssdTipSkin = popupSkin(
  'MainHangKssdTipSkin',
  { title: '提示', width: 560, gap: 28 },
  label('lbl1', { width: 480, textAlign: 'center' }),
  label('lbl3', { look: 'heading' }),
  yesNoButtons,
);

/** Tells of the card for life. Its days are over, so nothing opens this notice. */
export class MainHangKssdTipPanel extends skinned(PopupView, MainHangKssdTipSkin) {
  override OnOpen(text = ''): void {
    super.OnOpen();
    // The notice is parsed as rich text, while the heading below is set as plain text.
    this.lbl1.textFlow = TextFlowMaker.generateTextFlow(GG.Config.ChaptersCommonConfig?.paynotice);
    this.lbl3.text = text;
    this.AddClick(this.btnN, this.CloseSelf);
    this.AddClick(this.btnY, () => {
      GG.UserTips.InfoTip('活动已结束');
      this.CloseSelf();
    });
  }
}
