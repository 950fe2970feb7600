import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../framework/PopupView';
import { whole } from '../framework/skinParts';
import type { WarnText } from './warnOptions';

const TipSkin = popupSkin(
  'TipSkin',
  { title: '提示' },
  group(
    image('bgImg', { source: 'ui_input_bg', ...whole }),
    scroller(
      'scroll',
      { left: 20, right: 20, top: 18, bottom: 18, maxHeight: 800 },
      group(label('warnLabel', { width: 516, lineSpacing: 8 })),
    ),
  ),
);

/** Base of popups with a text to read. */
export class TextPopup extends skinned(PopupView, TipSkin) {
  fill(text: WarnText, options?: { title?: string }): void {
    this.warnLabel.textFlow = typeof text === 'string' ? TextFlowMaker.generateTextFlow(text) : text;
    this.commonDialog.title = options?.title || '提示';
  }
}
