import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { type FloorReward, RewardRow, RewardState } from '../../../shared/dungeons/RewardRow';
import { Color } from '../../../ui/widgets/Color';
import { ListPopup } from '../../../ui/widgets/lists/ListPopup';
import type { WeeklyTask } from '../tables';

const unfinished = 0xff632d;

/** A task of the week. What is not done yet can be tapped, too, and says so. */
export class GcldWeeksRewardItem extends RewardRow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.width = 616;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const isTaken = this.data.state === RewardState.Taken;
    this.btnTake.visible = !isTaken;
    this.imgState.visible = isTaken;
  }
}

/** What the conquest asks for in a week: first what waits, then what is not done, then what was taken. */
export class GcldWeeksRewardWin extends ListPopup {
  override OnOpen(): void {
    this.open('每周任务', GcldWeeksRewardItem, '暂无任务', () =>
      rowsOf(GG.Config.PlunderTaskConfig)
        .map(rewardOf)
        .sort((one, other) => one.state - other.state),
    );
  }
}

function rewardOf(task: WeeklyTask): FloorReward {
  const model = GG.GcldModel;
  const progress = model.progressOf(task);
  const isDone = progress >= task.condition;
  const isTaken = model.tasks.includes(task.id);
  return {
    state: isTaken ? RewardState.Taken : isDone ? RewardState.Waiting : RewardState.Ahead,
    rewards: task.Reward,
    text: [
      { text: `${task.desc} ` },
      { text: `(${progress}/${task.condition})`, style: { color: isDone ? Color.Green : unfinished } },
    ],
    take: () => (isDone ? model.SendTaskAward(task.id) : GG.UserTips.InfoTip('任务未完成')),
  };
}
