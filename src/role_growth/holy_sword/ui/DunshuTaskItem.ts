/*
 * One line in the list of a sword's tasks, with its text, its count, its reward and a button. The
 * line is given nothing but two ids: the text, the target and the reward come from the config
 * table, the progress and the phase from the model. Both are looked up at each use, so a tap acts
 * on the phase of that moment, even if the line was drawn before it changed.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { TaskPhase } from '../swordRules';

const DunshuTaskItemSkin = skin(
  'DunshuTaskItemSkin',
  { width: 672, height: 100 },
  image({ source: pictures.row, ...whole }),
  label('lbTask', { x: 24, y: 18, maxWidth: 350, wordWrap: false }),
  label('lbCount', { x: 24, y: 54, wordWrap: false }),
  itemBaseNotName('reward', { right: 190, verticalCenter: 0, scaleX: 0.84, scaleY: 0.84 }),
  dottedButton('btnGo', { minWidth: 0, width: 140, height: 60, right: 20, verticalCenter: 0 }),
  image('imgTaken', { source: 'ui_tyzy_yilingqu', right: 30, verticalCenter: 0 }),
);

/**
 * SwordUnlockView builds these pairs. The `id` is the key of the task both in dunshuTaskConfig and
 * in the taskMap of the sword.
 */
interface SwordTask {
  sword: number;
  id: number;
}

/** Something that the player does for a holy sword. The button leads there, and gives the reward after that. */
export class DunshuTaskItem extends skinned(ItemRenderer<SwordTask>, DunshuTaskItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnGo, this._go);
  }

  protected override dataChanged(): void {
    const { des, condition, reward } = this._row ?? {};
    const { progress = 0 } = GG.DunshuModel.GetInfo(this.data.sword)?.taskMap.get(this.data.id) ?? {};
    const target = condition?.value ?? 0;
    const phase = this._phase;
    this.lbTask.text = des;
    this.lbCount.text = `(${CommonUtils.overLength(progress)}/${CommonUtils.overLength(target)})`;
    // The colour follows the numbers, so 3 of 5 is orange and 5 of 5 is green, while the button
    // follows the phase.
    this.lbCount.textColor = progress >= target ? Color.Green : Color.OrangeColor;
    // Only the first reward of the row is shown.
    this.reward.data = reward?.[0];
    this.btnGo.visible = phase !== TaskPhase.Claimed;
    this.imgTaken.visible = phase === TaskPhase.Claimed;
    this.btnGo.label = phase === TaskPhase.Doing ? '前往' : '领取';
    this.btnGo.redPoint.visible = phase === TaskPhase.Claimable;
  }

  private get _row() {
    return GG.Config.dunshuTaskConfig[this.data.id];
  }

  private get _phase(): TaskPhase | undefined {
    return GG.DunshuModel.GetInfo(this.data.sword)?.phaseOfTask(this.data.id);
  }

  private _go(): void {
    const { sword, id } = this.data;
    // Every phase but Doing asks for the reward; a claimed task does not get here by a tap, since
    // its button is hidden. A task in progress without a gainWay leaves the tap without effect.
    if (this._phase !== TaskPhase.Doing) GG.DunshuModel.SendFinishTask(sword, id);
    else if (this._row?.gainWay) GG.ViewManager.Guide(this._row.gainWay);
  }
}
