import { BaseSystem } from '../core/registry/BaseSystem';

/** Payments and what they add up to. */
export class RechargeModel extends BaseSystem {}
