import { BaseSystem } from '../core/registry/BaseSystem';

/** The world arena. */
export class ArenaWorldModel extends BaseSystem {}
