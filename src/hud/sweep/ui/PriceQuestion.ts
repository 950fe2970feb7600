import { Checker } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { PopupView } from '../../../ui/framework/PopupView';

export type Answer = (isSure: boolean) => void;

/** Asks whether to pay ingots. Whoever has too few is offered more, whatever he answers. */
export abstract class PriceQuestion extends PopupView {
  private _callback: Answer | undefined;
  private _price = 0;

  override OnClose(): void {
    this._callback = undefined;
  }

  protected ask(callback: Answer | undefined, price: number): void {
    this._callback = callback;
    this._price = price;
  }

  protected answer(isSure: boolean): void {
    const callback = this._callback;
    this._callback = undefined;
    this.CloseSelf();
    if (GG.actorModel.yb < this._price) Checker.YunbaoTip();
    else callback?.(isSure);
  }
}
