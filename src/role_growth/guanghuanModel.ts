import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { skinBonus } from './skinBonus';

/** The player's halo. */
export class guanghuanModel extends BaseSystem {
  /** The halo that the player wears; 0 for none. */
  currentRingId = 0;

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor = 1): string {
    return skinBonus(GG.Config.HaloSkinConfig?.[skin]?.additionDesc, factor);
  }

  /** The clips of a halo. */
  getGhSkinName(halo: number): { upSkin: string; downSkin: string } | undefined {
    const row = GG.Config.HaloSkinConfig?.[halo];
    if (!row) return undefined;
    const { pid = '' } = row;
    return row.combination === 1 ? { upSkin: `${pid}_shang`, downSkin: `${pid}_xia` } : { upSkin: '', downSkin: pid };
  }
}
