import { BaseSystem } from '../core/registry/BaseSystem';

/** The welfare page. */
export class FuliModel extends BaseSystem {}
