import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { Sproto } from '../net/schema';
import './tables';

/** Achievements and their rewards. */
export class userAchievement extends BaseSystem {
  /** Absent until the server has told. */
  achievenData: Sproto['sc_achievement_init_request'] | undefined;
  /** How many rewards wait, and one more. */
  redSum = 1;
  /** Those that wait, by kind of achievement. */
  readonly redSign = new Map<number, ReadonlySet<number>>();

  hasReward(): boolean {
    return this.redSum > 0 && [...this.redSign.values()].some(({ size }) => size > 0);
  }

  /** Whether the reward for the level that all achievements give together waits. */
  hasLevelReward(): boolean {
    if (!this.achievenData) return false;
    const { achLevel = 1, lvReward = [] } = this.achievenData;
    const levels = Object.keys(GG.Config.AchievementRewardlConfig ?? {}).map(Number);
    return levels.some((level) => level <= achLevel && !lvReward.includes(level));
  }
}
