import { TextPopup } from './TextPopup';
import { UserWarn } from './UserWarn';
import type { WarnText } from './warnOptions';

/** A text to read, such as the rules of a window. */
export class TipView extends TextPopup {
  override readonly resumes = true;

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
}
