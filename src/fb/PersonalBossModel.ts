import { BaseSystem } from '../core/registry/BaseSystem';

/** Bosses for one player alone. */
export class PersonalBossModel extends BaseSystem {}
