/*
 * Opens a window with two tabs for one boss activity, the damage ranks and the rewards for the
 * places. Both pages get the same activity id and read their data from the model themselves.
 */
import { GG } from '../../../../core/registry/GG';
import { RankRewardWindow } from '../../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { ActivityType82Data } from '../ActivityType82Data';
import { ActivityBossRankDamagePanel } from './ActivityBossRankDamagePanel';
import { ActivityBossRankRewardPanel } from './ActivityBossRankRewardPanel';

/** The damage that everybody has done to the boss, and what it is worth. */
export class ActivityBossRankWin extends RankRewardWindow {
  static override TITLE = '排行榜';
  /**
   * An unknown id gives undefined, which fails instanceof just as an activity of another type
   * does.
   */
  static openCheck = (id = 0): boolean => GG.NewActivityModel.GetActivityDataById(id) instanceof ActivityType82Data;

  /** Takes the activity. */
  override OnOpen(_activityId = 0): void {
    const pages = [ActivityBossRankDamagePanel, ActivityBossRankRewardPanel];
    // The key must be spelled like the _activityId field that the pages read in their OnOpen().
    this.commonDialog.SetTabView(pages.map((page) => CreateTabViewData(page, { _activityId })));
    super.OnOpen();
  }
}
