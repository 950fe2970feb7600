import { BaseSystem } from '../core/registry/BaseSystem';

/** The escort of convoys. */
export class QujingModel extends BaseSystem {}
