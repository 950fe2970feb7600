/*
 * Shows a help text in a popup whose scroller grows to at most 700 high.
 */
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { group } from '../../../engine/ui/Group';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';

const ADTipsSkin = popupSkin(
  'ADTipsSkin',
  { title: '活动说明' },
  scroller({ maxHeight: 700 }, group(label('lbText', { width: 540, lineSpacing: 8 }))),
);

/** The rules of an event. */
export class ADTipPanel extends skinned(PopupView, ADTipsSkin) {
  /**
   * Opened without a text, the popup shows an empty one.
   */
  override OnOpen(text = ''): void {
    super.OnOpen();
    // Assigned as a text flow, so markup that TextFlowMaker understands becomes styling.
    this.lbText.textFlow = TextFlowMaker.generateTextFlow(text);
  }
}
