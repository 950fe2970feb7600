import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's god soldiers. */
export class RoleGodSoldierModel extends BaseSystem {}
