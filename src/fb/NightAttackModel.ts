import { BaseSystem } from '../core/registry/BaseSystem';

/** The night attack. */
export class NightAttackModel extends BaseSystem {}
