import { BaseSystem } from '../core/registry/BaseSystem';

/** Bosses for VIP players. */
export class VipBossModel extends BaseSystem {}
