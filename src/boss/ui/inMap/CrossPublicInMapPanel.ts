import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { besideBattle, damageBoard } from '../../../shared/ranks/DamageBoard';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

const WildBossRankSkin = skin('WildBossRankSkin', {}, damageBoard('Rank', besideBattle));

/** Beside the battle against a boss of several servers. */
export class CrossPublicInMapPanel extends skinned(BaseEuiView, WildBossRankSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  override OnOpen(): void {
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('CrossPublicBossRankBg'));
    this.follow(this._show);
  }

  private _show(): void {
    const { attackinfos, rank, injure } = GG.CrossPublicBossModel;
    this.Rank.show(attackinfos, rank, injure);
  }
}
