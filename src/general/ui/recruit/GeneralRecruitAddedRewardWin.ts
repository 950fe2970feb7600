/*
 * Takes the score, its stages and the recharge condition from the model and the config, and passes
 * them to the parent's showReward, which fills the popup.
 */
import { GG } from '../../../core/registry/GG';
import { AddedRewardView } from './AddedRewardView';

/** What the next reward for recruiting is, and what it takes. */
export class GeneralRecruitAddedRewardWin extends AddedRewardView {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
  }

  private _show(): void {
    const { mStageScoreArr, mStageRewardArr, mLuckScore } = GG.TreasureHuntModel;
    const { rewardCondition, rewardConditionDesc } = GG.Config.LuckBaseConfig ?? {};
    // Stages count from 1 and the arrays from 0: stage 3 reads index 2. Stage 0 is taken as 1, so
    // the index is never below 0.
    const at = Math.max(1, GG.TreasureHuntModel.GetCanDrawStage()) - 1;
    this.showReward({
      score: mLuckScore,
      needed: mStageScoreArr[at] ?? 0,
      purpose: '招募积分可获得额外奖励',
      reward: mStageRewardArr[at],
      money: rewardCondition,
      condition: rewardConditionDesc,
    });
  }
}
