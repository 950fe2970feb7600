import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { skinBonus } from './skinBonus';

/** The player's guards. */
export class GuardModel extends BaseSystem {
  /** The guard at the player's side; 0 for none. */
  curGuardId = 0;

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor = 1): string {
    return skinBonus(GG.Config.GuardSkinConfig?.[skin]?.additionDesc, factor);
  }

  /** The guard's clip. */
  GetGuardEffect(guard: number): string | undefined {
    const row = GG.Config.GuardSkinConfig?.[guard];
    return row && (row.pid ?? '');
  }
}
