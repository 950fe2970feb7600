import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { besideBattle, damageBoard, placeText } from '../../../shared/ranks/DamageBoard';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

/** The player's place, and everybody's damage. */

const PublicBossRankSkin = skin('PublicBossRankSkin', {}, damageBoard('Rank', besideBattle));

/** Beside the battle against a public boss. */
export class PublicInMapPanel extends skinned(BaseEuiView, PublicBossRankSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  override OnOpen(): void {
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('PublicBossRankBg'));
    this.observe(MessageDef.PUBLIC_BOSS_RECORD, ([, damages]) => {
      this.Rank.showList(damages);
      this.Rank.showMine(placeText(GG.BossModel.PublicRank), GG.BossModel.PublicInjure);
    });
  }
}
