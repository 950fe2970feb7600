import { BaseSystem } from '../core/registry/BaseSystem';

/** Strengthening, refining and gems of the role's equipment slots. */
export class ForgeModel extends BaseSystem {}
