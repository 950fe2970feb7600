/*
 * Lists the rewards for the places in the frame of the damage ranking. Only the rows and their
 * renderer differ; the request for the ranks and the line with the player's own place and damage
 * come from the base.
 */
import type { ItemRendererClass } from '../../../../engine/ui/ItemRenderer';
import { ArenaNewDayRewardItem } from '../../../../shared/ranks/ArenaNewDayRewardItem';
import type { ActivityType82Data } from '../ActivityType82Data';
import { ActivityBossRankDamagePanel } from './ActivityBossRankDamagePanel';

/** What the places are worth at the end. */
export class ActivityBossRankRewardPanel extends ActivityBossRankDamagePanel {
  static override NAME = '排名奖励';

  protected override readonly rowClass: ItemRendererClass = ArenaNewDayRewardItem;

  protected override rowsOf(activity: ActivityType82Data): readonly unknown[] {
    return activity.GetRankRewardCfgs();
  }
}
