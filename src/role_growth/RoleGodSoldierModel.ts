import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { skinBonus } from './skinBonus';

/** The player's god soldiers. */
export class RoleGodSoldierModel extends BaseSystem {
  protected wornId = 0;

  /** The weapon that the player carries; 0 for none. */
  GetRoleGSWeapon(): number {
    return this.wornId;
  }

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor = 1): string {
    return skinBonus(GG.Config.WeaponGodSkinConfig?.[skin]?.additionDesc, factor);
  }
}
