import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { WorldBossPhase } from '../../world/BoPvPModel';
import { WorldInMapPanel } from './WorldInMapPanel';

/** The same beside the battle itself, where nothing but the ranking matters. */
export class WorldInPanel extends WorldInMapPanel {
  override OnOpen(): void {
    GG.ViewManager.close('WorldBoPvPPanel');
    for (const part of [this.gpAD, this.Auto, this.Back, this.BackG, this.leftTime, this.ShowPvP]) part.visible = false;
    this.Back.touchEnabled = this.BackG.touchEnabled = false;
    this.Rank.visible = GG.BoPvPModel.State !== WorldBossPhase.Boxes;
    this.rewardBtn.visible = this.Rank.visible;
    this.rewardBtn.label = '奖励预览';
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('WorldBossRankBg'));
    this.AddClick(this.rewardBtn, () => GG.ViewManager.open('WorldRewardBg'));
    this.observe(MessageDef.WORLD_BOSS_UPDATE_HURT, this.refreshList);
    this.observe(MessageDef.WORLD_BOSS_UPDATE, this.refreshMine);
    this.observe(MessageDef.WORLD_BOSS_UPDATE_MYRANK, this.refreshMine);
    this.refreshList();
    this.refreshMine();
  }

  override OnClose(): void {}
}
