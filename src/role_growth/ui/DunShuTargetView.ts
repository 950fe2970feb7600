/*
 * Shows the name of the holy sword that is the current target and a bar of its tasks, and opens
 * the sword window on a tap. Opening the view draws it once and then again on each update message,
 * reading the model afresh every time.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { ProgressBar } from '../../engine/ui/ProgressBar';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { BaseView } from '../../ui/framework/BaseView';
import { whole } from '../../ui/framework/skinParts';

const DunShuTargetSkin = skin(
  'DunShuTargetSkin',
  { width: 210, height: 76 },
  group(
    'rewardGroup',
    { ...whole, touchEnabled: true, touchThrough: false, touchChildren: false },
    image({ source: 'ui_zjm_bossdi', ...whole }),
    label('lbName', { look: 'heading', size: 22, left: 14, top: 10, wordWrap: false }),
    part(ProgressBar)('bar', { left: 12, right: 12, bottom: 10, height: 22 }),
  ),
);

/** How many tasks are done for the next holy sword. */
export class DunShuTargetView extends skinned(BaseView, DunShuTargetSkin) {
  override OnOpen(): void {
    this.AddClick(this.rewardGroup, () => GG.ViewManager.open('DunshuWin'));
    this.observe(MessageDef.DUNSHU_UPDATE, this._show);
    // The first drawing does not wait for a message.
    this._show();
  }

  private _show(): void {
    const sword = GG.DunshuModel.GetInfo(GG.DunshuModel.GetCurTargetDunShuId());
    // Without a target the whole group disappears, and its tap area with it; a later update can
    // bring it back.
    this.rewardGroup.visible = sword !== undefined;
    if (!sword) return;
    this.lbName.text = GG.Config.dunshuListConfig[sword.id]?.name;
    // A sword without tasks gets a maximum of 1, so the bar never has a range of zero.
    this.bar.maximum = sword.taskMap.size || 1;
    this.bar.value = sword.GetTargetNum();
  }
}

export const dunShuTargetView = part(DunShuTargetView);
