import { GG } from '../../../core/registry/GG';
import { RewardPage } from '../../../shared/ranks/RewardPage';

/** What everybody gets who has taken part. */
export class WorldBossJoinReward extends RewardPage {
  static override NAME = '奖励预览';

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    const { type = 1, id = 1 } = GG.BossModel.MyInfo ?? {};
    const rewards = GG.Config.GlobalBossCopyConfig?.[type]?.[id]?.showitem;
    this.showRewards(rewards ? [{ title: '奖励预览', rewards }] : []);
  }
}
