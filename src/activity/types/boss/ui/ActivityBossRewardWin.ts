/*
 * Shows a popup with the challenge targets of a boss activity, one row for each. It is opened with
 * the activity object itself, and the rows come from its GetTargetCfgs().
 */
import { list } from '../../../../engine/ui/List';
import { scroller } from '../../../../engine/ui/Scroller';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { ActivityType82Data } from '../ActivityType82Data';
import { ActivityBossRewardItem } from './ActivityBossRewardItem';

const ActivityBossRewardSkin = popupSkin(
  'ActivityBossRewardSkin',
  { title: '达标奖励', width: 644 },
  scroller({ width: 580, maxHeight: 620 }, list('list', { itemRenderer: ActivityBossRewardItem, gap: 6 })),
);

/** What the player gets for challenging the boss again and again. */
export class ActivityBossRewardWin extends skinned(PopupView, ActivityBossRewardSkin) {
  /**
   * The argument is unknown because a caller may open the window with nothing or with something
   * else; only a boss activity passes.
   */
  static openCheck = (activity?: unknown): boolean => activity instanceof ActivityType82Data;

  override OnOpen(activity?: ActivityType82Data): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    // Without an activity the list is simply empty.
    this.list.dataProvider = activity?.GetTargetCfgs() ?? [];
  }
}
