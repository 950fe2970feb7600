import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's halo. */
export class guanghuanModel extends BaseSystem {}
