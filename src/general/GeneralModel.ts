import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's generals. */
export class GeneralModel extends BaseSystem {}
