import { BaseSystem } from '../core/registry/BaseSystem';

/** Public bosses shared by several servers. */
export class CrossPublicBossModel extends BaseSystem {}
