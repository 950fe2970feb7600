/*
 * Draws a task of the pass with its progress, reward and button, and acts on the button. The
 * renderer's data holds the player's state, while the texts, the reward and the destination come
 * from the config row with the same task id. Status decides between leading to the task, claiming
 * and showing it as taken; for season tasks claiming also depends on the pass being bought.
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
import { PassTaskStatus, PassTaskType } from '../PassTaskType';
import type { PassTask } from '../ZhanLingModel';
import { pageWidth } from './PassHeader';

const ZLTaskItemSkin = skin(
  'ZLTaskItemSkin',
  { width: pageWidth, height: 112 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('reward', { x: 14, verticalCenter: 0 }),
  label('lbName', { x: 120, verticalCenter: 0, width: 296, lineSpacing: 6 }),
  dottedButton('btnGo', { minWidth: 0, width: 146, right: 16, verticalCenter: 0 }),
  image('imgTaken', { source: 'ui_tyzy_yilingqu', right: 30, verticalCenter: 0, touchEnabled: false }),
);

/** A task of the pass. The button leads there, and gives the reward after that. */
export class ZLTaskItem extends skinned(ItemRenderer<PassTask>, ZLTaskItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnGo, this._go);
  }

  protected override dataChanged(): void {
    const { status, value, type } = this.data;
    // The empty object stands in while the config has no such row; the reward and the name are
    // then undefined.
    const { dec = '', condition, reward, faceid } = this._row ?? {};
    const { overLengthTwo } = CommonUtils;
    const [isDoing, isTaken] = [status === PassTaskStatus.Doing, status === PassTaskStatus.Taken];
    this.lbName.text = condition && `${dec}（${overLengthTwo(value)}/${overLengthTwo(condition.value)}）`;
    this.reward.data = reward;
    this.imgTaken.visible = isTaken;
    // A task in progress has a button only if it has somewhere to lead. A finished one has it even
    // without a faceid, since it is needed for claiming.
    this.btnGo.visible = !isTaken && (!isDoing || Boolean(faceid));
    this.btnGo.label = isDoing ? '前往' : '领取';
    const isForBuyers = type === PassTaskType.Season;
    // A finished season task shows no dot to a player without the pass, because a tap would open
    // the unlock window instead of giving a reward.
    this.btnGo.redPoint.visible =
      status === PassTaskStatus.Finished && (!isForBuyers || GG.ZhanLingModel.unlockType > 0);
  }

  private get _row() {
    return GG.ZhanLingModel.OrderTaskConfig?.[this.data.taskid];
  }

  private _go(): void {
    const { status, taskid, type } = this.data;
    // Both outcomes for a finished task end here, so claiming never leads the player away or
    // closes the panel.
    if (status === PassTaskStatus.Finished) {
      if (type === PassTaskType.Season && !GG.ZhanLingModel.unlockType) GG.ViewManager.open('ZhanLingUnlockMain');
      else GG.ZhanLingModel.SendGetTaskReward(type, taskid);
      return;
    }
    GG.ViewManager.Guide(this._row?.faceid ?? 0);
    GG.ViewManager.close('ZhanLingMainPanel');
  }
}
