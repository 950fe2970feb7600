import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's guild. */
export class GangModel extends BaseSystem {}
