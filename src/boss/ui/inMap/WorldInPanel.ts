import { GG } from '../../../core/registry/GG';
import { WorldBossPhase } from '../../world/BoPvPModel';
import { WorldInMapPanel } from './WorldInMapPanel';

/** The same beside the battle itself, where nothing but the ranking matters. */
export class WorldInPanel extends WorldInMapPanel {
  override OnOpen(): void {
    GG.ViewManager.close('WorldBoPvPPanel');
    for (const part of [this.gpAD, this.Auto, this.Back, this.BackG, this.leftTime, this.ShowPvP]) part.visible = false;
    this.Back.touchEnabled = this.BackG.touchEnabled = false;
    this.Rank.visible = this.rewardBtn.visible = GG.BoPvPModel.State !== WorldBossPhase.Boxes;
    this.rewardBtn.label = '奖励预览';
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('WorldBossRankBg'));
    this.AddClick(this.rewardBtn, () => GG.ViewManager.open('WorldRewardBg'));
    this.follow(this.showRanking);
  }

  override OnClose(): void {}
}
