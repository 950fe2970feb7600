import { compactField } from '../../config/compact';
import { GG } from '../../core/registry/GG';
import type { MilestoneRow } from '../../fb/tables';

/** The next goal of the campaign; none when the player has reached them all. */
export const stageGoal = (): MilestoneRow | undefined => GG.Config.MilestonesConfig?.[GG.UserFb.stageTargetId];

/** Whether its reward waits. */
export function isGoalReached(goal = stageGoal()): boolean {
  return goal !== undefined && GG.UserFb.guanqiaID > goal.condition;
}

/** Stages on the way from the goal before to this one: those that are passed, and all. */
export function wayToGoal({ id, condition }: MilestoneRow): { passed: number; all: number } {
  const before = GG.Config.MilestonesConfig[id - 1]?.condition ?? 0;
  const all = condition - before;
  const { guanqiaID: stage } = GG.UserFb;
  return { all, passed: stage > condition ? all : Math.abs(stage - before - 1) };
}

/** What the boss of the present stage asks for: the player's level, and the power that should do. */
export function demandsOfBoss(): { level: number; power: number } {
  const { ChaptersConfig, ChaptersConfig_keys } = GG.Config;
  const read = (field: 'challengelevel' | 'zhanli') =>
    compactField(ChaptersConfig, ChaptersConfig_keys, GG.UserFb.guanqiaID, field) ?? 0;
  return { level: read('challengelevel'), power: read('zhanli') };
}
