/*
 * Draws one part of the gift and handles its button. The row carries just the activity's id, so
 * the purchase status, the progress and the taken flag are looked up in the activity model when
 * the row is described. Without matching data it counts as not bought, with progress 0.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { skinned } from '../../../../engine/ui/skin';
import { ActivityRow, type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { Color } from '../../../../ui/widgets/Color';
import { raceRowSkin } from '../../../open_server/ui/raceSkin';
import { ActivityType3Data, type TaskGiftRow } from '../ActivityType3Data';

const OneYuanSuperGiftItemSkin = raceRowSkin('OneYuanSuperGiftItemSkin');

/**
 * Colour of the progress text while the goal is not reached.
 */
const missing = 0xff632d;

/** A part of the gift: it comes with the purchase, or with a task after it. */
export class OneYuanSuperGiftItem extends skinned(ActivityRow<TaskGiftRow>, OneYuanSuperGiftItemSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The button lies beneath it.
    this.imgState.touchEnabled = false;
  }

  protected override describe(row: TaskGiftRow): RowLook {
    const activity = GG.NewActivityModel.GetActivityDataById(row.id);
    const data = activity instanceof ActivityType3Data ? activity : undefined;
    // Row numbers start at 1 and the list at 0.
    const isTaken = data?.gainList[row.index - 1] ?? false;
    const done = data?.GetTaskValue(row.index) ?? 0;
    const isDone = done >= (row.condition?.value ?? 0);
    const isBought = Boolean(data?.buyStatus);
    return {
      state: isTaken ? RowState.Claimed : isBought && isDone ? RowState.Claimable : RowState.Open,
      text: row.text + (row.recharge ? '' : progressText(done, row.condition?.value ?? 0)),
      rewards: row.reward,
      action: '领取',
      // These checks use the values from when the row was described, not from the moment of the
      // tap. A missing purchase is reported before an unfinished task.
      act: () => {
        if (!isBought) GG.UserTips.InfoTip('请先购买礼包');
        else if (!isDone) GG.UserTips.InfoTip('任务未完成');
        else GG.NewActivityModel.SendReward(row.id, row.index);
      },
    };
  }
}

function progressText(done: number, goal: number): string {
  // Only the text goes through `overLength`; the colour below is chosen from the plain numbers.
  // With 3 of 5 done it is `missing`, and with 5 of 5 it is green.
  const text = `(${CommonUtils.overLength(done)}/${CommonUtils.overLength(goal)})`;
  return StringUtils.addColor(text, done >= goal ? Color.BlackFrameGreen : missing);
}
