import { RankRewardWindow } from '../../../../pvp/ui/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { ActivityBossRankDamagePanel } from './ActivityBossRankDamagePanel';
import { ActivityBossRankRewardPanel } from './ActivityBossRankRewardPanel';

/** The damage that everybody has done to the boss, and what it is worth. */
export class ActivityBossRankWin extends RankRewardWindow {
  static override TITLE = '排行榜';
  static openCheck = (id?: unknown): boolean => Boolean(id);

  /** Takes the activity. */
  override OnOpen(_activityId = 0): void {
    const pages = [ActivityBossRankDamagePanel, ActivityBossRankRewardPanel];
    this.commonDialog.SetTabView(pages.map((page) => CreateTabViewData(page, { _activityId })));
    super.OnOpen();
  }
}
