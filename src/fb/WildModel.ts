import { BaseSystem } from '../core/registry/BaseSystem';

/** The wilderness. */
export class WildModel extends BaseSystem {
  /** Tries that are left. */
  leftcount = 0;
}
