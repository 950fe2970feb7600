import { BaseSystem } from '../core/registry/BaseSystem';

/** Equipment of the generals. */
export class HeroEquipModel extends BaseSystem {}
