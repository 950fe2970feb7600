/*
 * Shows a short text in a box at the centre of the screen and closes at a tap. The text is passed
 * in on opening and may contain markup.
 */
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';

/**
 * The box has no size of its own: it follows the text, with 32 at the sides and 26 above and
 * below. Text at its full width of 460 makes it 524 wide.
 */
const BaGuaPTipsSkin = skin(
  'BaGuaPTipsSkin',
  {},
  // Takes the taps beside the text.
  image({
    source: 'ui_tyzy_hd',
    alpha: 0.01,
    left: -1000,
    right: -1000,
    top: -1000,
    bottom: -1000,
    touchEnabled: true,
  }),
  group(
    { horizontalCenter: 0, verticalCenter: 0 },
    image({ source: 'ui_dialog_bg', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labText', { look: 'body', left: 32, right: 32, top: 26, bottom: 26, maxWidth: 460, lineSpacing: 8 }),
  ),
);

/** Explains something in a few words; any tap closes it. */
export class BaGuaPTipsPanel extends skinned(BaseEuiView, BaGuaPTipsSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  override OnOpen(text = ''): void {
    // The listener is on the whole view, so taps on the box and on the wide image behind it both
    // close it.
    this.AddClick(this, this.CloseSelf);
    this.labText.textFlow = TextFlowMaker.generateTextFlow(text);
  }
}
