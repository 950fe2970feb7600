/*
 * Lets the player sweep a lane from the chosen stronghold on, with two conditions for stopping.
 * The boxes write straight to RedCliffModel, and _sweep reads them from there to choose between
 * the two requests.
 */
import { GG } from '../../../../core/registry/GG';
import { checkBox } from '../../../../engine/ui/CheckBox';
import { column } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { yesNoButtons } from '../../../../ui/widgets/small/yesNoButtons';
import type { Stronghold } from '../../RedCliffModel';

const RedCliffSweepSkin = popupSkin(
  'RedCliffSweepSkin',
  { title: '扫荡', width: 560 },
  label({ text: '从此据点开始，沿路连续扫荡', look: 'note' }),
  column(
    { gap: 10 },
    checkBox('hight', { label: '遇到战力高于自己的对手时停止' }),
    checkBox('fail', { label: '战败后停止' }),
  ),
  yesNoButtons,
);

/** Sweeps from a stronghold on, and when that is to stop. */
export class RedCliffSweepPanel extends skinned(PopupView, RedCliffSweepSkin) {
  /**
   * Kept from OnOpen, because _sweep runs later, at the click.
   */
  private _from: Stronghold = {};

  override OnOpen(from: Stronghold = {}): void {
    super.OnOpen();
    this._from = from;
    const model = GG.RedCliffModel;
    // The choices live in the model, so they outlast this panel and are set again at the next
    // opening.
    this.hight.selected = model.hightAuto;
    this.fail.selected = model.failAuto;
    this.AddChange(this.hight, () => {
      model.hightAuto = this.hight.selected;
    });
    this.AddChange(this.fail, () => {
      model.failAuto = this.fail.selected;
    });
    this.AddClick(this.btnY, this._sweep);
    this.AddClick(this.btnN, this.CloseSelf);
  }

  private _sweep(): void {
    const { x = 0, y = 0, power = 0 } = this._from;
    const model = GG.RedCliffModel;
    if (power > GG.actorModel.power && model.hightAuto) GG.UserTips.showTips('当前玩家比自己战力高！');
    // One ticked box is enough for SendAutoSweep; with neither, SendSweep goes out. Both carry
    // only the coordinates, not the choices.
    if (model.hightAuto || model.failAuto) model.SendAutoSweep(x, y);
    else model.SendSweep(x, y);
    this.CloseSelf();
  }
}
