import { BaseSystem } from '../core/registry/BaseSystem';
import './tables';

/** The adventure log. */
export class AdventureLogModel extends BaseSystem {
  /** The event that runs: a row of `AdventureConfig`; 0 for none. */
  m_ActId = 0;
}
