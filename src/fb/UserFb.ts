import { BaseSystem } from '../core/registry/BaseSystem';

/** The campaign: the player's chapter and stage. */
export class UserFb extends BaseSystem {}
