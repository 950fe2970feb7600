import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's quests. */
export class UserTask extends BaseSystem {}
