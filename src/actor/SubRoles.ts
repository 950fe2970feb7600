import { BaseSystem } from '../core/registry/BaseSystem';

/** The roles that fight for the player. */
export class SubRoles extends BaseSystem {}
