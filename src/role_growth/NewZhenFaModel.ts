import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { skinBonus } from './skinBonus';

/** The player's battle formation. */
export class NewZhenFaModel extends BaseSystem {
  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor = 1): string {
    return skinBonus(GG.Config.ArrayBasicsConfig?.[skin]?.additionDesc, factor);
  }
}
