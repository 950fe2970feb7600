import { BaseSystem } from '../core/registry/BaseSystem';

/** The defence against the invasion. */
export class NmrqModel extends BaseSystem {}
