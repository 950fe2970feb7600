import { BaseSystem } from '../core/registry/BaseSystem';

/** Public and field bosses. */
export class BossModel extends BaseSystem {}
