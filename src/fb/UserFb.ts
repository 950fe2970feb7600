import { BaseSystem } from '../core/registry/BaseSystem';

/** The campaign: the player's chapter and stage. */
export class UserFb extends BaseSystem {
  /** The current stage; -1 until the server has told. */
  guanqiaID = -1;
}
