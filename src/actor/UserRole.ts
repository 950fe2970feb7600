import { BaseSystem } from '../core/registry/BaseSystem';

/** What concerns the role's window as a whole. */
export class UserRole extends BaseSystem {}
