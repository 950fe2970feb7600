/*
 * Lists the big rewards for passes and lets the player take them. _show follows GG.GGZJModel and
 * turns its ggzjBigAward rows into entries, whose take action sends the row's id to the model.
 */
import { GG } from '../../../../core/registry/GG';
import { type FloorReward, RewardState } from '../../../../shared/dungeons/RewardRow';
import { RewardWindow } from '../../../ui/RewardWindow';
import type { FbTiantingData } from '../../tables';

/** The big rewards for passes that were taken. */
export class GGZJRewardWin extends RewardWindow {
  override OnOpen(): void {
    super.OnOpen();
    this.imgBanner.source = 'ui_jllb_banner2';
    this.follow(this._show);
  }

  private _show(): void {
    this.showRewards(`${GG.GGZJModel.layer}关`, GG.GGZJModel.ggzjBigAward.map(rewardOf));
  }
}

/**
 * The id is also the pass to reach: with layer 18 and id 20 the progress reads (18/20). Taken is
 * tested before Waiting, so a reward already received is not offered again.
 */
function rewardOf({ id, extrareward = [] }: FbTiantingData): FloorReward {
  const model = GG.GGZJModel;
  const isReached = model.IsActGGZJBigAward(id);
  return {
    state: model.IsGetGGZJBigAward(id) ? RewardState.Taken : isReached ? RewardState.Waiting : RewardState.Ahead,
    rewards: extrareward,
    text: `通关${id}关`,
    progress: `(${model.layer}/${id})`,
    take: () => model.SendGetTargetAward(id),
  };
}
