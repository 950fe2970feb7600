import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's items. */
export class UserBag extends BaseSystem {}
