import { BaseSystem } from '../core/registry/BaseSystem';

/** The conquest of the eleven cities. */
export class GcldModel extends BaseSystem {}
