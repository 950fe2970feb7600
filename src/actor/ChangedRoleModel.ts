import { BaseSystem } from '../core/registry/BaseSystem';

/** Changing the role's sex and looks. */
export class ChangedRoleModel extends BaseSystem {}
