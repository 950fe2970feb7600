import { BaseSystem } from '../core/registry/BaseSystem';

/** Divine weapons of the generals. */
export class MagicWeaponModel extends BaseSystem {}
