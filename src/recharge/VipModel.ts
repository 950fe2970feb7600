import { BaseSystem } from '../core/registry/BaseSystem';

/** VIP levels and their gifts. */
export class VipModel extends BaseSystem {}
