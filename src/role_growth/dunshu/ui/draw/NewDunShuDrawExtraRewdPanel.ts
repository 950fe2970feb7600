import type { RewardEntry } from '../../../../core/helpers/Util';
import { GG } from '../../../../core/registry/GG';
import { AddedRewardView } from '../../../../general/ui/recruit/AddedRewardView';

interface ExtraReward {
  /** The score that the player has, and the one that earns the reward. */
  min: number;
  max: number;
  reward: RewardEntry;
}

/** What the hunt for books adds, and how far the player is from it. */
export class NewDunShuDrawExtraRewdPanel extends AddedRewardView {
  override OnOpen({ min = 0, max = 0, reward }: Partial<ExtraReward> = {}): void {
    super.OnOpen();
    const { rewardCondition2, rewardConditionDesc2 } = GG.Config.LuckBaseConfig ?? {};
    this.follow(() =>
      this.showReward({
        score: min,
        needed: max,
        purpose: '寻踪可获得额外奖励',
        reward,
        money: rewardCondition2,
        condition: rewardConditionDesc2,
      }),
    );
  }
}
