/*
 * Lists the chapter rewards of the drill and lets the player take them. Opening the window follows
 * _show, which turns the rows of GG.SCYWModel into entries for showRewards, and taking one sends
 * its id back through the same model.
 */
import { GG } from '../../../../core/registry/GG';
import { type FloorReward, RewardState } from '../../../../shared/dungeons/RewardRow';
import { RewardWindow } from '../../../ui/RewardWindow';
import type { FbcbtData } from '../../tables';

const levelsOfChapter = 5;

/** What the chapters of the drill give. */
export class ScywRewardWin extends RewardWindow {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.title = '章节奖励';
    this.imgBanner.source = 'ui_jllb_banner';
    this.follow(this._show);
  }

  private _show(): void {
    const { lastCleared, scywRewards } = GG.SCYWModel;
    // Five levels make a chapter, and a chapter in progress does not count: lastCleared 13 gives
    // 2章, and 4 gives 0章.
    this.showRewards(`${Math.floor(lastCleared / levelsOfChapter)}章`, scywRewards.map(rewardOf));
  }
}

/**
 * A row without zhangjieNum uses its own id as the level to reach in the progress text.
 */
function rewardOf({ id, specialaward = [], targettext = '', zhangjieNum = id }: FbcbtData): FloorReward {
  const model = GG.SCYWModel;
  const isWaiting = model.canTakeReward(id);
  // Taken is tested first, so it wins even where canTakeReward still holds for the same id.
  return {
    state: model.HasScywGainReward(id) ? RewardState.Taken : isWaiting ? RewardState.Waiting : RewardState.Ahead,
    rewards: specialaward,
    text: targettext,
    progress: `(${model.lastCleared}/${zhangjieNum})`,
    take: () => model.SendTargetAward(id),
  };
}
