import { BaseSystem } from '../core/registry/BaseSystem';

/** The skills of the role. */
export class RoleSkillData extends BaseSystem {}
