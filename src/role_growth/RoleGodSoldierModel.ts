import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { skinBonus } from './skinBonus';

/** The player's god soldiers. */
export class RoleGodSoldierModel extends BaseSystem {
  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor = 1): string {
    return skinBonus(GG.Config.WeaponGodSkinConfig?.[skin]?.additionDesc, factor);
  }
}
