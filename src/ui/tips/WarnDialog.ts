import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import { isTapHeld, presentTap } from '../../engine/input/touch';
import type { Label } from '../../engine/ui/Label';
import { PopupView } from '../framework/PopupView';
import type { UnansweredOptions, WarnCallback, WarnText } from './warnOptions';

/** Base of dialogs that ask something. A callback may fill the dialog anew; then it stays open. */
export class WarnDialog extends PopupView {
  declare readonly warnLabel: Label;
  private _confirm: WarnCallback | undefined;
  private _cancel: WarnCallback | undefined;
  private _unanswered: UnansweredOptions = {};
  private _fills = 0;

  /** Without a tap it was not the player who closed it: after a break, all windows close. */
  override OnClose(): void {
    const { onDismiss } = this._unanswered;
    this.setCallbacks(undefined, undefined);
    if (presentTap()) onDismiss?.();
  }

  protected setCallbacks(
    confirm: WarnCallback | undefined,
    cancel: WarnCallback | undefined,
    unanswered: UnansweredOptions = {},
  ): void {
    const { onUnanswered } = this._unanswered;
    this._fills++;
    this._confirm = confirm;
    this._cancel = cancel;
    this._unanswered = unanswered;
    onUnanswered?.();
    if (unanswered.holds) this.follow(this._closeInTime);
  }

  protected showText(text: WarnText): void {
    this.warnLabel.textFlow = typeof text === 'string' ? TextFlowMaker.generateTextFlow(text) : text;
  }

  protected confirm(): void {
    this._leave(this._confirm);
  }

  protected cancel(): void {
    this._leave(this._cancel);
  }

  private _closeInTime(): void {
    if (this._unanswered.holds?.() === false) this.CloseSelf();
  }

  private _leave(callback: WarnCallback | undefined): void {
    const fills = this._fills;
    const unanswered = this._unanswered;
    this._unanswered = {};
    callback?.func?.call(callback.thisObj);
    if (!this.m_IsOpen || fills !== this._fills) return;
    if (isTapHeld()) this._unanswered = unanswered;
    this.CloseSelf();
  }
}
