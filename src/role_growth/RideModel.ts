import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { skinBonus } from './skinBonus';

/** The player's mounts. */
export class RideModel extends BaseSystem {
  /** Ids of the pills that raise a mount at once; absent until the server has told. */
  allUpLvDanList: readonly number[] | undefined;

  /** The mount that the player rides; 0 for none. */
  ridingId = 0;

  /** What a skin adds, as rich text. */
  GetRideSkinAddiText(skin: number, factor = 1): string {
    return skinBonus(GG.Config.RideBasicsConfig?.[skin]?.additionDesc, factor);
  }
}
