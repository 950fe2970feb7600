import { BaseSystem } from '../core/registry/BaseSystem';

/** The official ranks. */
export class UserPosition extends BaseSystem {}
