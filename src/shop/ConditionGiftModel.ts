import { BaseSystem } from '../core/registry/BaseSystem';

/** Gifts that appear when a condition is met. */
export class ConditionGiftModel extends BaseSystem {}
