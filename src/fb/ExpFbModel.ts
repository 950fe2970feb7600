import { BaseSystem } from '../core/registry/BaseSystem';

/** Dungeons for experience. */
export class ExpFbModel extends BaseSystem {}
