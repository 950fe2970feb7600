import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';

const VipSpecTipSkin = popupSkin(
  'VipSpecTipSkin',
  { title: '特权简介', width: 560 },
  label('lbText', { width: 470, lineSpacing: 10 }),
  label({ text: '点击任意处关闭', look: 'note' }),
);

/** What a privilege is good for. */
export class VipSpecTipPanel extends skinned(PopupView, VipSpecTipSkin) {
  override OnOpen(text = ''): void {
    super.OnOpen();
    this.closeOnTap();
    this.commonDialog.showCloseBtn(false);
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(text);
  }
}
