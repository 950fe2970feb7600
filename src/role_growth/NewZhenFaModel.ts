import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { skinBonus } from './skinBonus';

/** The player's battle formation. */
export class NewZhenFaModel extends BaseSystem {
  /** The formation that is seen around the player; 0 for none. */
  ridingId = 0;

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor = 1): string {
    return skinBonus(GG.Config.ArrayBasicsConfig?.[skin]?.additionDesc, factor);
  }

  /** The clips below and above a player whose formation it is. */
  GetScenesEffName(formation: number): readonly string[] {
    return GG.Config.ArrayBasicsConfig?.[formation]?.scene ?? [];
  }
}
