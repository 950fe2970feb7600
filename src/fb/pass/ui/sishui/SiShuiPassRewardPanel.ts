import { rowsOf } from '../../../../config/tables';
import { GG } from '../../../../core/registry/GG';
import { type FloorReward, RewardState } from '../../../../shared/dungeons/RewardRow';
import { RewardWindow } from '../../../ui/RewardWindow';
import type { PassGoalRow } from '../../tables';

/** What the chests on the way through the pass hold. */
export class SiShuiPassRewardPanel extends RewardWindow {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.title = '通关奖励';
    this.imgBanner.source = 'ui_ssg_banner';
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const rewards = rowsOf(GG.Config.sishuiguanEvent2Config).map(rewardOf);
    this.showRewards(`${GG.SiShuiGuanModel.chapter}关`, rewards);
  }
}

/** Only a preview: the rewards are taken from the chests on the way. */
function rewardOf({ weight, awards }: PassGoalRow): FloorReward {
  const { chapter } = GG.SiShuiGuanModel;
  return {
    state: chapter >= weight ? RewardState.Taken : RewardState.Ahead,
    rewards: awards,
    text: `通关至(${chapter}/${weight})关`,
    take: () => {},
  };
}
