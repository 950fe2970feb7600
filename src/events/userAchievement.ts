import { BaseSystem } from '../core/registry/BaseSystem';

/** Achievements and their rewards. */
export class userAchievement extends BaseSystem {}
