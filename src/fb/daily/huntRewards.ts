import type { Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';

/** By grade, where the table tells no factor. */
const usualFactors: Readonly<Record<number, number>> = { 1: 1, 2: 1.3, 3: 1.5 };

/** What an opponent of that grade guards: more for players of a higher level. */
export function rewardsOf(grade: number): Cost[] {
  const factor = GG.Config.WildLevelConfig[grade]?.rewardrate ?? usualFactors[grade] ?? 1;
  const { reward = [] } = GG.Config.WildRewardConfig[GG.actorModel.level] ?? {};
  return reward.map((one) => ({ ...one, count: Math.floor(one.count * factor) }));
}
