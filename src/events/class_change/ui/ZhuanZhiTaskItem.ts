/*
 * Draws one training task with its progress, reward and button. The item's data carries only the
 * configured row and the profession; the task's progress and status are read from the model
 * through the getters at each draw and again at a tap. The status decides what the button does: it
 * leads to the place of the task while that is in progress, and otherwise requests the reward.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import type { TrainingTaskRow } from '../tables';
import { ZhuanZhiTaskStatu } from '../ZhuanZhiTaskStatu';

const [reached, missed] = [0x58bc58, 0xff2c2c];

const ZhuanZhiTaskItemSkin = skin(
  'ZhuanZhiTaskItemSkin',
  { width: 680, height: 116 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('reward', { x: 18, verticalCenter: 0 }),
  label('lbTask', { x: 126, y: 22, maxWidth: 350, wordWrap: false }),
  label('lbCount', { x: 126, y: 62, wordWrap: false }),
  label('lbPill', { text: '直升丹生效中', look: 'note', x: 250, y: 64, wordWrap: false }),
  dottedButton('btnGo', { minWidth: 0, width: 156, height: 62, right: 18, verticalCenter: 0 }),
  image('imgTaken', { source: 'ui_tyzy_yilingqu', right: 34, verticalCenter: 0 }),
);

interface TrainingTask {
  row: TrainingTaskRow;
  profession: number;
}

/** A task of a training. The button leads there, and gives the reward after that. */
export class ZhuanZhiTaskItem extends skinned(ItemRenderer<TrainingTask>, ZhuanZhiTaskItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnGo, this._go);
  }

  protected override dataChanged(): void {
    const { row } = this.data;
    const { value } = row.condition;
    // A task the model does not know gets progress 0 and no status, so the count, the reward, the
    // button and the taken mark all stay hidden.
    const { progress = 0, status } = this._task ?? {};
    const [isFinished, isTaken] = [status === ZhuanZhiTaskStatu.FINISH, status === ZhuanZhiTaskStatu.GETREWARD];
    const isKnown = this._task !== undefined;
    this.lbTask.text = row.missiondesc.replace('%s', String(value));
    this.lbCount.visible = this.reward.visible = isKnown;
    this.lbCount.text = `(${CommonUtils.overLength(progress)}/${CommonUtils.overLength(value)})`;
    // The raw numbers are compared, not the texts that overLength makes of them.
    this.lbCount.textColor = progress >= value ? reached : missed;
    this.reward.data = row.reward[0];
    // The assertion holds because a known task was itself read through _info.
    this.lbPill.visible = isKnown && this._info!.isUsingDrag;
    this.imgTaken.visible = isTaken;
    // A task in progress without a jumpid has nowhere to lead, so it gets no button.
    this.btnGo.visible = isFinished || (status === ZhuanZhiTaskStatu.DOING && Boolean(row.jumpid));
    this.btnGo.redPoint.visible = isFinished;
    // The status and not the count says whether a task is finished. With status FINISH and a
    // progress of 4 out of 10 the label is 直接领取; with 10 out of 10 it is 领取.
    this.btnGo.label = !isFinished ? '前 往' : progress < value ? '直接领取' : '领取';
  }

  private get _info() {
    return GG.ZhuanZhiModel.GetZhuanZhiInfo(this.data.profession);
  }

  private get _task() {
    const { day, missionid } = this.data.row;
    return this._info?.GetTaskInfo(day, missionid);
  }

  private _go(): void {
    const { activeid, day, missionid, jumpid = 0 } = this.data.row;
    // The status is read afresh here, so a task that was finished after the last draw requests its
    // reward instead of leading away.
    if (this._task?.status === ZhuanZhiTaskStatu.DOING) GG.ViewManager.Guide(jumpid);
    else GG.ZhuanZhiModel.SendGetTaskReward(activeid, day, missionid);
  }
}
