import { BaseSystem } from '../core/registry/BaseSystem';

/** The guild's own map. */
export class GangMapModel extends BaseSystem {}
