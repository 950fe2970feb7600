import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { rowList } from '../../../engine/ui/List';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseListView } from '../../../ui/framework/BaseListView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { passHeader } from './PassHeader';
import { pageSize } from './RewardTrackPage';
import { ZhanLingDailyTask, ZhanLingUpgardTask, ZhanLingWeekTask } from './taskPages';

const ZhanLingTaskInfoSkin = skin(
  'ZhanLingTaskInfoSkin',
  pageSize,
  passHeader('header'),
  rowList('tabList', { gap: 4, x: 0, y: 158 }),
);

/** The tasks of the pass: of the day, of the week, and of the season. */
export class ZhanLingTaskMainPanel extends skinned(BaseListView, ZhanLingTaskInfoSkin) {
  static override ICON = 'ui_zl_yqz_rw1';
  static override TAG = TagType.ZhanLingTask;
  static GET_TAB_DATAS = () => tabsOf(ZhanLingDailyTask, ZhanLingWeekTask, ZhanLingUpgardTask);

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.SetTabView(ZhanLingTaskMainPanel.GET_TAB_DATAS());
  }

  override OnOpen(): void {
    super.OnOpen();
    this.header.openFor(this, '返回', returnToPass);
    this.registerTag(TagType.ZhanLingReward, this.header.redPoint);
    this.observe(MessageDef.ZHANLING_TASK_UPDATE, showTaskRewards);
  }
}

export function returnToPass(): void {
  GG.ViewManager.close('ZhanLingTaskMainWin');
  GG.ViewManager.openUI('ZhanLingMainPanel', 'ZhanLingReward');
}

/** Of all tasks that were claimed. */
function showTaskRewards(tasks: readonly number[]): void {
  const rewards = tasks.flatMap((id) => GG.ZhanLingModel.OrderTaskConfig?.[id]?.reward ?? []);
  if (rewards.length) GG.UserTips.showGetRewardTips(rewards);
}
