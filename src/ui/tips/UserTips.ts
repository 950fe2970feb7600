import { BaseSystem } from '../../core/registry/BaseSystem';

/** Short messages to the player. */
export class UserTips extends BaseSystem {}
