import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's battle formation. */
export class NewZhenFaModel extends BaseSystem {}
