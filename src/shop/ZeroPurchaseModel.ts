import { BaseSystem } from '../core/registry/BaseSystem';

/** Offers that pay themselves back. */
export class ZeroPurchaseModel extends BaseSystem {}
