import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { image, label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseEuiView } from '../../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../../ui/framework/LayerManager';
import { shade, whole } from '../../../../ui/framework/skinParts';
import { type BriberyItem, openPacket, type PacketEnds } from './BriberyItem';

const briberySkin = skin(
  'briberySkin',
  {},
  shade(0.65, true),
  group(
    { width: 440, height: 560, horizontalCenter: 0, verticalCenter: 0 },
    image({ source: 'ui_hongbao_da', ...whole }),
    label('lab', { width: 340, horizontalCenter: 0, y: 350, look: 'body', textAlign: 'center', lineSpacing: 8 }),
    button('okBtn', { label: '抢红包', horizontalCenter: 0, bottom: 56, width: 220, height: 66 }),
    button('closeImg', { skinName: 'CloseButtonSkin', right: -14, top: -14 }),
  ),
);

/** Asks for one packet. Nothing opens it: players tap the packets themselves. */
export class BriberyPanel extends skinned(BaseEuiView, briberySkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(ends: PacketEnds = new Map(), id = 0, packet?: BriberyItem): void {
    const who = StringUtils.addColor('【】', 0xffd83a);
    this.lab.textFlow = TextFlowMaker.generateTextFlow(`${who}给全服发了一波红包,快来拼手气!`);
    this.AddClick(this.closeImg, this.CloseSelf);
    this.AddClick(this.okBtn, () => {
      openPacket(id, ends);
      packet?.leave();
    });
  }
}
