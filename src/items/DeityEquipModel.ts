import { BaseSystem } from '../core/registry/BaseSystem';

/** The red deity equipment. */
export class DeityEquipModel extends BaseSystem {}
