import { BaseSystem } from '../core/registry/BaseSystem';

/** The bagua cards. */
export class BaGuaPModel extends BaseSystem {}
