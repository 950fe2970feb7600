import { BaseSystem } from '../core/registry/BaseSystem';

/** Treasures of the generals. */
export class HeroTreasureModel extends BaseSystem {}
