import { BaseSystem } from '../core/registry/BaseSystem';

/** The chat channels. */
export class Chat extends BaseSystem {
  /** Somebody has written since the player last looked. */
  hasNewMsg = false;
}
