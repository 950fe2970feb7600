import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's mounts. */
export class RideModel extends BaseSystem {
  /** Ids of the pills that raise a mount at once; absent until the server has told. */
  allUpLvDanList: readonly number[] | undefined;
}
