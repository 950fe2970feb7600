import { GG } from '../core/registry/GG';
import type { ItemData } from '../shared/items/ItemData';

export type Order = (one: ItemData, other: ItemData) => number;

const gradeOf = ({ configID }: ItemData): number => GG.Config.heroConfig?.[configID]?.Qualification ?? 0;

export const byGrade: Order = (one, other) => gradeOf(other) - gradeOf(one);

export const byGradeAndStar: Order = (one, other) => byGrade(one, other) || other.itemConfig.star - one.itemConfig.star;

/** By a score, then by quality and by the stars that the piece has earned. */
export const byScore =
  (scoreOf: (item: ItemData) => number): Order =>
  (one, other) =>
    scoreOf(other) - scoreOf(one) ||
    other.itemConfig.quality - one.itemConfig.quality ||
    (other.attrs?.star ?? 0) - (one.attrs?.star ?? 0);
