import { BaseSystem } from '../core/registry/BaseSystem';

/** Gifts for advanced players. */
export class AdvancedGiftModel extends BaseSystem {}
