import { BaseSystem } from '../core/registry/BaseSystem';

/** Gifts for growing. */
export class GrowUpGiftModel extends BaseSystem {}
