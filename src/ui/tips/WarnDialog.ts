import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import type { Label } from '../../engine/ui/Label';
import { PopupView } from '../framework/PopupView';
import type { WarnCallback, WarnText } from './warnOptions';

/** Base of dialogs that ask something. A callback may fill the dialog anew; then it stays open. */
export class WarnDialog extends PopupView {
  declare readonly warnLabel: Label;
  private _confirm: WarnCallback | undefined;
  private _cancel: WarnCallback | undefined;
  private _onDismiss: (() => void) | undefined;
  private _fills = 0;

  override OnClose(): void {
    this.setCallbacks(undefined, undefined);
  }

  protected setCallbacks(
    confirm: WarnCallback | undefined,
    cancel: WarnCallback | undefined,
    onDismiss?: () => void,
  ): void {
    const tellUnanswered = this._onDismiss;
    this._fills++;
    this._confirm = confirm;
    this._cancel = cancel;
    this._onDismiss = onDismiss;
    tellUnanswered?.();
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

  private _leave(callback: WarnCallback | undefined): void {
    const fills = this._fills;
    this._onDismiss = undefined;
    callback?.func?.call(callback.thisObj);
    if (this.m_IsOpen && fills === this._fills) this.CloseSelf();
  }
}
