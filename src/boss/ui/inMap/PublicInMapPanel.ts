import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { besideBattle, damageBoard } from '../../../shared/ranks/DamageBoard';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

const PublicBossRankSkin = skin('PublicBossRankSkin', {}, damageBoard('Rank', besideBattle));

/** Beside the battle against a public boss. */
export class PublicInMapPanel extends skinned(BaseEuiView, PublicBossRankSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  override OnOpen(): void {
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('PublicBossRankBg'));
    this.follow(this._show);
  }

  private _show(): void {
    const { PublicRankList, PublicRank, PublicInjure } = GG.BossModel;
    this.Rank.show(PublicRankList, PublicRank, PublicInjure);
  }
}
