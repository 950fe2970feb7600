import { BaseSystem } from '../core/registry/BaseSystem';

/** The dragon's treasure. */
export class DragonTreasureModel extends BaseSystem {}
