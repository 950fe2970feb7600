import { BaseSystem } from '../core/registry/BaseSystem';
import './tables';

/** The dragon's treasure. */
export class DragonTreasureModel extends BaseSystem {
  /** The event that runs: a row of `DragonTreasureConfig`; 0 for none. */
  m_ActId = 0;
}
