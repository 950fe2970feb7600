/*
 * Draws one task of the day with its progress and a button whose meaning follows the state of the
 * task. A finished task is claimed through the model of its event; an unfinished one leads to
 * where it is done. Once the reward is taken, a picture stands in place of the button.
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
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { ShownTask } from '../eventSteps';
import { ADFinishType } from '../rewardKinds';
import type { TaskEvent } from '../taskEvents';

/** The go-to id of tasks on the field, for which the window only has to close. */
const onField = -1;

const AdventureLogItemSkin = skin(
  'AdventureLogItemSkin',
  { width: 616, height: 114 },
  image({ source: pictures.row, ...whole }),
  itemBaseNotName('item', { x: 14, verticalCenter: 0 }),
  label('lbTitle', { look: 'heading', size: 22, x: 118, y: 26, wordWrap: false }),
  label('lbProgress', { look: 'number', x: 118, y: 62, wordWrap: false }),
  dottedButton('btnGo', { right: 18, verticalCenter: 0, width: 146 }),
  image('imgDone', { source: 'tyzy_syicon_ylq', right: 32, verticalCenter: 0, width: 116, height: 60 }),
);

/**
 * Carries the event along, since the row needs its model to claim and its window name to close.
 */
export interface ListedTask extends ShownTask {
  event: TaskEvent;
}

/** A task of the day. */
export class EventTaskItem extends skinned(ItemRenderer<ListedTask>, AdventureLogItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnGo, this._act);
  }

  protected override dataChanged(): void {
    const { task, row } = this.data;
    // Shortened once and used in both the title and the progress, so the two show the same target.
    const target = `${CommonUtils.overLengthTwo(row.condition.value)}`;
    const isWaiting = task.status === ADFinishType.Finish;
    // The replacement is a function because a plain string would have `$` sequences interpreted.
    // Only the first %s is replaced.
    this.lbTitle.text = row.missiondesc.replace('%s', () => target);
    // The server may leave the progress out; it then counts as 0.
    this.lbProgress.text = `(${task.progress ?? 0}/${target})`;
    this.item.data = row.reward?.[0];
    this.imgDone.visible = task.status === ADFinishType.HasGet;
    this.btnGo.visible = !this.imgDone.visible;
    this.btnGo.label = isWaiting ? '领 取' : '前 往';
    UIHelper.ShowRedPoint(this.btnGo, isWaiting);
  }

  private _act(): void {
    const { event, task, row, day } = this.data;
    // State comes before destination: a finished task is claimed even if it has a jumpid.
    if (task.status === ADFinishType.Finish) event.model().SendTaskReward(day, task.id ?? 0);
    else if (row.jumpid === onField) GG.ViewManager.close(event.windows.main);
    else if (row.jumpid) GG.ViewManager.Guide(row.jumpid);
  }
}
