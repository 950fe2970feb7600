import { BaseSystem } from '../core/registry/BaseSystem';

/** What the roles wear. */
export class UserEquip extends BaseSystem {}
