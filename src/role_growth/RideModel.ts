import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's mounts. */
export class RideModel extends BaseSystem {}
