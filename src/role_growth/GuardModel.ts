import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's guards. */
export class GuardModel extends BaseSystem {}
