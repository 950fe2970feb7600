import { BaseSystem } from '../core/registry/BaseSystem';

/** Dungeons for materials. */
export class MaterialFbModel extends BaseSystem {}
