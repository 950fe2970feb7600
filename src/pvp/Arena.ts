import { BaseSystem } from '../core/registry/BaseSystem';

/** The rank arena. */
export class Arena extends BaseSystem {}
