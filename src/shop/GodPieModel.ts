import { BaseSystem } from '../core/registry/BaseSystem';

/** The god's gift draw. */
export class GodPieModel extends BaseSystem {}
