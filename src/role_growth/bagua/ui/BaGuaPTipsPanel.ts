import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { shade, whole } from '../../../ui/framework/skinParts';

const BaGuaPTipsSkin = skin(
  'BaGuaPTipsSkin',
  {},
  // A nearly invisible layer that takes taps outside of the text.
  shade(0.01, true),
  group(
    { horizontalCenter: 0, verticalCenter: 0 },
    image({ source: 'ui_dialog_bg', ...whole }),
    label('labText', { look: 'body', left: 32, right: 32, top: 26, bottom: 26, maxWidth: 460, lineSpacing: 8 }),
  ),
);

/** Explains something in a few words; any tap closes it. */
export class BaGuaPTipsPanel extends skinned(BaseEuiView, BaGuaPTipsSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(text = ''): void {
    this.closeOnTap();
    this.labText.textFlow = TextFlowMaker.generateTextFlow(text);
  }
}
