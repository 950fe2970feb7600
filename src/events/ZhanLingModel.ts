import { BaseSystem } from '../core/registry/BaseSystem';

/** The season's battle pass. */
export class ZhanLingModel extends BaseSystem {
  /** The coins of the pass. */
  zlCoin = 0;
}
