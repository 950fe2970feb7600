import { BaseSystem } from '../core/registry/BaseSystem';

/** The titles that the player holds and shows. */
export class UserTitle extends BaseSystem {}
