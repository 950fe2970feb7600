import { DisplayEvent } from '../../../engine/display/DisplayObject';
import { getStage } from '../../../engine/display/Stage';
import { Backdrop } from '../../../ui/framework/Backdrop';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

/** A picture that fills the battle for a moment. Whatever opens meanwhile lies beneath it. */
export class BattleSplash extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  /** What waits for the splash; it is called once, however the splash ends. */
  closeCallback: (() => void) | undefined;

  override OnOpen(..._args: unknown[]): void {
    LayerManager.UI_BATTLE.addEventListener(DisplayEvent.ADDED, this._toTop, this);
  }

  override OnClose(): void {
    LayerManager.UI_BATTLE.removeEventListener(DisplayEvent.ADDED, this._toTop, this);
    this.callBack();
  }

  /** Answers false when the callback has already run. */
  protected callBack(): boolean {
    const { closeCallback } = this;
    this.closeCallback = undefined;
    closeCallback?.();
    return closeCallback !== undefined;
  }

  protected addBackdrop(): void {
    const black = new Backdrop('ui_tyzy_hd');
    Object.assign(black, { alpha: 0.8, width: getStage().stageWidth });
    this.addChildAt(black, 0);
  }

  private _toTop(): void {
    const { parent } = this;
    if (parent && parent.children.at(-1) !== this) parent.setChildIndex(this, parent.numChildren - 1);
  }
}
