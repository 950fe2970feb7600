import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { PopupView, popupSkin } from '../framework/PopupView';
import { whole } from '../framework/skinParts';
import { UserWarn } from './UserWarn';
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

/** A text to read, such as the rules of a window. */
export class TipView extends skinned(PopupView, TipSkin) {
  static show(
    text: WarnText,
    _1?: unknown,
    _2?: unknown,
    _3?: unknown,
    _4?: unknown,
    _5?: unknown,
    options?: { title?: string },
  ): void {
    UserWarn.ins().setWarnLabel1(text, undefined, undefined, undefined, options);
  }

  /** Windows' frames open it with the text at once. */
  override OnResume(text?: WarnText, title?: string): void {
    super.OnResume();
    if (text) this.fill(text, title ? { title } : undefined);
  }

  fill(text: WarnText, options?: { title?: string }): void {
    this.warnLabel.textFlow = typeof text === 'string' ? TextFlowMaker.generateTextFlow(text) : text;
    this.commonDialog.title = options?.title || '提示';
  }
}
