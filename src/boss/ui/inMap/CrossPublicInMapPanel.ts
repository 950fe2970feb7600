import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { besideBattle, damageBoard, placeText } from '../../../shared/ranks/DamageBoard';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

const WildBossRankSkin = skin('WildBossRankSkin', {}, damageBoard('Rank', besideBattle));

/** Beside the battle against a boss of several servers. */
export class CrossPublicInMapPanel extends skinned(BaseEuiView, WildBossRankSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  override OnOpen(): void {
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('CrossPublicBossRankBg'));
    this.observe(MessageDef.CROSS_PUBLIC_BOSS_UPDATE, ([, damages]) => this.Rank.showList(damages));
    this.observe(MessageDef.FIELD_BOSS_UPDATE, () => {
      const { rank, injure } = GG.CrossPublicBossModel;
      this.Rank.showMine(placeText(rank), injure);
    });
  }
}
