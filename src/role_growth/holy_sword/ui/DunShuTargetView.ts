/*
 * A small plate for the sword that the model names as the current target, with its picture, its
 * name and a bar for its tasks. _show asks the model for everything it draws, and a tap on the
 * plate opens the DunshuWin window at the same sword.
 */
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';
import { loopingEffect } from '../../../ui/widgets/small/LoopingEffect';

const swordSize = 0.24;
const DunShuTargetSkin = skin(
  'DunShuTargetSkin',
  { width: 210, height: 76 },
  group(
    'rewardGroup',
    { ...whole, touchEnabled: true, touchThrough: false, touchChildren: false },
    image({ source: 'ui_zjm_bossdi', ...whole }),
    loopingEffect('sword', { x: 18, y: 28, scaleX: swordSize, scaleY: swordSize }),
    label('lbName', { look: 'heading', size: 22, left: 58, top: 10, wordWrap: false }),
    part(ProgressBar)('bar', { left: 56, right: 12, bottom: 10, height: 22 }),
  ),
);

/** How many tasks are done for the next holy sword. */
export class DunShuTargetView extends skinned(BaseView, DunShuTargetSkin) {
  override OnOpen(): void {
    this.AddClick(this.rewardGroup, () => {
      // The target is looked up at the tap and not when the view opens, so the window begins with
      // the sword that is current by then. The 0 is the tab.
      GG.ViewManager.open('DunshuWin', 0, GG.DunshuModel.GetCurTargetDunShuId());
    });
    this.follow(this._show);
  }

  private _show(): void {
    const sword = GG.DunshuModel.GetInfo(GG.DunshuModel.GetCurTargetDunShuId());
    this.rewardGroup.visible = sword !== undefined;
    if (!sword) return;
    const { name, pic } = sword.GetConfig() ?? {};
    this.sword.show(pic);
    this.lbName.text = name;
    // A sword without tasks has a map of size 0; the maximum is then 1, so that the bar never gets
    // an empty range.
    this.bar.maximum = sword.taskMap.size || 1;
    this.bar.value = sword.GetTargetNum();
  }
}

export const dunShuTargetView = part(DunShuTargetView);
