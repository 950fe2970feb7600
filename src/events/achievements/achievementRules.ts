import { rowsOf } from '../../config/tables';
import { CommonUtils } from '../../core/helpers/CommonUtils';
import { GG } from '../../core/registry/GG';
import type { AchievementCategory, AchievementRow } from './tables';
import type { Achievement } from './userAchievement';

/** Its achievements are shown at the overview. */
export const achPandectType = 32;
/** The place in the arena, where a smaller value is better. */
export const arenaRankType = 21;
/** No list shows it. */
const hiddenType = 30;

export const isReached = ({ type, quantity }: AchievementRow, progress: number): boolean =>
  type === arenaRankType ? progress > 0 && progress <= quantity : progress >= quantity;

export const describe = ({ taskname, quantity, level = 0 }: AchievementRow): string =>
  taskname
    .replaceAll('%a', () => `${CommonUtils.overLength(quantity)}`)
    .replaceAll('%b', () => `${CommonUtils.overLength(level)}`);

/** All types, rising. */
const types = (): (readonly [type: number, rows: readonly AchievementRow[]])[] =>
  Object.entries(GG.Config.AchievementTaskConfig ?? {}).map(([type, rows = []]) => [Number(type), rows]);

/** The points that the player has earned in a category. */
export function pointsOf({ name }: AchievementCategory): number {
  const { TaskData } = GG.userAchievement;
  return types()
    .filter(([type, rows]) => type <= achPandectType && rows[0]?.class === name)
    .flatMap(([type, rows]) => rows.filter(({ id }) => TaskData.get(type)?.get(id)?.rewardSta))
    .reduce((sum, { attributes = 0 }) => sum + attributes, 0);
}

export interface TypeEntry {
  type: number;
  name: string;
  count: number;
  maximum: number;
}

/** The types of a category, and how many of their rewards were taken. */
export const typesOf = ({ typename }: AchievementCategory): TypeEntry[] =>
  types()
    .filter(([type]) => type !== hiddenType && typename.includes(type))
    .map(([type, rows]) => ({
      type,
      name: rows[0]?.module ?? '',
      count: rows.filter(({ id }) => GG.userAchievement.CheckIsAchGetReward(type, id)).length,
      maximum: rows.length,
    }));

export interface ShownAchievement extends Achievement {
  taskInfo: AchievementRow;
}

const placeOf = ({ isRed, rewardSta }: Achievement): number => (isRed ? 0 : rewardSta ? 2 : 1);

/** What waits comes first, what was taken last. */
export function achievementsOf(type: number): ShownAchievement[] {
  const rows = GG.Config.AchievementTaskConfig?.[type] ?? [];
  return [...(GG.userAchievement.TaskData.get(type)?.values() ?? [])]
    .flatMap((one) => {
      const taskInfo = rows[one.achId - 1];
      return taskInfo ? Object.assign(one, { taskInfo }) : [];
    })
    .sort((one, other) => placeOf(one) - placeOf(other) || one.achId - other.achId);
}

/** Those at the overview: in their own order, what was taken last. */
export const overviewAchievements = (): ShownAchievement[] =>
  achievementsOf(achPandectType).sort(
    (one, other) => Number(Boolean(one.rewardSta)) - Number(Boolean(other.rewardSta)) || one.achId - other.achId,
  );

export const categories = (): AchievementCategory[] => rowsOf(GG.Config.AchievementMaxConfig);
