import { BaseSystem } from '../core/registry/BaseSystem';

/** The treasure hunts and what they paid out. */
export class TreasureHuntModel extends BaseSystem {
  /** What unlucky hunts have added up to. */
  luckPoint = 0;
}
